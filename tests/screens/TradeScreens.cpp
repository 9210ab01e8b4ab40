#include "game/objects/buildings/BuildingObject.h"
#include "game/trade/OrderBoard.h"
#include "game/travel/Travel.h"
#include "tests/screens/ScreenTest.h"

SCREENS(TradeBoat) {
    StartGameAt({.level = 5, .quests = {"q3_03"}, .items = {{"m_21", 12}, {"m_22", 7}, {"m_20", 1}}});
    Look("TradeBoat");
    Picture<"TradeBoat">();
    Tap("TradeBoat/Moored");
    Await("Request0/Open/Give");
    Tap("Request0/Open/Give");
    Picture<"TradeBoatUI">();
    Tap("Request1/Open/Picture");
    Picture<"TradeBoatUI">("item");

    OrderBoard("os_1").State()->initTimeStamp = 0;
    Await("Request3/Open/Refresh");
    Tap("Request3/Open/Refresh");
    Tap("Hold/Box10");
    Picture<"TradeBoatUI">("box");

    Tap("TradeBoatUI/Panel/Close");
    AwaitGone("TradeBoatUI");
    Tap("TradeBoat/Moored");
    OrderBoard("os_1").State()->point = 9;
    DataWrapperItem::SetGem(99);
    Play(1s);
    Tap(Exists("Request0/Open/Give") ? "Request0/Open/Give" : "Request0/Open/Buy");
    Play(4s);
    Tap("PopupGift");
    AwaitGone("PopupGift");
    Picture<"TradeBoatUI">("full", 2s);
    Tap("TradeBoatUI/Panel/Close");
    Picture<"TradeBoatWaitUI">();
    Tap("TradeBoatWaitUI/Panel/Close");
    Picture<"TradeBoat">("leaving", 2500ms);
}

SCREENS(TradeVillage) {
    StartGameAt({.level = 5, .quests = {"q3_03"}, .items = {{"m_40", 12}, {"m_41", 14}, {"m_21", 9}, {"m_42", 4}}});
    Travel::GoToMap(2);
    PlayUntilScene("MAP_2");
    AwaitGone("Curtain");
    Look("b_24");
    Picture<"b_24">("site");
    FindByName("b_24")->Get<BuildingObject>()->RaiseLevel();
    OrderBoard("os_2").Renew();
    OrderBoard("os_2").State()->point = 4;
    Picture<"b_24">("", 6s);
    Tap("b_24");
    Await("Request2/Picture");
    Tap("Request2/Picture");
    Picture<"TribalOrderUI">();
}
