/*
 * Opens and closes the panel by scaling it. Ask and Dismiss share one `motion` and stop it before
 * they start their own, so the latest call decides whether the question stays.
 */
#include "game/shell/popups/Question.h"

#include "runtime/scene/Tweens.h"
#include "runtime/ui/CanvasGroup.h"

REGISTER(Question)

namespace {
constexpr float questionSeconds = 0.3f;
}

void Question::Ask() {
    // If a dismissal went on shrinking, its end would hide the question that was just asked.
    motion.Stop();
    Object().SetActive(true);
    panel->Get<CanvasGroup>()->SetInteractable(true);
    panel->SetLocalScale(0);
    motion = ScaleTo(*panel, 1, questionSeconds).Ease(EaseKind::OutBack);
}

void Question::Dismiss() {
    motion.Stop();
    panel->Get<CanvasGroup>()->SetInteractable(false);
    motion = ScaleTo(*panel, 0, questionSeconds).Ease(EaseKind::InBack).OnEnd([this] { Object().SetActive(false); });
}
