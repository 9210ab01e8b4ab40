/*
 * Places a hint on a control and keeps it until its id is completed, its object is disabled or a
 * tutorial is found running on its first frame. Completion arrives as a message that carries the
 * id. In between, each frame decides only whether the hand is visible; the hint itself stays.
 */
#include "game/shell/hints/PassiveTutorialObject.h"

#include "game/core/MessageManager.h"
#include "game/save/player/DataWrapperTutorialDialog.h"
#include "game/shell/RunningTutorial.h"
#include "game/shell/popups/Popup.h"
#include "game/shell/popups/UIHolder.h"
#include "game/shell/scenes/OverlayScene.h"
#include "game/shell/touch/TouchInputHelper.h"

REGISTER(PassiveTutorialObject)

Handle<PassiveTutorialObject> PassiveTutorialObject::Spawn(int id, SceneObject& control, const Template& original) {
    if (DataWrapperTutorialDialog::IsPassiveTutorialCompleted(id) || !control.IsActive()) return {};
    const auto hint = Instantiate(original ? original : Template::Load("kit/Hint"), &control)->Get<PassiveTutorialObject>();
    // No parent is passed because the copy was already created below the control.
    hint->Init(id, {}, {1, 1}, nullptr);
    return hint;
}

void PassiveTutorialObject::Init(int hintId, Vector3 localPosition, Vector2 localScale, SceneObject* parent) {
    id = hintId;
    Init(localPosition, localScale, parent);
    // Raised after the placement, so listeners find the hint in its final position.
    onShown->Invoke();
}

void PassiveTutorialObject::Init(Vector3 localPosition, Vector2 localScale, SceneObject* parent) {
    if (parent) Object().SetParent(parent, SceneObject::Keep::LocalPose);
    // Hints with a rectangle are placed relative to their anchors, and the z coordinate is
    // dropped; others use all three coordinates.
    if (Object().HasRect()) Object().SetAnchoredPosition({localPosition.x, localPosition.y});
    else Object().SetLocalPosition(localPosition);
    Object().SetLocalScale(localScale);
}

void PassiveTutorialObject::OnFirstFrame() {
    // Checked again here, because hints that are part of a template do not pass through `Spawn`.
    if (DataWrapperTutorialDialog::IsPassiveTutorialCompleted(id) || RunningTutorial::Any()) return Remove();
    MessageManager::AddSubscriber(QenMessageType::OnCompletePassiveTutorial, this);
}

void PassiveTutorialObject::HandleMessage(const Message& message) {
    // The message goes to all subscribed hints, so each one compares the id with its own.
    if (message.Get<int>(0) == id) Remove();
}

// The hand is drawn above all panels, so that none clips it. It must therefore be hidden while another panel covers its own.
void PassiveTutorialObject::OnFrame() {
    if (hand) hand->SetActive(!IsBehindPopup() && !IsOnBlockedIsland());
}

// True if the control is on the island and cannot be tapped now: the camera is moving, or a dialog has hidden the UI.
bool PassiveTutorialObject::IsOnBlockedIsland() const {
    const SceneObject* control = Object().Parent();
    const auto touch = TouchInputHelper::Instance();
    const auto holder = UIHolder::Instance();
    return control && !control->HasRect() && ((touch && touch->IsBlocked()) || (holder && !holder->IsUIActive()));
}

// Finds the last active child of the UI holder that is a popup and tests whether the hint belongs
// to it. With popups A and B open in this order, a hint in A is behind and a hint in B is not.
// Without an open popup, nothing covers the hint.
bool PassiveTutorialObject::IsBehindPopup() const {
    if (OverlayScene::Covers(Object())) return true;
    const auto holder = UIHolder::Instance();
    if (!holder) return false;
    const std::vector<SceneObject*>& panels = holder->Object().Children();
    const auto front =
        std::find_if(panels.rbegin(), panels.rend(), [](const SceneObject* panel) { return panel->IsActive() && panel->Get<Popup>(); });
    return front != panels.rend() && !Object().IsBelow(**front);
}
