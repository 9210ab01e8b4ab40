// Estimates what a regular player wins in timed events, according to the shipped texts.
#pragma once

#include "game/core/CountObject.h"

// Energy and gems per day on average.
const std::vector<CountObject>& EventPrizesOfADay();
