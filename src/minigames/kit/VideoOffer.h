// What a video buys inside a minigame. Without a video or a pass its button would lead to the build menu, which is not here.
#pragma once

#include "game/ads/ButtonWatchAds.h"

// Each frame: the button is grey while it can do nothing. Tells for how many seconds its video still rests; 0 with a pass.
int KeepUsable(ButtonWatchAds& button);
