#include "game/ads/tickets/BuyTicketUI.h"
#include "game/shell/popups/UIHolder.h"
#include "tests/screens/ScreenTest.h"
#include "tests/support/WatchAds.h"

SCREENS(Tickets) {
    StartGameAt({.level = 6, .andAlso = [](GameData& data) { data.flags.clear(); }});
    ScriptedNetwork::Use();
    Picture<"BuyTicketTutUI">();
    Tap("BuyTicketTutUI/Panel/Ok");
    BuyTicketUI::ShowInItsTurn({});
    Picture<"BuyTicketUI">();
    Tap("BuyTicketUI/Panel/Close");
    Instantiate(Template::Load("ads/TabTicketAds"), &UIHolder::Instance()->Object())->SetActive(true);
    Picture<"Tickets">();
    PlayUntil([] { return AdsController::Instance()->IsRewardVideoAdsReady(); });
    Tap("ticket_ad/Watch");
    Picture<"TestAd">();
}
