#include "game/treasures/sickle/SickleIcon.h"

#include "game/core/Constants.h"
#include "game/island/MapManager.h"
#include "game/objects/buildings/BuildingObject.h"
#include "game/objects/obstacles/Obstacle.h"
#include "game/objects/resources/HarvestReward.h"
#include "game/objects/resources/Mineral.h"
#include "game/offers/OfferTools.h"
#include "game/offers/flash/FlashSale.h"
#include "game/save/GameUtils.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/save/player/DataWrapperItem.h"
#include "game/save/quests/DataWrapperQuest.h"
#include "game/shell/RunningTutorial.h"
#include "game/shell/SceneRoles.h"
#include "game/shell/effects/PlayParticleEffect.h"
#include "game/shell/popups/Notify.h"
#include "game/shell/sounds/AudioManager.h"
#include "game/shell/touch/TouchInputHelper.h"
#include "game/story/EnergyTutorial.h"
#include "runtime/base/Clock.h"
#include "runtime/drawing/Screen.h"
#include "runtime/scene/Tweens.h"

REGISTER(SickleIcon)

namespace {
Vector3 RestPosition() {
    constexpr int aside = 150;  // pixels
    return {float(Screen::Size().x / 2 + aside), float(Screen::Size().y / 2 + aside)};
}

// Returns the energy available for a resource. Energy reserved for the helpers' jobs does not count, except for the
// job that this cut completes.
int EnergyFor(const Mineral& mineral) {
    const int ownJob = mineral.IsHarvesting() ? GetReducedCost(mineral.Data()->cost).count : 0;
    return DataWrapperItem::Energy() - ReservedAmount(Constants::ID::ENERGY_ID) + ownJob;
}

void OfferEnergy() {
    if (EnergyTutorial::IsDue()) EnergyTutorial::Begin();
    FlashSale::CheckSpawn();
    if (!FlashSale::IsShowing()) OpenEnergyOffers();
}
}

void SickleIcon::Init(SceneObject& hudButton, std::function<void()> onTurnOff) {
    button = &hudButton;
    turnOff = std::move(onTurnOff);
    Tween::StopAll(&Object());
    Object().SetActive(true);
    Object().SetPosition(RestPosition());
    Object().SetLocalScale(0);
    ScaleTo(Object(), 1, 0.25f).Ease(EaseKind::OutBack);
    puppet->Play("float", true);
}

void SickleIcon::OnFrame() {
    CheckRaycastResult();
    if (!IsActive()) return;
    if (isMouseDown && !IsUnderPointer()) Grab();
    if (!Pointer::IsDown()) isMouseDown = false;
    if (!isActive) return CountDownToHint();
    passiveTutDelayCountDown = secondsUntilHint;
    Sweep();
    if (!Pointer::IsDown()) ReturnToRest();
}

void SickleIcon::CheckRaycastResult() {
    if (turnOff && Pointer::WasPressed() && IsPressedElsewhere()) std::exchange(turnOff, nullptr)();
}

bool SickleIcon::IsPressedElsewhere() const {
    if (isMouseDown) return false;  // the sickle may float in front of a building or a bubble
    if (const auto controls = TouchInputHelper::GetRaycastUIHit(); !controls.empty())
        return std::ranges::any_of(controls, [this](const auto& hit) { return !hit->IsBelow(Object()) && !hit->IsBelow(*button); });
    return std::ranges::any_of(TouchInputHelper::GetAllRaycastHit(), [](const Handle<Collider>& hit) {
        return hit->Object().GetInParents<BuildingObject>() || hit->Object().GetInParents<Obstacle>();
    });
}

bool SickleIcon::IsUnderPointer() const { return Pointer::TargetAt(Pointer::Position()).Peek() == this; }

// Shows a hint how to hide the sickle, if it is not used for a while.
void SickleIcon::CountDownToHint() {
    passiveTutDelayCountDown -= Clock::FrameSeconds();
    if (passiveTutDelayCountDown <= 0 && !tutObject && !RunningTutorial::Any())
        tutObject = PassiveTutorialObject::Spawn(Hint::sickle, *button);
}

void SickleIcon::Grab() {
    isMouseDown = false;
    isActive = true;
    Tween::StopAll(&Object());
    Object().SetLocalScale(1);
    invisibleRaycastImage->SetActive(false);
    trail->SetActive(true);
    puppet->Play("sweep", true);
    TouchInputHelper::Instance()->SubscribeTouchBlocker(Object(), "the sickle is held");
}

void SickleIcon::Sweep() {
    constexpr double secondsBetweenCuts = 0.09;  // every sixth frame at 60 frames per second, even if one comes a little early
    Object().SetPosition(Pointer::Position());
    if (Clock::GameSeconds() < nextCut) return;
    nextCut = Clock::GameSeconds() + secondsBetweenCuts;
    for (const Handle<Collider>& hit : TouchInputHelper::GetAllRaycastHit())
        if (hit && hit->IsActive()) Cut(hit->Object().GetInParents<Mineral>());
}

void SickleIcon::Cut(Handle<Mineral> mineral) {
    if (const std::string_view reason = ReasonNotToCut(mineral); !reason.empty())
        return Notify::Instance()->Show(GameUtils::GetTranslateText(reason));
    AudioManager::PlaySfx(cutClip);
    PlayParticleEffect(fxCut, TouchInputHelper::WorldTouchPos().XY());
    mineral->CompleteHarvestResource(Mineral::Means::Sickle);
}

std::string_view SickleIcon::ReasonNotToCut(Handle<Mineral> mineral) {
    if (!mineral) return "Cannot_mined";
    const ResourceData& resource = *mineral->Data();
    if (resource.cost.id != Constants::ID::ENERGY_ID || !resource.minedBySaw) return "Cannot_mined";
    if (!MapManager::Instance()->IsZoneUnlock(mineral->CurrentCellPos())) return "Can not find path yet";
    if (!DataWrapperQuest::IsQuestCompleted(resource.unlockQuest)) return "Not unlocked";
    if (DataWrapperInfo::Level() < resource.unlockLevel) return "Not enough level";
    if (EnergyFor(*mineral) >= resource.cost.count) return {};
    lackEnergy = true;
    return "Not enough energy";
}

void SickleIcon::EndDrag() {
    if (!std::exchange(isActive, false)) return;
    if (const auto touch = TouchInputHelper::Instance()) touch->UnsubscribeTouchBlocker(Object());
    if (invisibleRaycastImage) invisibleRaycastImage->SetActive(true);
    if (trail) trail->SetActive(false);
}

void SickleIcon::ReturnToRest() {
    EndDrag();
    puppet->Play("float", true);
    MoveTo(Object(), RestPosition(), 0.5f).Ease(EaseKind::Linear);
    if (std::exchange(lackEnergy, false)) OfferEnergy();
}

void SickleIcon::OnDisabled() {
    EndDrag();
    isMouseDown = lackEnergy = false;
    passiveTutDelayCountDown = secondsUntilHint;
    if (tutObject) tutObject->Remove();
}
