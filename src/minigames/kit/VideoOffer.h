// Buttons inside a minigame that are paid with a video. Without a video or a ticket they would lead to the build menu, which does not
// exist here.
#pragma once

#include "game/ads/ButtonWatchAds.h"

// Call this every frame. Disables the button without a video or a ticket. Returns the seconds until the next video; 0 with a ticket.
int KeepUsable(ButtonWatchAds& button);
