// The texts of timed events, with the rules that their records alone do not tell.
#pragma once

#include "RecordCheck.h"

void CheckEventLines(RecordCheck& check, Names& names, const Json& json);
void CheckMilestoneEvent(RecordCheck& check, Names& names, const Json& json);
// The same event while an album runs.
void CheckAlbumLadder(RecordCheck& check, Names& names, const Json& json);
void CheckRanking(RecordCheck& check, Names& names, const Json& json);
void CheckLevelLeaderboard(RecordCheck& check, Names& names, const Json& json);
void CheckDiceBoard(RecordCheck& check, Names& names, const Json& json);
void CheckRacers(RecordCheck& check, Names& names, const Json& json);
void CheckRivals(RecordCheck& check, Names& names, const Json& json);
void CheckMiniEvents(RecordCheck& check, Names& names, const Json& json);
