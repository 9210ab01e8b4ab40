#include "game/offers/flash/FlashOffer.h"

#include "game/offers/OfferTools.h"
#include "game/shell/popups/PopupAnimation.h"

REGISTER(FlashOffer)

void FlashOffer::CountEnergyOffer(const std::string& name) { CountOffer("Flash_energy", name); }

void FlashOffer::Present(int amount, int sale) {
    for (const Handle<Text>& text : textAmount) text->SetText(std::to_string(amount));
    textSale->SetKey("sale_more", {std::to_string(sale)});
    isRefused = false;
    TurnTo(*mainPopup);
    Open();
}

void FlashOffer::TurnTo(SceneObject& body) {
    mainPopup->SetActive(&body == &*mainPopup);
    confirmPopup->SetActive(&body == &*confirmPopup);
    popup = &body;
    PlayPopupAppearAnimation(popup, {});
}

void FlashOffer::OnClickNo() {
    if (!IsOpen()) return;
    isRefused = true;
    OnRefused();
    RunTweenClosePopup();
}

void FlashOffer::OnTweenComplete() {
    Popup::OnTweenComplete();
    if (isRefused) AfterRefusal();
}
