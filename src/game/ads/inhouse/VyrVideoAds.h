// In-house video. The reward is earned when its countdown ends.
#pragma once

#include "game/ads/inhouse/InhouseAdScreen.h"
#include "runtime/ui/VideoPlayer.h"

class VyrVideoAds : public InhouseAdScreen {
    void ShowFile(const std::filesystem::path& file) override;

    Handle<VideoPlayer> videoPlayer;
    DESCRIBE(VyrVideoAds, InhouseAdScreen, videoPlayer)
};
