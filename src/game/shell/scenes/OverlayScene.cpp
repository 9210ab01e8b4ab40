/*
 * Takes over screen, touch and music when enabled and returns them when disabled. The two
 * callbacks mirror each other, except for the popup queue, whose hold ends through its own
 * condition.
 */
#include "game/shell/scenes/OverlayScene.h"

#include "game/shell/popups/Popup.h"
#include "game/shell/popups/QueueShowManager.h"
#include "game/shell/sounds/AudioManager.h"
#include "game/shell/touch/TouchInputHelper.h"

REGISTER(OverlayScene)

bool OverlayScene::Covers(const SceneObject& object) {
    // Without an open overlay the first test ends the check before the empty handle is
    // dereferenced.
    return IsOpen() && object.GetScene() != (*open)->Object().GetScene() && !object.GetInParents<Popup>();
}

void OverlayScene::OnEnabled() {
    HudHider::OnEnabled();
    *open = this;
    TurnCamerasOff();
    if (const auto touch = TouchInputHelper::Instance()) touch->SubscribeTouchBlocker(Object(), "overlay scene");
    HoldQueue();
    // Must be read before PlayMusic replaces the clip.
    islandMusic = AudioManager::CurrentMusic();
    AudioManager::PlayMusic(music);
}

void OverlayScene::OnDisabled() {
    *open = {};
    if (music) AudioManager::PlayMusic(islandMusic);
    if (TouchInputHelper::HasInstance()) TouchInputHelper::Instance()->UnsubscribeTouchBlocker(Object());
    TurnCamerasOn();
    HudHider::OnDisabled();
}

void OverlayScene::HoldQueue() {
    // The condition holds a handle rather than `this`, because the queue may ask after this
    // component is gone.
    if (const auto queue = QueueShowManager::Instance())
        queue->Hold(queueTask, [self = Handle(this)] { return !self || !self->IsActive(); });
}

void OverlayScene::TurnCamerasOff() {
    const std::vector<Handle<Camera>> all = Camera::All();
    for (const Handle<Camera>& camera : all) {
        if (!camera || camera->Object().GetScene() == Object().GetScene()) continue;
        camera->SetEnabled(false);
        disabledCameras.push_back(camera);
    }
}

void OverlayScene::TurnCamerasOn() {
    // The exchange empties the list, so the next showing starts afresh.
    for (const Handle<Camera>& camera : std::exchange(disabledCameras, {}))
        if (camera) camera->SetEnabled(true);
}
