// Small offer for a player who has just run out of something. Its close button asks for confirmation, because the
// offer does not come back soon.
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
    // OnRefused is called when the player declines, AfterRefusal when the popup has closed.
    virtual void OnRefused() = 0;
    virtual void AfterRefusal() = 0;

    static void CountEnergyOffer(const std::string& name);

private:
    void TurnTo(SceneObject& body);
    void OnTweenComplete() override;

    Handle<SceneObject> mainPopup, confirmPopup;
    std::vector<Handle<Text>> textAmount;  // in both views
    Handle<Text> textSale;
    bool isRefused = false;
    DESCRIBE(FlashOffer, Popup, mainPopup, confirmPopup, textAmount, textSale, OnClickCloseConfirmPopup, OnClickNo, CloseAfterBought)
};
