// The catalogues of minigames, held against the rules by which the games take them.
#pragma once

#include "TextKinds.h"

std::vector<TextKind> MinigameTexts();
