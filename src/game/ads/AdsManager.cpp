/*
 * The order matters: the test network is set up before the template is instantiated, and
 * LoadAdsData needs the AdsController from that template.
 */
#include "game/ads/AdsManager.h"

#include "game/ads/AdsController.h"
#include "game/ads/mediation/TestAdScreen.h"
#include "runtime/scene/Template.h"

static const ManagerRegistration<AdsManager> adsRegistration("AdsManager");

void AdsManager::Initialize() {
    TestAdScreen::ServeTestNetwork();
    Instantiate(Template::Load("ads/Ads"));
    AdsController::Instance()->LoadAdsData();
}
