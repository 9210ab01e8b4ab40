#include "game/objects/resources/SharedHarvestMineralUI.h"

#include "game/core/Constants.h"
#include "game/core/MessageManager.h"
#include "game/island/TouchGridController.h"
#include "game/objects/resources/HarvestReward.h"
#include "game/objects/resources/MineralAds.h"
#include "game/save/GameUtils.h"
#include "game/save/PlayerPrefController.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/save/player/DataWrapperItem.h"
#include "game/save/quests/DataWrapperQuest.h"
#include "game/shell/RunningTutorial.h"
#include "game/shell/popups/Notify.h"
#include "game/shell/sprites/SpriteController.h"
#include "game/shell/touch/TouchInputHelper.h"
#include "runtime/base/Clock.h"
#include "runtime/drawing/Camera.h"
#include "runtime/drawing/Screen.h"
#include "runtime/scene/Template.h"
#include "runtime/scene/Tweens.h"
#include "runtime/ui/Canvas.h"
#include "runtime/ui/Pointer.h"

REGISTER(SharedHarvestMineralUI)

namespace {
constexpr float secondsUntilClosed = 10;
constexpr float pale = 0.5f;

void GrowIn(SceneObject& face) {
    face.SetLocalScale(0);
    ScaleTo(face, 1, 0.25f).Ease(EaseKind::OutBack);
}
}

SharedHarvestMineralUI& SharedHarvestMineralUI::Get() {
    if (!Instance()) Instantiate(Template::Load("objects/HarvestBubble"));
    return *Instance();
}

void SharedHarvestMineralUI::Show(HarvestOffer newOffer) {
    if (Object().IsActive()) Hide();
    offer = std::move(newOffer);
    TouchGridController::Select(Owner());
    Object().SetActive(true);
    panelLock->SetActive(!IsUnlocked());
    panelUnlock->SetActive(IsUnlocked());
    if (IsUnlocked()) ShowPrice();
    else ShowLock();
    GrowIn(*bubble);
    Deactivate();
    DelayInvoke([this] { Activate(); });
}

Handle<IOutlineGridObject> SharedHarvestMineralUI::Owner() const {
    return offer.target ? offer.target->GetInParents<IOutlineGridObject>() : Handle<IOutlineGridObject>();
}

bool SharedHarvestMineralUI::IsLevelReached() const { return DataWrapperInfo::Level() >= offer.unlockLevel; }
bool SharedHarvestMineralUI::IsUnlocked() const { return IsLevelReached() && DataWrapperQuest::IsQuestCompleted(offer.unlockQuest); }

void SharedHarvestMineralUI::ShowLock() {
    bubbleImage->SetSprite(bubbleRed);
    if (IsLevelReached()) textLock->SetKey("locked_by_quest");
    else textLock->SetKey("Level_", {std::to_string(offer.unlockLevel)});
}

CountObject SharedHarvestMineralUI::Price() const {
    if (offer.target && offer.target->Get<MineralAds>()) return MineralAds::Price();
    return offer.isReducible ? GetReducedCost(offer.cost) : offer.cost;
}

void SharedHarvestMineralUI::ShowPrice() {
    const CountObject pay = Price();
    SpriteController::ShowIcon(costImage, pay.id);
    textAmount->Object().SetActive(offer.cost.count > 0 && pay.id != Constants::ID::AD_ID);
    textAmount->SetText(std::to_string(pay.count));
    textAmountPresale->SetText(std::to_string(offer.cost.count));
    panelSale->SetActive(pay.count < offer.cost.count);
    ShowWhetherAffordable();
}

void SharedHarvestMineralUI::ShowWhetherAffordable() {
    const CountObject pay = Price();
    const bool canPay = pay.id == Constants::ID::AD_ID || DataWrapperItem::GetItem(pay.id) >= pay.count;
    bubbleImage->SetSprite(IsUnlocked() && canPay ? bubbleGreen : bubbleRed);
}

void SharedHarvestMineralUI::Activate() {
    if (isActive) return;
    isActive = activateThisFrame = true;
    timer = secondsUntilClosed;
    group->SetAlpha(1);
}

void SharedHarvestMineralUI::Deactivate() {
    isActive = false;
    group->SetAlpha(pale);
}

void SharedHarvestMineralUI::ActivateAsSuggestion() {
    Activate();
    isSuggestion = true;
}

void SharedHarvestMineralUI::OnClick() {
    if (!canClick) return;
    isSuggestion = false;
    const auto say = [](std::string_view key) { Notify::Instance()->Show(GameUtils::GetTranslateText(key)); };
    if (!isActive) Activate();
    else if (!IsUnlocked()) say(IsLevelReached() ? "Not unlocked" : "Not enough level");
    else {
        const auto confirm = offer.onClick;
        Hide();
        confirm();
    }
    canClick = false;
    Routines::DelayInvoke(IfAlive(this, [this] { canClick = true; }));
}

void SharedHarvestMineralUI::OnEnabled() {
    MessageManager::SendMessage({QenMessageType::OnOpenHarvestUI, Handle(&Object())});
    MessageManager::SubscribeWhileEnabled(QenMessageType::OnOpenHarvestUI, this);
    MessageManager::SubscribeWhileEnabled(QenMessageType::OnDataChange, this);
    canClick = true;
    timer = secondsUntilClosed;
}

void SharedHarvestMineralUI::OnDisabled() {
    isActive = isSuggestion = false;
    TouchGridController::Deselect(Owner());
}

void SharedHarvestMineralUI::HandleMessage(const Message& message) {
    if (message.type != QenMessageType::OnDataChange) timer = 0;  // another bubble or popup has opened
    else if (IsUnlocked()) ShowPrice();                           // a discount may have ended
}

void SharedHarvestMineralUI::OnFrame() {
    if (!offer.target || !offer.target->IsActive()) return Hide();
    if (!std::exchange(activateThisFrame, false) && isActive && Pointer::WasReleased()) DeactivateWhenTouchedElsewhere();
    timer -= Clock::FrameSeconds();
    if (timer <= 0 && (!RunningTutorial::Any() || PlayerPrefController::SkipTutorial)) Hide();
}

// Scrolling the island does not count as a touch elsewhere, unless it ends on an object.
void SharedHarvestMineralUI::DeactivateWhenTouchedElsewhere() {
    const auto touched = TouchInputHelper::GetAllRaycastHit();
    if (TouchInputHelper::IsClick()) {
        if (std::ranges::find(touched, offer.sourceCollider) == touched.end() && !IsUnderPointer()) Deactivate();
    } else if (!touched.empty()) Deactivate();
}

bool SharedHarvestMineralUI::IsUnderPointer() const {
    return std::ranges::any_of(UIElementsAt(Pointer::Position()), [this](const auto& element) { return element->IsBelow(*bubble); });
}

void SharedHarvestMineralUI::OnLateFrame() {
    if (const auto camera = Camera::Main()) bubble->SetPosition(ClampToScreen(camera->WorldToScreen(offer.place)));
}

// At the upper edge of the screen, moves the bubble down over its object, so that the HUD does not cover the price.
Vector2 SharedHarvestMineralUI::ClampToScreen(Vector2 tip) const {
    constexpr float hud = 66;
    const auto top = float(Screen::Size().y);
    const float pixelsPerUnit = Object().World().Apply({0, 1}).y - Object().World().Apply({0, 0}).y;
    const float highest = top - (bubble->LocalRect().height + hud) * pixelsPerUnit;
    return {tip.x, tip.y < top ? std::min(tip.y, highest) : tip.y};
}
