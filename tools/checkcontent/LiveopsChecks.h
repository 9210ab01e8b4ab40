// Check the texts of timed events, including rules that the record types do not express.
#pragma once

#include "RecordCheck.h"

void CheckEventLines(RecordCheck& check, Names& names, const Json& json);
void CheckMilestoneEvent(RecordCheck& check, Names& names, const Json& json);
// Checks a milestone event's text for the time of an album.
void CheckAlbumLadder(RecordCheck& check, Names& names, const Json& json);
void CheckRanking(RecordCheck& check, Names& names, const Json& json);
void CheckLevelLeaderboard(RecordCheck& check, Names& names, const Json& json);
void CheckDiceBoard(RecordCheck& check, Names& names, const Json& json);
void CheckRacers(RecordCheck& check, Names& names, const Json& json);
void CheckRivals(RecordCheck& check, Names& names, const Json& json);
void CheckMiniEvents(RecordCheck& check, Names& names, const Json& json);
