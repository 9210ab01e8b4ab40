/*
 * Stamps a new production item with the current time.
 */
#include "game/save/island/CraftState.h"

#include "game/save/TimeManager.h"

CraftState::CraftState(std::string_view id) : id(id), timeStampCreate(TimeManager::UnixTimeNow()) {}
