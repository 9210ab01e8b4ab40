/*
 * Loads the ad's picture file and shows its sprite in adsImage.
 */
#include "game/ads/inhouse/VyrInterstitialAds.h"

REGISTER(VyrInterstitialAds)

void VyrInterstitialAds::ShowFile(const std::filesystem::path& file) { adsImage->SetSprite(picture.emplace(file).GetSprite()); }
