// Runs at every start once the player's data is loaded: names a new player, counts the session, starts energy regeneration, and reports the
// player's language and the first start of the day.
#pragma once

void BeginSession();
