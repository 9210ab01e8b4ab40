// The catalogues of minigames, held against the rules by which the games take them.
#pragma once

#include "RecordCheck.h"

void CheckSmashRewards(RecordCheck& check, Names& names, const Json& json);
void CheckPearlRewards(RecordCheck& check, Names& names, const Json& json);
// Those that count while an album runs.
void CheckSmashAlbumRewards(RecordCheck& check, Names& names, const Json& json);
void CheckPearlAlbumRewards(RecordCheck& check, Names& names, const Json& json);
void CheckSmashLayouts(RecordCheck& check, Names& names, const Json& json);
void CheckPearlLayouts(RecordCheck& check, Names& names, const Json& json);
void CheckMergePieces(RecordCheck& check, Names& names, const Json& json);
void CheckMergeRewards(RecordCheck& check, Names& names, const Json& json);
void CheckMergeBoard(RecordCheck& check, Names& names, const Json& json);
void CheckBrickWall(RecordCheck& check, Names& names, const Json& json);
void CheckBrickRewards(RecordCheck& check, Names& names, const Json& json);
void CheckBrickRockets(RecordCheck& check, Names& names, const Json& json);
void CheckMinerRewards(RecordCheck& check, Names& names, const Json& json);
void CheckMinerLevel(RecordCheck& check, Names& names, const Json& json);
