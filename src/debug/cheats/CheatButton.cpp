#include "debug/cheats/CheatButton.h"

#include "backend/VyrCore.h"
#include "game/core/Constants.h"
#include "game/core/MessageManager.h"
#include "game/events/boards/LiveopsDiceNoelController.h"
#include "game/events/garden/GardenRun.h"
#include "game/hud/UIPlay.h"
#include "game/save/DataController.h"
#include "game/save/GameUtils.h"
#include "game/save/island/DataWrapperBuilding.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/save/player/DataWrapperItem.h"
#include "game/shell/scenes/SceneController.h"
#include "game/shell/touch/TouchInputHelper.h"
#include "runtime/app/Application.h"
#include "runtime/base/Device.h"
#include "runtime/base/Log.h"
#include "runtime/base/Text.h"
#include "runtime/drawing/Camera.h"
#include "runtime/drawing/CullingMask.h"
#include "runtime/ui/Button.h"

REGISTER(CheatButton)

namespace {
struct CheatBar {
    bool showCheat = true;
};
PerRun<CheatBar> cheatBar;

void AddGardenPoints(int points) {
    const auto run = GardenRun::Active();
    if (!GardenRun::IsGoingOn(run)) throw WrongValueError("no garden event is running");
    run->currentPoint += points;
}
}

// --- Visibility ---

void CheatButton::OnCreated() {
    if (autoSlider) autoSlider->onChanged.Add(this, &CheatButton::OnChangeAutoSpeed);
}

// Hiding the object has ended the routine.
void CheatButton::OnEnabled() {
    if (isWaitingForLogin) StartRoutine(ShowToTesters());
}

void CheatButton::OnFirstFrame() {
    if (Device::Id() != Application::Setting("developerDevice"))
        for (const Handle<SceneObject>& control : notAllowOutsideEditor) control->SetActive(false);
    ShowClock();
    ShowAutoSpeed();
    StartRoutine(ShowToTesters());
}

Routine CheatButton::ShowToTesters() {
    isWaitingForLogin = true;
    for (const Handle<Graphic>& graphic : Object().GetAllInChildren<Graphic>()) graphic->SetEnabled(false);
    co_await Until([] { return VyrCore::Existing() && VyrCore::Existing()->IsLoggedIn(); });
    co_await NextFrame();
    isWaitingForLogin = false;
    if (!*GameUtils::isTester) co_return Object().SetActive(false);
    for (const Handle<Graphic>& graphic : Object().GetAllInChildren<Graphic>(true)) graphic->SetEnabled(true);
    if (Object().GetInParents<UIPlay>()) Object().SetActive(cheatBar->showCheat);
}

void CheatButton::OnClickShowHideCheat() {
    cheatBar->showCheat = !cheatBar->showCheat;
    for (const Handle<CheatButton>& cheat : UIPlay::Instance()->Object().GetAllInChildren<CheatButton>(true))
        if (cheat->Get<Button>()) cheat->Object().SetActive(cheatBar->showCheat);
}

// --- Helpers ---

int CheatButton::NumberIn(const InputField& field) {
    constexpr int largest = 999'999'999;  // so that the difference of two numbers is still an int
    const auto number = ParseInt(Trim(field.GetText()));
    if (!number || *number < -largest || *number > largest) throw WrongValueError("'" + field.GetText() + "' is not a whole number");
    return int(*number);
}

void CheatButton::AnnounceChange() { MessageManager::SendMessage({QenMessageType::OnDataChange, true}); }

void CheatButton::AnnounceAndSave() {
    AnnounceChange();
    DataController::SaveData(true);
}

// --- What the player has ---

void CheatButton::OnClickSetExp() {
    DataController::Data().exp = NumberIn(*inputFieldExp);
    AnnounceAndSave();
}

void CheatButton::OnClickSetGem() {
    DataWrapperItem::SetItem(Constants::ID::GEM_ID, NumberIn(*inputFieldGem));
    AnnounceAndSave();
}

void CheatButton::OnClickSetCoin() {
    DataWrapperItem::SetCoin(NumberIn(*inputFieldCoin));
    AnnounceAndSave();
}

void CheatButton::OnClickSetInventory() {
    DataWrapperInfo::MaxInventory() = NumberIn(*inputFieldSetInventory);
    AnnounceAndSave();
}

void CheatButton::OnClickResetInventory() {
    DataWrapperBuilding::CalculateMaxInventory();
    AnnounceAndSave();
}

void CheatButton::OnClickClearInventory() { DataWrapperItem::ClearInventory(); }

void CheatButton::OnClickSetItem() {
    const std::string id(Trim(inputFieldItemId->GetText()));
    const int wanted = NumberIn(*inputFieldItemCount);
    auto& board = LiveopsDiceNoelController::Instance();
    const int held = DataWrapperItem::GetItem(id);
    if (id == board.pointId && !board.IsActive()) throw WrongValueError("no running event counts " + id);
    if (id == board.pointId) board.AddPoint(wanted);
    else if (id == Constants::ID::GARDEN_POINT_ID) AddGardenPoints(wanted);
    else if (wanted < held) DataWrapperItem::RemoveItem(id, held - wanted);
    else DataWrapperItem::AddItem(id, wanted - held);
    AnnounceAndSave();
}

void CheatButton::OnClickAddGardenPoint() {
    constexpr int plenty = 1000;
    AddGardenPoints(plenty);
    MessageManager::SendMessage({QenMessageType::OnReceiveItem, Constants::ID::GARDEN_POINT_ID, plenty});
    AnnounceAndSave();
}

void CheatButton::OnClickSetFullEnergy() {
    DataWrapperItem::SetEnergy(DataWrapperInfo::MaxEnergy());
    AnnounceAndSave();
}

// --- Debugging ---

void CheatButton::OnClickCulling(std::string layer) {
    if (std::erase(currentMasks, layer) == 0) currentMasks.push_back(std::move(layer));
    SceneObject& camera = Camera::Main()->Object();
    if (!camera.Get<CullingMask>()) camera.Add<CullingMask>();
    camera.Get<CullingMask>()->SetLayers(currentMasks);
}

void CheatButton::OnClickShowTouchBlock() {
    for (const auto& [blocker, note] : TouchInputHelper::Instance()->TouchBlockers())
        if (blocker) LogInfo(blocker->name + "\n" + note);
}

void CheatButton::OnClickGoMapReset() { SceneController::Instance().LoadSceneInstantly("Cheat"); }
