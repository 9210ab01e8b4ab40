// A small offer at the moment when the player runs short. It is now or never, so its close button asks once more.
#pragma once

#include "game/shell/popups/Popup.h"
#include "runtime/ui/Text.h"

class FlashOffer : public Popup {
public:
    void OnClickClose() override { TurnTo(*confirmPopup); }
    void OnClickCloseConfirmPopup() { TurnTo(*mainPopup); }
    void OnClickNo();
    void CloseAfterBought() { RunTweenClosePopup(); }

protected:
    void Present(int amount, int sale);
    // The player has said no; and a moment later, the offer has left the screen.
    virtual void OnRefused() = 0;
    virtual void AfterRefusal() = 0;

    static void CountEnergyOffer(const std::string& name);

private:
    void TurnTo(SceneObject& body);
    void OnTweenComplete() override;

    Handle<SceneObject> mainPopup, confirmPopup;
    std::vector<Handle<Text>> textAmount;  // on both
    Handle<Text> textSale;
    bool isRefused = false;
    DESCRIBE(FlashOffer, Popup, mainPopup, confirmPopup, textAmount, textSale, OnClickCloseConfirmPopup, OnClickNo, CloseAfterBought)
};
