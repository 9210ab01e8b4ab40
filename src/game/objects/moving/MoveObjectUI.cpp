#include "game/objects/moving/MoveObjectUI.h"

#include "game/core/MessageManager.h"
#include "game/objects/OfferMissingItem.h"
#include "game/objects/moving/BuildingManager.h"
#include "game/save/player/DataWrapperItem.h"
#include "game/shell/popups/QueueShowManager.h"
#include "game/shell/sounds/AudioManager.h"

REGISTER(MoveObjectUI)

void MoveObjectUI::CancelMove() {
    if (HasInstance()) Instance()->No();
}

void MoveObjectUI::Initialize() { GridBuildSystem::Instance()->onDrawMoveTiles.Add(this, &MoveObjectUI::SetButtonYesActive); }

void MoveObjectUI::Show() {
    Open();
    RequireForYes({});
    SetButtonsInteractable(true);
    buttonFlip->Object().SetActive(false);
    SetButtonYesActive(true);
    SetButtonNoActive(true);
    QueueShowManager::Instance()->Hold("wait_until_placed", [self = Handle(this)] { return !self || !self->IsMovingState(); });
}

void MoveObjectUI::RequireForYes(CountObject cost) {
    price = std::move(cost);
    buttonYes->SetCostly(price.count > 0);
}

void MoveObjectUI::Hide() {
    HasCustomSound = false;
    SetButtonsInteractable(false);
    onClickYes = onClickNo = onClickFlip = {};
    RunTweenClosePopup();
}

void MoveObjectUI::Subscribe(Callbacks& callbacks, Button& button, std::function<void()> callback) {
    button.Object().SetActive(bool(callback));
    if (callback) callbacks.push_back(std::move(callback));
}

void MoveObjectUI::Yes() {
    if (!IsOpen()) return;
    if (const int missing = price.count > 0 ? price.count - DataWrapperItem::GetItem(price.id) : 0; missing > 0) {
        No();
        return OfferMissingItem(price.id, missing, [] {});
    }
    if (!HasCustomSound) AudioManager::PlaySfx(placeClip);
    Answer(onClickYes);
}

void MoveObjectUI::No() {
    if (IsOpen()) Answer(onClickNo);
}

// Hides the bar first: placing the object may complete a quest, and the tutorial that follows cancels any open move.
void MoveObjectUI::Answer(Callbacks callbacks) {
    Hide();
    for (const auto& callback : callbacks) callback();
    BuildingManager::Instance()->StopMoving();
    GridBuildSystem::Instance()->ClearArea();
    MessageManager::SendMessage({QenMessageType::OnStopBuilding});
}

void MoveObjectUI::Flip() {
    if (!IsOpen()) return;
    for (const auto& callback : Callbacks(onClickFlip)) callback();
}

void MoveObjectUI::SetButtonActive(Button& button, bool active) {
    button.SetInteractable(active);
    button.Get<CanvasGroup>()->SetAlpha(active ? 1 : 0.5f);
}

void MoveObjectUI::SetButtonsInteractable(bool on) {
    for (const Handle<Button>& button : {buttonNo, buttonYes, buttonFlip}) button->SetInteractable(on);
}

void MoveObjectUI::OnEnabled() {
    Popup::OnEnabled();
    MessageManager::SubscribeWhileEnabled(QenMessageType::OnOpenTutorial, this);
}

void MoveObjectUI::OnDisabled() {
    for (const Handle<Button>& button : {buttonNo, buttonYes, buttonFlip})
        if (button) button->Object().SetActive(false);
    onClickYes = onClickNo = onClickFlip = {};
}
