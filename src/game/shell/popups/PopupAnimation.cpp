/*
 * Fades a canvas group and scales a popup at the same time, after stopping the tweens that still
 * run on them. Appearing starts from 0, while disappearing sets no start value and so continues
 * from the current state.
 */
#include "game/shell/popups/PopupAnimation.h"

#include "runtime/scene/Tweens.h"

namespace {
constexpr float FADE_DURATION = 0.2f;
constexpr float growSeconds = 0.3f;
constexpr float shrunk = 0.8f;
}

void PlayPopupAppearAnimation(Handle<SceneObject> popup, Handle<CanvasGroup> canvasGroup) {
    if (canvasGroup) {
        Tween::StopAll(&*canvasGroup);
        canvasGroup->SetAlpha(0);
        canvasGroup->FadeTo(1, FADE_DURATION);
    }
    if (popup) {
        Tween::StopAll(&*popup);
        popup->SetLocalScale(0);
        ScaleTo(*popup, 1, growSeconds).Ease(EaseKind::Appear);
    }
}

void PlayPopupDisappearAnimation(Handle<SceneObject> popup, Handle<CanvasGroup> canvasGroup, std::function<void()> onTweenComplete) {
    Tween last;
    if (canvasGroup) {
        Tween::StopAll(&*canvasGroup);
        last = canvasGroup->FadeTo(0, FADE_DURATION);
    }
    if (popup) {
        Tween::StopAll(&*popup);
        last = ScaleTo(*popup, shrunk, FADE_DURATION);
    }
    // Fade and scaling take the same 0.2 seconds when closing, so a callback on either one comes
    // when both are finished.
    last.OnEnd(std::move(onTweenComplete));
}
