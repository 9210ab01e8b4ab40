// No tool is left: here are some for gems, or for a video. The energy that is spent on the island brings more.
#pragma once

#include "game/ads/ButtonWatchAds.h"
#include "game/core/IMessageHandle.h"
#include "game/shell/kit/PriceButton.h"
#include "game/shell/popups/Popup.h"
#include "minigames/kit/EnergyEdition.h"
#include "runtime/ui/Text.h"

class OutOfHammerUI : public BasePopup<OutOfHammerUI>, public IMessageHandle {
public:
    // Some editions hide the purchase that the player cannot pay; the others lead him to the gem shop. Whose time is up gets none:
    // with his last tool the game is over. So it also closes with the run.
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
