// The buy button of all offers (`kit/PackButton`). Shows the price of a pack and starts its purchase. Purchases gives
// the pack to the player, even if the button no longer exists. Changes to an offer's state therefore belong in a
// PurchaseHandler; `onPurchaseCompleted` only refreshes the UI.
#pragma once

#include "game/core/CountObject.h"
#include "game/online/VyrController.h"
#include "runtime/scene/SceneEvent.h"
#include "runtime/ui/Text.h"

class CustomPack : public Component {
public:
    // For reports: the name of the offer on screen, and whether the game opened it automatically.
    static inline PerRun<std::string> popupName;
    static inline PerRun<bool> isAutoOpen;
    static void CountStep(VyrController::IAPStep step, const std::string& pack);
    static void CountShow(std::string_view offer, const std::string& pack);  // also sets `popupName`
    static void CountQuit(const std::string& pack) { CountStep(VyrController::IAPStep::Quit, pack); }
    static constexpr std::string_view singleOffer = "inapp_popup_single";

    void SetupPack(const std::string& name);
    const std::string& PackName() const { return packName; }
    void OnClickBuy();
    // Lets the icons of the granted items fly to their counters.
    void ShowGranted(const std::vector<CountObject>& granted);

    bool ShowItemProp = true;          // whether the icons fly; SetupPack sets it to true
    std::vector<CountObject> rewards;  // items of the last purchase, without the gems that flew to the shop's own counter
    SceneEvent onPurchaseCompleted;    // not raised if the button is hidden or shows another pack when the purchase arrives

    void OnEnabled() override;

private:
    std::string packName;
    bool autoSetupPack = false;
    bool isPackShopPanel = false;
    Handle<Text> price;
    DESCRIBE(CustomPack, Component, packName, autoSetupPack, isPackShopPanel, price, onPurchaseCompleted, OnClickBuy)
};
