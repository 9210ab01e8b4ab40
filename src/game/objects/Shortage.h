// What the player sees who cannot pay a harvest or a bridge: the way to get what is missing.
#pragma once

#include "runtime/base/Standard.h"

// `retry` comes a frame after the missing amount was bought.
void ExplainShortage(const std::string& itemId, int missing, std::function<void()> retry);
