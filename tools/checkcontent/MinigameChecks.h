// Checks the minigames' catalogues by the same rules that the games apply when they read them.
#pragma once

#include "TextKinds.h"

std::vector<TextKind> MinigameTexts();
