#include "game/save/DataController.h"
#include "game/store/shop/PopupFirstIAP.h"
#include "tests/screens/ScreenTest.h"
#include "tests/support/WithStore.h"

SCREENS_WITH(WithStore<ScreenTest>, Store) {
    StartGameAt({.level = 6});
    DataController::Data().firstIAPActive = true;
    PopupFirstIAP::Show();
    Picture<"PopupFirstIAP">();
    Tap("PopupFirstIAP/Panel/Pony");
    Picture<"PopupFirstIAP">("tip");
    Tap("PopupFirstIAP/Panel/Shop");
    Picture<"ShopPanel">();
    Tap("Gems2/Buy");
    Picture<"PurchaseSheet">();
    Tap("Choice/Pay");
    Await("PopupFirstIAP/Thanks");
    Picture<"PopupFirstIAP">("thanks");
}
