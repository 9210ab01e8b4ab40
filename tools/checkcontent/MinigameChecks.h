// The catalogues of minigames, held against the rules by which the games take them.
#pragma once

#include "TextKinds.h"

std::vector<TextKind> MinigameTexts();
// One that counts while an album runs ("Card/…") gives cards as well, and else the same as `plain`. A card may take the place of
// the last thing in a row.
void CheckAlbumCopy(RecordCheck& check, const Json& album, const Json& plain);
