/*
 * Puts the island to rest while this component is enabled and wakes it on disabling. The open
 * handle, cameras, touch blocker and music are handed back in OnDisabled; the popup queue is freed
 * by the condition given in HoldQueue.
 */
#include "game/shell/scenes/SideStage.h"

#include "game/shell/popups/Popup.h"
#include "game/shell/popups/QueueShowManager.h"
#include "game/shell/sounds/AudioManager.h"
#include "game/shell/touch/TouchInputHelper.h"

REGISTER(SideStage)

bool SideStage::Covers(const SceneObject& object) {
    // Anything below a Popup counts as uncovered, whichever scene it is in.
    return IsOpen() && object.GetScene() != (*open)->Object().GetScene() && !object.GetInParents<Popup>();
}

void SideStage::OnEnabled() {
    HudHider::OnEnabled();
    *open = this;
    TurnCamerasOff();
    if (const auto touch = TouchInputHelper::Instance()) touch->SubscribeTouchBlocker(Object(), "side stage");
    HoldQueue();
    islandMusic = AudioManager::CurrentMusic();
    AudioManager::PlayMusic(music);
}

void SideStage::OnDisabled() {
    *open = {};
    // PlayMusic ignores an empty clip, so a stage without music changed nothing and has nothing to
    // restore.
    if (music) AudioManager::PlayMusic(islandMusic);
    if (TouchInputHelper::HasInstance()) TouchInputHelper::Instance()->UnsubscribeTouchBlocker(Object());
    TurnCamerasOn();
    HudHider::OnDisabled();
}

void SideStage::HoldQueue() {
    if (const auto queue = QueueShowManager::Instance())
        queue->Hold(queueTask, [self = Handle(this)] { return !self || !self->IsActive(); });
}

void SideStage::TurnCamerasOff() {
    const std::vector<Handle<Camera>> all = Camera::All();
    for (const Handle<Camera>& camera : all) {
        // The stage's own cameras stay on; only those switched off here are remembered for
        // TurnCamerasOn.
        if (!camera || camera->Object().GetScene() == Object().GetScene()) continue;
        camera->SetEnabled(false);
        resting.push_back(camera);
    }
}

void SideStage::TurnCamerasOn() {
    // Cameras that went away with their scene in the meantime are skipped.
    for (const Handle<Camera>& camera : std::exchange(resting, {}))
        if (camera) camera->SetEnabled(true);
}
