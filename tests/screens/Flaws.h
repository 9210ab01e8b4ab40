// What a player would see to be wrong with a part of the interface, as far as it can be told without eyes.
#pragma once

#include "runtime/scene/SceneObject.h"

// One sentence each, about what is visible at and below the object.
std::vector<std::string> FlawsBelow(const SceneObject& object);
