/*
 * Holds back the popup queue from its creation until the map is loaded and its clouds have flown
 * apart.
 */
#include "game/island/CloudOpenScene.h"

#include "game/core/MessageManager.h"
#include "game/shell/popups/QueueShowManager.h"
#include "runtime/scene/Tweens.h"

REGISTER(CloudOpenScene)

void CloudOpenScene::OnCreated() {
    Register(this);
    MessageManager::AddSubscriber(QenMessageType::OnDoneLoadMap, this);
    // The condition holds a handle instead of `this`, so it can also be asked after the curtain is
    // gone.
    QueueShowManager::Instance()->Show("cloud_open_scene", {},
                                       [curtain = Handle<SceneObject>(&Object())] { return !curtain || !curtain->IsActive(); });
}

void CloudOpenScene::HandleMessage(const Message&) {
    constexpr float seconds = 0.667f, away = 1500;  // beyond the edge of any screen
    MessageManager::RemoveSubscriber(QenMessageType::OnDoneLoadMap, this);
    for (SceneObject* puff : Object().Children()) {
        const Vector2 place = puff->GetRect().position;
        // Each cloud moves 1500 further out in its own direction: (300, 400) has length 500, so it
        // ends at (1200, 1600).
        MoveAnchoredTo(*puff, place + place * (away / place.Length()), seconds).Ease(EaseKind::InCubic);
    }
    DelayInvoke([this] { Object().SetActive(false); }, seconds);
}
