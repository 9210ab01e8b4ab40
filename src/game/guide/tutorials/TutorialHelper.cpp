#include "game/guide/tutorials/TutorialHelper.h"

#include "game/characters/CharacterController.h"
#include "game/core/Constants.h"
#include "game/core/MessageManager.h"
#include "game/farm/animals/Animal.h"
#include "game/farm/plots/Farm.h"
#include "game/guide/tutorials/TutorialFollowers.h"
#include "game/hud/UIPlay.h"
#include "game/island/CameraController.h"
#include "game/island/MapDataHolders.h"
#include "game/island/MapManager.h"
#include "game/objects/buildings/BuildingObject.h"
#include "game/objects/moving/MoveObjectUI.h"
#include "game/quests/main/QuestPanel.h"
#include "game/save/DataController.h"
#include "game/save/GameUtils.h"
#include "game/save/player/DataWrapperTutorialDialog.h"
#include "game/shell/EventTutorialActions.h"
#include "game/shell/popups/Notify.h"
#include "game/shell/popups/UIHolder.h"
#include "game/shell/touch/TouchInputHelper.h"
#include "game/story/DialogController.h"
#include "game/story/TutorialController.h"
#include "game/travel/MapUIPopup.h"
#include "game/travel/Travel.h"
#include "runtime/scene/Tweens.h"

REGISTER(TutorialHelper)

namespace {
void UnblockIsland(const SceneObject& blocker) {
    if (TouchInputHelper::HasInstance()) TouchInputHelper::Instance()->UnsubscribeTouchBlocker(blocker);
}

void Remind(std::string_view key) { Notify::Instance()->Show(GameUtils::GetTranslateText(key), 1); }
}

void TutorialHelper::OnEnabled() {
    *QuestElement::lockDetailPopup = false;
    onTutorialElementAppear();
    for (const TutorialHand& hand : tutorialHands) StartRoutine(ShowGesture(hand));
}

void TutorialHelper::OnDisabled() {
    *QuestElement::lockDetailPopup = false;
    for (const TutorialHand& hand : tutorialHands)
        if (hand.handGO) Tween::StopAll(&hand.handGO->Object());
    UnblockIsland(Object());
    onTutorialElementDisappear();
}

Routine TutorialHelper::ShowGesture(TutorialHand hand) {
    SceneObject& figure = hand.handGO->Object();
    figure.SetActive(false);
    co_await NextFrame();
    figure.SetActive(true);
    while (true) {
        figure.SetPosition(hand.positionHolders.at(0)->Position());
        hand.handGO->Play("press");
        co_await Seconds(0.833);
        hand.handGO->Queue("idle", true);
        MoveTo(figure, hand.positionHolders.at(1)->Position(), 1).Ease(EaseKind::Linear);
        co_await Seconds(1.5);
        hand.handGO->Play("throw");
        co_await Seconds(0.333);
    }
}

// --- Camera and screen ---

void TutorialHelper::BlockIsland() { TouchInputHelper::Instance()->SubscribeTouchBlocker(Object()); }

void TutorialHelper::FocusCamera(std::string id) {
    Handle<Component> target;
    if (id.starts_with("a_")) target = MapManager::Instance()->Registry().GetById<Animal>(id);
    else if (id == Constants::ID::FARM_ID) target = Farm::GetEmptyFarm();
    else if (id.starts_with("b_")) target = MapManager::Instance()->GetBuildingById(id);
    else LogError("TutorialHelper is trying to focus on " + id + ", which is not quite right.");
    if (target) FocusCameraOnObject(&target->Object());
}

void TutorialHelper::FocusCameraOnPlace(Handle<Vector3Holder> place) {
    CameraController::Instance()->MoveTo(place->Vector(), cameraMoveDuration);
    BlockIsland();
}

void TutorialHelper::FocusCameraOnObject(Handle<SceneObject> target) {
    if (!target) return;
    CameraController::Instance()->MoveTo(target, cameraFocusOffset, cameraMoveDuration);
    BlockIsland();
}

void TutorialHelper::ReleaseCamera(float time) {
    Routines::DelayInvoke(IfAlive(this, [this] { UnblockIsland(Object()); }), time);
}

void TutorialHelper::ZoomCamera(float zoom) { CameraController::Instance()->Zoom(zoom, cameraMoveDuration); }

