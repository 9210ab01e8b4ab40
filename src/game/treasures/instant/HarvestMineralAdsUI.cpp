#include "game/treasures/instant/HarvestMineralAdsUI.h"

#include "game/catalog/island/ConfigWrapperResource.h"
#include "game/core/Constants.h"
#include "game/core/MessageManager.h"
#include "game/island/CameraController.h"
#include "game/island/TouchGridController.h"
#include "game/save/GameUtils.h"
#include "game/save/PlayerPrefController.h"
#include "game/save/island/DataWrapperResource.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/save/player/DataWrapperItem.h"
#include "game/save/quests/DataWrapperQuest.h"
#include "game/shell/SceneRoles.h"
#include "game/shell/missing/ResourceMissingSingle.h"
#include "game/shell/sprites/SpriteController.h"
#include "game/shell/touch/TouchInputHelper.h"
#include "runtime/base/Clock.h"
#include "runtime/drawing/Screen.h"
#include "runtime/scene/Tweens.h"
#include "runtime/ui/Button.h"

REGISTER(HarvestMineralAdsUI)

void HarvestMineralAdsUI::Setup(Found<ResourceAdsData> config, Vector2Int cell) {
    resourceAdsConfig = std::move(config);
    watched = {DataWrapperResource::GetResourceState(cell), resourceAdsConfig->adsCount};
    isGranted = false;
}

void HarvestMineralAdsUI::ShowReward(const CountObject& reward) {
    SpriteController::ShowIcon(iconReward, reward.id);
    textCount->SetText("x" + std::to_string(reward.count));
}

void HarvestMineralAdsUI::Show() {
    constexpr float scaleInWorld = 0.01f;
    Tween::StopAll(&Object());
    Object().SetLocalScale(0);
    ScaleTo(Object(), scaleInWorld, 0.25f).Ease(EaseKind::OutBack);

    const ResourceAdsData& offer = *resourceAdsConfig;
    const Found<ResourceData> resource = ConfigWrapperResource::GetResourceData(offer.id);
    textName->SetKey("name_" + offer.id);
    if (!resource->rewards.empty()) ShowReward(resource->rewards.front());
    ShowLock(*resource);
    ShowProgress();
    panelAdsCountPassive->SetActive(false);
    btnAds->Object().SetActive(offer.adsCount >= 1 && DataWrapperInfo::Level() >= btnAds->UnlockLevel());
    btnBuy->Object().SetActive(offer.price > 0);
    btnFree->SetActive(offer.price == 0);
    Activate();
    ComeIntoView();
    Button::NoteClick(Object().name);  // a button can pass under the finger during the move: ignore a double tap
    MessageManager::SendMessage({QenMessageType::OnOpenHarvestUI, Handle(&Object())});
}

// Moves the camera if the card above the treasure is off the screen, or could be under the HUD's icons. Afterwards, none of its buttons
// lies under the finger, so that a slow second tap buys nothing.
void HarvestMineralAdsUI::ComeIntoView() const {
    constexpr float halfWidth = 1.6f, height = 2, topOfButtons = 1.1f, hud = 0.1f, icons = 0.15f, seconds = 0.3f;
    CameraController& view = *CameraController::Instance();
    const Vector2 screen{float(Screen::Size().x), float(Screen::Size().y)};
    const Vector3 foot = Object().Position();
    const Vector3 upperLeft = view.WorldToOverlay(foot + Vector3{-halfWidth, height});
    const Vector3 upperRight = view.WorldToOverlay(foot + Vector3{halfWidth, height});
    const float side = screen.y * icons;
    const Vector2 beyond{std::min(upperLeft.x - side, 0.0f) + std::max(upperRight.x - (screen.x - side), 0.0f),
                         std::max(upperLeft.y - screen.y * (1 - hud), 0.0f)};
    if (beyond.x == 0 && beyond.y == 0) return;
    Vector3 way = view.OverlayToWorld(beyond) - view.OverlayToWorld({0, 0});
    const Vector3 finger = view.OverlayToWorld(Pointer::PressPosition()) + way - foot;  // after the move, from the foot of the card
    if (finger.y > 0 && finger.y < topOfButtons && std::abs(finger.x) < halfWidth) way.y += topOfButtons - finger.y;
    view.MoveTo(view.ActiveCamera()->Object().Position() + way, seconds);
}

