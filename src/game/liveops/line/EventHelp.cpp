/*
 * Brings the help to the front and lets its pictures grow in one after the other.
 */
#include "game/liveops/line/EventHelp.h"

#include "runtime/scene/Tweens.h"

REGISTER(EventHelp)

void EventHelp::Play() {
    constexpr float secondsApart = 0.25f;
    Object().MoveToLast();
    Object().SetActive(true);
    for (std::size_t i = 0; i < steps.size(); ++i) {
        SceneObject& step = *steps[i];
        // Ends what an earlier Play left running, which would otherwise keep changing the scale
        // set below.
        Tween::StopAll(&step);
        step.SetLocalScale(0);
        // The pictures start at 0, 0.25 and 0.5 seconds and so on, each slightly before the
        // previous one has finished its 0.3.
        ScaleTo(step, 1, 0.3f).Ease(EaseKind::Appear).Delay(secondsApart * float(i));
    }
}

void EventHelp::Dismiss() { Object().SetActive(false); }
