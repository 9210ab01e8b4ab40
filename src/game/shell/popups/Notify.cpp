/*
 * Pops a message in and hides it again after a delay. Show starts a timer named Hide and Hide
 * cancels it, so a pending timer marks a message that is still staying.
 */
#include "game/shell/popups/Notify.h"

#include "game/shell/sounds/AudioManager.h"
#include "runtime/scene/Tweens.h"

REGISTER(Notify)

namespace {
constexpr float popSeconds = 0.25f;
}

void Notify::Show(const std::string& text, float seconds) {
    const bool isStaying = IsActive() && IsPending("Hide");
    // Repeating the text of a staying message only restarts its timer, without sound or animation.
    // A message that is already shrinking has no timer and pops in anew.
    if (!isStaying || conten->GetText() != text) {
        Object().SetParent(nullptr);
        AudioManager::PlaySfx(appearClip);
        conten->SetText(text);
        Object().SetActive(true);
        // A shrinking tween left running would deactivate the object under the new message when it
        // ends.
        Tween::StopAll(&*popup);
        popup->SetLocalScale(0);
        ScaleTo(*popup, 1, popSeconds).Ease(EaseKind::OutBack);
    }
    InvokeUnique("Hide", seconds, [this] { Hide(); });
}

void Notify::Hide() {
    CancelInvoke("Hide");
    Tween::StopAll(&*popup);
    ScaleTo(*popup, 0, popSeconds).Ease(EaseKind::InBack).OnEnd([this] { Object().SetActive(false); });
}
