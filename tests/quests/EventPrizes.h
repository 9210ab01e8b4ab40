// What a regular player gets out of all that runs for a time, by the shipped texts.
#pragma once

#include "game/core/CountObject.h"

// Energy and gems of an average day.
const std::vector<CountObject>& EventPrizesOfADay();