void HarvestMineralAdsUI::ShowLock(const ResourceData& resource) {
    const bool isLevelReached = DataWrapperInfo::Level() >= resource.unlockLevel;
    const bool isUnlocked = isLevelReached && DataWrapperQuest::IsQuestCompleted(resource.unlockQuest);
    panelLock->SetActive(!isUnlocked);
    panelUnlock->SetActive(isUnlocked);
    textQuestUnlock->Object().SetActive(isLevelReached);
    textLevelUnlock->Object().SetActive(!isLevelReached);
    textLevelUnlock->SetKey("Level_", {std::to_string(resource.unlockLevel)});
}

void HarvestMineralAdsUI::ShowProgress() {
    btnBuy->Show(resourceAdsConfig->priceId, watched.Reduce(resourceAdsConfig->price));
    textAds->SetText(watched.Label());
    textAdsCountPassive->SetText(watched.Label());
}

void HarvestMineralAdsUI::Hide() {
    panelLock->SetActive(false);
    panelUnlock->SetActive(false);
    panelAdsCountPassive->SetActive(watched.Count() > 0);
    textAdsCountPassive->SetText(watched.Label());
    canvasGroup->SetAlpha(1);
    CancelInvoke("Hide");
    TouchGridController::Deselect(Object().GetInParents<IOutlineGridObject>());
    onClose();
}

void HarvestMineralAdsUI::Activate() {
    canvasGroup->SetAlpha(1);
    clickTimeStamp = Clock::RealSeconds();
    CancelInvoke("Hide");
}

void HarvestMineralAdsUI::OnFrame() {
    const bool isOpen = panelLock->IsActiveSelf() || panelUnlock->IsActiveSelf();
    if (isOpen && Pointer::WasReleased() && Clock::RealSeconds() - clickTimeStamp > 0.1) OnRelease();
}

void HarvestMineralAdsUI::OnRelease() {
    constexpr double secondsUntilItCloses = 10;
    const auto touched = TouchInputHelper::GetRaycastUIHit();
    if (std::ranges::any_of(touched, [this](const auto& element) { return element->IsBelow(Object()); })) return Activate();
    if (!TouchInputHelper::IsClick() || !touched.empty() || IsPale()) return;
    const SceneObject& treasure = *Object().Parent();
    const auto hits = TouchInputHelper::GetAllRaycastHit();
    if (std::ranges::any_of(hits, [&](const auto& hit) { return hit->Object().IsBelow(treasure); })) return;  // such as a double tap
    canvasGroup->SetAlpha(0.5f);
    InvokeUnique("Hide", secondsUntilItCloses, [this] { Hide(); });
}

void HarvestMineralAdsUI::OnCompleteWatchAds() {
    if (isGranted) return;
    if (watched.Add()) {
        Grant();
        return Hide();
    }
    ShowProgress();
    Activate();
}

void HarvestMineralAdsUI::OnClickBuy() {
    const ResourceAdsData& offer = *resourceAdsConfig;
    const int price = watched.Reduce(offer.price);
    // A tap on the pale card may be meant for something behind it, so it buys nothing and only wakes the card.
    if (isGranted || (price > 0 && IsPale())) return;
    const int missing = price - DataWrapperItem::GetItem(offer.priceId);
    if (missing <= 0) {
        DataWrapperItem::RemoveItem(offer.priceId, price);
        GameUtils::LogCurrencySpend(offer.priceId, offer.id, price);
        watched.Clear();
        Grant();
    } else if (offer.priceId == Constants::ID::GEM_ID) {
        PlayerPrefController::DemandIAP = offer.id;
        OpenGemOffers();
    } else {
        ResourceMissingSingle::Instance()->Show(offer.priceId, missing, IfAlive(this, [this] { OnClickBuy(); }));
    }
    Hide();
}

void HarvestMineralAdsUI::Grant() {
    isGranted = true;
    onHarvest();
}

void HarvestMineralAdsUI::HandleMessage(const Message& message) {
    if (message.Count() == 0 || message.Get<Handle<SceneObject>>(0).Peek() != &Object()) Hide();
}

void HarvestMineralAdsUI::OnEnabled() { MessageManager::SubscribeWhileEnabled(QenMessageType::OnOpenHarvestUI, this); }
