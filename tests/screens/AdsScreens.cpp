#include "game/ads/breaks/AdsFullUI.h"
#include "game/ads/breaks/RemoveAdPanel.h"
#include "game/ads/relax/AdsRelaxController.h"
#include "game/ads/relax/AdsRelaxPanel.h"
#include "game/ads/tickets/BuyTicketUI.h"
#include "game/online/FirebaseServiceController.h"
#include "game/online/OnlineConnection.h"
#include "game/shell/BuildMenu.h"
#include "tests/screens/ScreenTest.h"
#include "tests/support/LocalServices.h"
#include "tests/support/WatchAds.h"

SCREENS(Tickets) {
    StartGameAt({.level = 6, .changeSave = [](GameData& data) { data.flags.clear(); }});
    ScriptedNetwork::Use();
    Picture<"BuyTicketTutUI">();
    Tap("BuyTicketTutUI/Panel/Ok");
    BuyTicketUI::QueueShow({});
    Picture<"BuyTicketUI">();
    Tap("BuyTicketUI/Panel/Close");
    OpenBuildMenu(BuildMenu::Ticket);
    Picture<"Tickets">();
    PlayUntil([] { return AdsController::Instance()->IsRewardVideoAdsReady(); });
    Tap("ticket_ad/Watch");
    Picture<"TestAd">();
}

SCREENS(Relax) {
    StartGameAt({.level = 6});
    ScriptedNetwork::Use();
    PlayUntil([] { return AdsController::Instance()->IsRewardVideoAdsReady(); });
    Tap("RightColumn/Relax");
    AdsRelaxController::watchedCount = 3;
    Await("AdsRelaxPanel/Panel/Close");
    Tap("AdsRelaxPanel/Panel/Close");
    Await("RightColumn/Relax");
    Tap("RightColumn/Relax");
    Picture<"AdsRelaxPanel">();
    AdsRelaxController::watchedCount = AdsRelaxConfig::stepCount;
    AdsRelaxPanel::Instance()->InitPanel();
    Picture<"AdsRelaxPanel">("all_watched", 2s);
}

SCREENS(AdBreak) {
    LocalServices services(folder / "service");
    services.Operate("set", "ad_full_settings", R"([{"level": 4, "adsCooldown": 300, "timeRemoveAds": 1800}])");
    OnlineConnection::Start(services.Address());
    FirebaseServiceController::Instance()->Start([] {});
    PlayUntil(RemoteSettings::AreActive);
    StartGameAt({.level = 4});
    PlayUntil([] { return AdsController::Instance()->IsInterstitialReady(); });
    Step(500);
    PlayUntil([this] { return Exists("AdBreak/Soon"); });
    Picture<"AdBreak">("soon");
    Await("TestAd/Close");
    Tap("TestAd/Close");
    Await("Gift/Panel/Ok");
    Picture<"AdBreak">("gift");
    Tap("Gift/Panel/Ok");
    Picture<"RemoveAdPanel">();
    Tap("Suggestion/Watch");
    Await("TestAd/Earned");
    Tap("TestAd/Close");
    Picture<"RemoveAdPanel">("peace");
    Tap("RemoveAdPanel/Panel/Close");
    Picture<"Parrot">();
    Tap("RightColumn/RemoveAds");
    Await("RemoveAdPanel/Panel/Buy");
    Tap("RemoveAdPanel/Panel/Buy");
    Picture<"ShopPanel">("strip");
    Tap("Gems2/Buy");
    Await("Choice/Pay");
    Tap("Choice/Pay");
    PlayUntil(AdsFullUI::NoMoreAdsFull);
    RemoveAdPanel::Instance()->ShowPanel(true);
    Picture<"RemoveAdPanel">("thanks");
}

SCREENS(OwnAds) {
    OnlineConnection::Start("");
    Scenes::Load("SampleAdsScene");
    Await("IconAd/Frame");
    Picture<"Screen">();
    Tap("Panel/Video");
    Picture<"VideoAd">();
    Await("VideoAd/Close");
    Picture<"VideoAd">("watched");
    Tap("VideoAd/Close");
    AwaitGone("VideoAd");
    Tap("Panel/Interstitial");
    Picture<"PictureAd">();
}
