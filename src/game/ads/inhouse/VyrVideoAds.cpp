/*
 * Plays the ad's file; a failure is only logged and the countdown continues.
 */
#include "game/ads/inhouse/VyrVideoAds.h"

REGISTER(VyrVideoAds)

void VyrVideoAds::ShowFile(const std::filesystem::path& file) {
    if (!videoPlayer->Play(file)) LogWarning("[VyrVideoAds] " + file.filename().string() + " is not a video");
}
