// Tweens change values over time: positions, colours, bars. The end action may contain game logic. It is called on a
// later frame than the start, even if the duration is 0 or the target is hidden, but not if the tween is stopped or its
// target is destroyed.
//
//     MoveTo(Object(), target, 0.4f).Ease(EaseKind::OutBack).OnEnd([this] { Land(); });  // runtime/scene/Tweens.h
#pragma once

#include "runtime/base/Handle.h"
#include "runtime/base/Math.h"

enum class EaseKind {
    Linear,
    InSine,
    OutSine,
    InOutSine,
    InQuad,
    OutQuad,
    InOutQuad,
    InCubic,
    OutCubic,
    InOutCubic,
    InBack,
    OutBack,
    InOutBack,
    InBounce,
    OutBounce,
    InOutBounce,
    Appear,  // the bounce with which popups, cards and icons appear
};
float Eased(EaseKind kind, float t);

// A smooth curve through keys (time, value).
struct Curve {
    struct Key {
        float time, value;
    };
    std::vector<Key> keys;
    float At(float time) const;
};

struct TweenState;

// Refers to a started tween. Options can be set until the next frame. The tween goes on if this object is dropped.
class Tween {
public:
    Tween() = default;

    // `step` receives the eased progress, from 0 to 1; back eases go a little beyond. `begin` is called after the delay.
    // Without a target, the tween runs until it ends or is stopped.
    static Tween Start(const Referable* target, float seconds, std::function<void(float)> step, std::function<void()> begin = {});
    // Changes a plain number.
    static Tween Value(const Referable* target, float from, float to, float seconds, std::function<void(float)> step);
    // Only calls an action later, unless the target is gone by then.
    static Tween Delayed(const Referable* target, float seconds, std::function<void()> action);

    Tween& Ease(EaseKind kind);  // default: OutQuad
    Tween& Delay(float seconds);
    Tween& RealTime();               // ignores the time scale
    Tween& BackAndForth(int times);  // runs this many times, every second time backwards
    Tween& OnStart(std::function<void()> action);
    Tween& OnEnd(std::function<void()> action);

    bool IsRunning() const;
    void Stop();  // without its end action

    // Stops all tweens of this target, without their end actions.
    static void StopAll(const Referable* target);
    static bool IsAnyRunning(const Referable* target);
    // Advances all tweens by one frame.
    static void StepAll();

private:
    explicit Tween(std::weak_ptr<TweenState> state) : state(std::move(state)) {}
    std::weak_ptr<TweenState> state;
};
