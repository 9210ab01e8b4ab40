// The buy button of every offer (`kit/PackButton`): it shows the price of a pack and begins its purchase. The pack is
// granted by Purchases, also when the button is long gone; so what an offer must remember of a purchase belongs in a
// PackSettlement, and `onPurchaseCompleted` only refreshes what is seen.
#pragma once

#include "game/core/CountObject.h"
#include "game/online/VyrController.h"
#include "runtime/scene/SceneEvent.h"
#include "runtime/ui/Text.h"

class CustomPack : public Component {
public:
    // The offer on the screen, for the maker's counters: its name, and whether the game opened it by itself.
    static inline PerRun<std::string> popupName;
    static inline PerRun<bool> isAutoOpen;
    static void CountStep(VyrController::IAPStep step, const std::string& pack);
    static void CountShow(std::string_view offer, const std::string& pack);  // from now on that offer is on the screen
    static void CountQuit(const std::string& pack) { CountStep(VyrController::IAPStep::Quit, pack); }
    static constexpr std::string_view singleOffer = "inapp_popup_single";

    void SetupPack(const std::string& name);
    const std::string& PackName() const { return packName; }
    void OnClickBuy();
    // The pack is the player's: its contents fly to their counters.
    void ShowGranted(const std::vector<CountObject>& granted);

    bool ShowItemProp = true;          // SetupPack turns it on
    std::vector<CountObject> rewards;  // of the last purchase, without the gems that flew to the shop's own counter
    SceneEvent onPurchaseCompleted;

    void OnEnabled() override;

private:
    std::string packName;
    bool autoSetupPack = false;
    bool isPackShopPanel = false;
    Handle<Text> price;
    DESCRIBE(CustomPack, Component, packName, autoSetupPack, isPackShopPanel, price, onPurchaseCompleted, OnClickBuy)
};
