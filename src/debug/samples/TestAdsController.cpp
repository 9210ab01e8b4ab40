/*
 * Shows the counted play time in a routine that starts with the first frame, and shows an ad when
 * one of the two public methods is called. Both methods pause the count before the ad and resume
 * it from the ad's callbacks.
 */
#include "debug/samples/TestAdsController.h"

#include "backend/VyrCore.h"
#include "debug/samples/CustomAdsController.h"

REGISTER(TestAdsController)

void TestAdsController::OnFirstFrame() {
    // If the scene was opened directly, nobody is logged in yet, and ad campaigns need a login.
    if (!VyrCore::Instance().IsLoggedIn()) VyrCore::Instance().Init();
    StartRoutine(ShowTime());
}

Routine TestAdsController::ShowTime() {
    // The wait is the loop's step, so the text is filled at once and then once per real second.
    for (;; co_await RealSeconds(1)) textTime->SetText(std::to_string(VyrClient::GetTotalTimePlay()));
}

void TestAdsController::ShowInterstitial() {
    const AdAction closed = [] {
        LogInfo("Ad Interstitial closed");
        VyrClient::ResumeTimeTrackers();
        LogInfo("CurrentTime: " + std::to_string(VyrClient::GetTotalTimePlay()));
    };
    VyrClient::PauseTimeTrackers();
    // The last three callbacks all resume the count, but the first one only logs. A new way for
    // the ad to end must resume it too, or the play time stands still.
    CustomAdsController::Instance()->ShowInterstitial([] { LogInfo("Ad Interstitial completed"); }, closed, VyrClient::ResumeTimeTrackers,
                                                      VyrClient::ResumeTimeTrackers);
}

void TestAdsController::ShowVideoAds() {
    const AdAction closed = [] {
        LogInfo("Video Ad closed");
        VyrClient::ResumeTimeTrackers();
    };
    VyrClient::PauseTimeTrackers();
    CustomAdsController::Instance()->ShowVideoAds([] { LogInfo("User nhan thuong"); }, closed, VyrClient::ResumeTimeTrackers,
                                                  VyrClient::ResumeTimeTrackers);
}
