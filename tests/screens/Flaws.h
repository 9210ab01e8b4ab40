// Finds visible mistakes in the UI, as far as they can be detected automatically.
#pragma once

#include "runtime/scene/SceneObject.h"

// Checks everything visible at and below the object. Returns one sentence for each mistake.
std::vector<std::string> FlawsBelow(const SceneObject& object);
