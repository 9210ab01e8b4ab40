// In-house interstitial: one picture.
#pragma once

#include "game/ads/inhouse/InhouseAdScreen.h"
#include "runtime/drawing/PictureFile.h"

class VyrInterstitialAds : public InhouseAdScreen {
    void ShowFile(const std::filesystem::path& file) override;

    Handle<Image> adsImage;
    // Empty until ShowFile runs, then keeps the loaded file for as long as the screen exists.
    std::optional<PictureFile> picture;
    DESCRIBE(VyrInterstitialAds, InhouseAdScreen, adsImage)
};
