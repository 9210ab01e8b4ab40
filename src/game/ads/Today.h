// Whether a stamp of the game's clock lies on its present day.
#pragma once

#include "game/core/Utils.h"
#include "game/save/TimeManager.h"

inline bool IsToday(std::int64_t unixTime) { return Utils::DateOf(unixTime) == Utils::DateOf(TimeManager::UnixTimeNow()); }
