// Offers more tools, for gems or for watching a video.
#pragma once

#include "game/ads/ButtonWatchAds.h"
#include "game/core/IMessageHandle.h"
#include "game/shell/kit/PriceButton.h"
#include "game/shell/popups/Popup.h"
#include "minigames/kit/EnergyEdition.h"
#include "runtime/ui/Text.h"

class OutOfHammerUI : public BasePopup<OutOfHammerUI>, public IMessageHandle {
public:
    // If the player has too few gems, `hidesUnpayable` hides the purchase; otherwise its button opens the gem shop. After the end of the
    // run no tools are sold: an open popup closes, and `Show` leaves the board if no tool is left.
    void Show(EnergyEdition& ofEdition, bool hidesUnpayable = false);

    void OnClickBuyHammerByGem();
    void OnWatched();
    void OnClickBackHome();

    void HandleMessage(const Message& message) override;  // gems were bought
    void OnEnabled() override;
    void OnFrame() override;

private:
    void UpdateView();
    void ShowBought(int count, const SceneObject& from);

    Handle<EnergyEdition> edition;
    Handle<Text> textTitle, textHammerCount, textGem, textHammerOnGemBuy, textHammerOnAdsBuy, textWatch;
    Handle<PriceButton> buttonBuyByGem;
    Handle<ButtonWatchAds> buttonBuyByAds;
    Handle<SceneObject> iconHammer;
    bool hidesUnpayable = false;
    DESCRIBE(OutOfHammerUI, Popup, textTitle, textHammerCount, textGem, textHammerOnGemBuy, textHammerOnAdsBuy, textWatch, buttonBuyByGem,
             buttonBuyByAds, iconHammer, OnClickBuyHammerByGem, OnWatched, OnClickBackHome)
};