void TutorialHelper::SetCameraPos(Handle<Vector3Holder> place) {
    Routines::DelayInvoke([camera = CameraController::Instance(), goal = place->Vector()] {
        if (camera) camera->Object().SetPosition({goal.x, goal.y, camera->Object().Position().z});
    });
}

void TutorialHelper::MoveCharacter(Handle<SceneObject> target) {
    if (!target) return;
    CameraController::Instance()->MoveTo(target, cameraFocusOffset, cameraMoveDuration);
    Routines::DelayInvoke(
        [peter = CharacterController::Instance()->GetCharacter(CharacterName::Peter), target] {
            if (peter && target) peter->Teleport(target->Position());
        },
        cameraMoveDuration);
}

void TutorialHelper::SetUIActive(bool active) {
    const SceneObject& runner = TutorialController::Instance()->Object();
    if (active) UIHolder::Instance()->UnsubscribeUIInactiveFactor(runner);
    else UIHolder::Instance()->SubscribeUIInactiveFactor(runner);
}

void TutorialHelper::SetDialogActive(bool active) { DialogController::Instance()->Popup().SetActive(active); }

void TutorialHelper::ClearScreen() {
    MoveObjectUI::CancelMove();
    UIHolder::Instance()->CloseAllPopups();
}

void TutorialHelper::ClickOutside() { Remind("Finish tutorial first"); }
void TutorialHelper::ClickOutsideWithHand() { Remind("notis_tut_swipe"); }

void TutorialHelper::ScrollButtonGroup(Handle<ScrollViewHelper> group) {
    if (!group) return;
    group->StopAllRoutines();
    group->Get<ScrollView>()->SetNormalizedPosition({1, 1});
}

// --- Islands, quests, events ---

void TutorialHelper::OpenMap(int mapId) { MapUIPopup::Instance()->PointToIsland(mapId); }
void TutorialHelper::GoToMap(int mapId) { Travel::GoToMap(mapId); }
void TutorialHelper::OnClickGoToMap(int mapId) {
    Routines::DelayInvoke([mapId] { Travel::GoToMap(mapId); }, 0.1);
}

void TutorialHelper::ShowFirstQuestInfo() {
    const Handle<QuestPanel> panel = QuestPanel::Instance();
    const Handle<QuestElement> row = panel->FirstElement();
    if (!row) return;
    Routines::DelayInvoke([panel] {
        if (!panel) return;
        panel->Scroll().StopAllRoutines();
        panel->Scroll().Get<ScrollView>()->SetNormalizedPosition({0, 1});
    });
    row->PlayAnimation("Appear");
    row->LockPopupDetail(true);
    StartRoutine(UnlockDetailAfterTutorial());
}

Routine TutorialHelper::UnlockDetailAfterTutorial() {
    co_await NextFrame();  // the first step appears before RunningTutorial is set
    const std::string tutorial = RunningTutorial::Name();
    while (RunningTutorial::Name() == tutorial) co_await Seconds(0.1);
    *QuestElement::lockDetailPopup = false;
}

// The find arrow is not shown during tutorials. The delay lets a tutorial end first that ends with this tap.
void TutorialHelper::OnClickFirstQuest() {
    Routines::DelayInvoke(
        [row = QuestPanel::Instance()->FirstElement()] {
            if (!row) return;
            row->PlayAnimation("Disappear");
            row->OnClickFind();
        },
        0.1);
}

void TutorialHelper::PerformEventAction(std::string action) {
    const Handle<FollowObjectTut> follower = Object().GetInChildren<FollowObjectTut>(true);
    for (const auto& event : Scenes::FindAll<EventTutorialActions>())
        event->PerformTutorialAction(action, [follower](SceneObject& target) {
            if (follower) follower->SetTarget(&target);
        });
}

void TutorialHelper::OnClickSkipTut() {
    const std::string tutorial = RunningTutorial::Name();
    if (tutorial.empty()) return;
    DataWrapperTutorialDialog::CompleteTutorial(tutorial);
    if (const auto hud = UIPlay::Instance()) hud->ShowBottomUI();
    SetUIActive(true);
    UIHolder::Instance()->UnsubscribeUIInactiveFactor(DialogController::Instance()->Object());
    MessageManager::SendMessage({QenMessageType::OnCompleteTutorial, tutorial});
    DataController::SaveData(true);
}
