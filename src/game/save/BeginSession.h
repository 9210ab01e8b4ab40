// What every start does once the player's data is there: a new player gets a name, the session is counted, energy begins to come
// back, and the reports hear of the player's language and of the day's first start.
#pragma once

void BeginSession();
