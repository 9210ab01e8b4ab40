// Buttons inside a minigame that are paid with a video.
#pragma once

#include "game/ads/ButtonWatchAds.h"

// Call this every frame. Disables the button until the player may watch the next video. Returns the seconds until then; 0 with a ticket.
int UpdateVideoButton(ButtonWatchAds& button);
