// Called when the player cannot pay for a harvest, a bridge or an object that they place. Opens the popup or offer for the missing item.
#pragma once

#include "runtime/base/Standard.h"

// `retry` is called one frame after the player has bought the missing amount; never for energy and gems.
void OfferMissingItem(const std::string& itemId, int missing, std::function<void()> retry);
