/*
 * Creates a card for each configured step once, then places only the current step and those after
 * it into the slots. Opening and each step taken both go through ArrangePack, which reads the
 * saved index. What follows the closing is held in `onClose`, set by Show, replaced by Hide and
 * run when the closing animation completes.
 */
#include "game/offers/ladder/SaleProgressEnergyPanel.h"

#include "game/offers/ladder/ProgressEnergyController.h"
#include "game/shell/BuildMenu.h"
#include "runtime/scene/Tweens.h"

REGISTER(SaleProgressEnergyPanel)

void SaleProgressEnergyPanel::Initialize() {
    for (const ProgressEnergyPack& step : DataWrapperProgressEnergy::Config().rewards) {
        const auto element = Instantiate(elementTemplate, &*elementHolder)->Get<ProgressEnergyElement>();
        element->InitData(step, int(elements.size()));
        elements.push_back(element);
    }
}

void SaleProgressEnergyPanel::Show(bool isAutoShow) {
    onClose = isAutoShow ? OpenEnergyTab : nullptr;
    countdown->CountDownTo(DataWrapperProgressEnergy::GetEndTimeStamp());
    ArrangePack();
    Open();
}

void SaleProgressEnergyPanel::ArrangePack() {
    constexpr float moveSeconds = 0.2f;
    const int current = DataWrapperProgressEnergy::CurrentPackIndex();
    const int total = std::min(DataWrapperProgressEnergy::GetTotalPack(), int(elements.size()));
    // With 10 steps, 8 taken and 4 slots, two cards are placed. The lower bound keeps the number
    // at 0 once all steps are taken.
    const int placed = std::clamp(total - current, 0, int(rectTransforms.size()));
    for (int index = 0; index < int(elements.size()); ++index) {
        ProgressEnergyElement& element = *elements[std::size_t(index)];
        SceneObject& card = element.Object();
        const int slot = index - current;
        // Must be read before SetActive, as it decides whether the card slides or appears.
        const bool wasShown = card.IsActiveSelf();
        card.SetActive(slot >= 0 && slot < placed);
        if (!card.IsActiveSelf()) continue;
        element.UpdateStatus();
        const Vector2 place = rectTransforms[std::size_t(slot)]->GetRect().position;
        // Cards move one after the other: slot 2 starts after 0.4 seconds.
        const float delay = float(slot) * moveSeconds;
        // Stops an earlier move or scaling that is still running, which would otherwise compete
        // with the new one.
        Tween::StopAll(&card);
        // A card that was already visible gets its full size back, in case its scaling was cut
        // short.
        card.SetLocalScale(wasShown ? 1 : 0);
        if (wasShown) {
            MoveAnchoredTo(card, place, moveSeconds).Delay(delay);
        } else {
            card.SetAnchoredPosition(place);
            ScaleTo(card, 1, moveSeconds).Ease(EaseKind::OutBack).Delay(delay);
        }
    }
    // An arrow needs a card on both sides, so two cards show one arrow.
    for (std::size_t i = 0; i < arrows.size(); ++i) arrows[i]->SetActive(int(i) < placed - 1);
}

void SaleProgressEnergyPanel::OnStepTaken() {
    ArrangePack();
    // The last step, or the end of the time, closes the popup.
    if (!ProgressEnergyController::IsRunning()) RunTweenClosePopup();
}

void SaleProgressEnergyPanel::Hide(std::function<void()> afterClosing) {
    onClose = std::move(afterClosing);
    RunTweenClosePopup();
}

void SaleProgressEnergyPanel::OnTweenComplete() {
    Popup::OnTweenComplete();
    // Emptied before the call, so the action runs once and may itself set a new one.
    if (const auto action = std::exchange(onClose, nullptr)) action();
}
