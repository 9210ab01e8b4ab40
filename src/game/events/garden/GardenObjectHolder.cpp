#include "game/events/garden/GardenObjectHolder.h"

#include "backend/VyrAnalytics.h"
#include "game/catalog/events/GardenLook.h"
#include "game/core/MessageManager.h"
#include "game/events/garden/GardenChangeUI.h"
#include "game/events/garden/GardenHolder.h"
#include "game/island/CameraController.h"
#include "game/island/MapManager.h"
#include "game/objects/moving/BuildingManager.h"
#include "game/objects/moving/MoveObjectUI.h"
#include "game/save/events/DataWrapperGarden.h"
#include "game/save/player/DataWrapperTutorialDialog.h"
#include "game/save/player/Hint.h"
#include "game/shell/effects/PlayParticleEffect.h"
#include "game/shell/touch/TouchInputHelper.h"
#include "runtime/base/Clock.h"

REGISTER(GardenObjectHolder)

namespace {
constexpr float flight = 1, closeEnough = 6.5f;
}

// --- Display ---

void GardenObjectHolder::SetUp(const GardenLook& look) {
    id = look.id;
    Object().name = id;
    canMove = false;
    for (const GardenPiece& place : look.pieces) {
        pieces.push_back(Instantiate(piece, &*avatarHolder)->Get<GardenObject>());
        pieces.back()->SetUp(place);
    }
    ShowCurrentVersion();
}

void GardenObjectHolder::OnFirstFrame() {
    MapManager::Instance()->Registry().Subscribe<GardenObjectHolder>(*this);
    ShowHint();
}

void GardenObjectHolder::SpawnObject(int version, bool overlay, bool interactable) {
    avatarHolder->name = id + "_" + std::to_string(version);
    if (ground) ground->ChangeSprites(version);
    for (const auto& picture : pieces) picture->Show(avatarHolder->name);
    SetOverlay(overlay);
    SetInteractable(interactable);
}

void GardenObjectHolder::ShowCurrentVersion() { SpawnObject(DataWrapperGarden::GetCurrentElementVersion(id), false, true); }

Vector3 GardenObjectHolder::Middle() const {
    if (pieces.empty()) return Object().Position();
    Vector3 sum;
    for (const auto& picture : pieces) sum = sum + Vector3(picture->Bounds().Center());
    return sum * (1 / float(pieces.size()));
}

void GardenObjectHolder::LookAt(Vector3 offset) const {
    CameraController::Instance()->MoveTo(Middle() + offset, flight);
    CameraController::Instance()->Zoom(closeEnough, flight);
}

void GardenObjectHolder::SetOverlay(bool on) {
    if (std::exchange(isHighlighted, on) == on) return;
    OnFrame();
    if (on) return;
    for (const auto& picture : pieces) picture->Highlight(0);
    if (ground) ground->Glow(0);
}

void GardenObjectHolder::OnFrame() {
    if (!isHighlighted) return;
    const auto strength = float(std::abs(std::sin(2 * Clock::GameSeconds())));
    for (const auto& picture : pieces) picture->Highlight(0.3f + 0.7f * strength);
    if (ground) ground->Glow(strength);
}

void GardenObjectHolder::SetInteractable(bool on) {
    for (const auto& area : Object().GetAllInChildren<Collider>(true)) area->SetEnabled(on);
}

// --- Placing a new version ---

void GardenObjectHolder::OnStartBuilding(int version, std::function<bool()> place) {
    MoveObjectUI::CancelMove();
    SpawnObject(version, true, false);
    BuildingManager::Instance()->OnEnterBuildingState(*this);
    MoveObjectUI& bar = *MoveObjectUI::Instance();
    bar.Show();
    bar.HasCustomSound = true;
    bar.SubscribeYesCallBack([this, place = std::move(place)] {
        if (!place()) return ShowCurrentVersion();
        PlayParticleEffect(fxUpgrade, Middle());
        OnStopBuilding();
        ShowHint();
    });
    bar.SubscribeNoCallBack(IfAlive(this, [this] { ShowCurrentVersion(); }));
}

void GardenObjectHolder::OnStopBuilding() {
    BuildingManager::Instance()->StopMoving();
    OnStopMoving();
}

void GardenObjectHolder::OnStopMoving() {
    SetOverlay(false);
    SetInteractable(true);
}

// --- Choosing a version ---

bool GardenObjectHolder::HasChoice() const { return DataWrapperGarden::GetAllElementUnlockedVersions(id).size() > 1; }

void GardenObjectHolder::ShowHint() const {
    passiveTutNoti->SetActive(HasChoice() && !DataWrapperTutorialDialog::IsPassiveTutorialCompleted(Hint::moveGardenObject));
    if (!pieces.empty()) passiveTutNoti->SetPosition({pieces.front()->Bounds().Center().x, pieces.front()->Bounds().Top()});
}

// Does nothing until the player has a version of this object.
void GardenObjectHolder::OnTouchStart() {
    if (!GardenChangeUI::IsShowing() && !DataWrapperGarden::GetAllElementUnlockedVersions(id).empty()) MoveableObject::OnTouchStart();
}

void GardenObjectHolder::OnTouchDrag() {
    if (TouchInputHelper::IsMovingFinger()) CheckCancelHoldFingerAction();
}

Vector3 GardenObjectHolder::HeldPoint() const { return TouchInputHelper::WorldTouchPos(); }

void GardenObjectHolder::OnPointerClick() {
    if (passiveTutNoti->IsActiveSelf() && TouchInputHelper::IsClick()) GardenHolder::Instance()->OnClickNoti(*passiveTutNoti);
    if (GardenChangeUI::IsShowing() && !DataWrapperGarden::GetAllElementUnlockedVersions(id).empty()) OnStartMoving();
}

void GardenObjectHolder::OnStartMoving() {
    if (!TouchInputHelper::IsHoldingFinger() && !GardenChangeUI::IsShowing()) return;
    GardenChangeUI::Instance()->Show(id);
    LookAt();
    SetOverlay(true);
    if (!DataWrapperTutorialDialog::IsPassiveTutorialCompleted(Hint::moveGardenObject))
        VyrAnalytics::CounterLog({{"end_tut_change", 1}}, "garden_change");
    DataWrapperTutorialDialog::CompletePassiveTutorial(Hint::moveGardenObject);
}

void GardenObjectHolder::HandleMessage(const Message& message) {
    if (message.type == QenMessageType::OnCompletePassiveTutorial) ShowHint();
    else MoveableObject::HandleMessage(message);
}

void GardenObjectHolder::OnEnabled() {
    MoveableObject::OnEnabled();
    MessageManager::SubscribeWhileEnabled(QenMessageType::OnCompletePassiveTutorial, this);
}
