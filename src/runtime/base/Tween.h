// Values on their way: positions, colours, bars. A tween may carry game logic in its end action, so that always comes,
// on a later frame than the start. It goes on while its target is hidden and ends silently when the target is gone.
//
//     MoveTo(Object(), target, 0.4f).Ease(Ease::OutBack).OnEnd([this] { Land(); });      // runtime/scene/Tweens.h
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
};
float Eased(EaseKind kind, float t);

// A curve through keys (time 0..1, value), smooth between them.
struct Curve {
    struct Key {
        float time, value;
    };
    std::vector<Key> keys;
    float At(float time) const;
    // The bounce with which popups, cards and icons appear.
    static const Curve& Appear();
};

struct TweenState;

// A tween that was started. Options may be set until the next frame; the handle may be kept or dropped.
class Tween {
public:
    Tween() = default;

    // `step` gets 0..1, eased; values beyond the ends may come from back eases. `begin` runs when the delay is over.
    static Tween Start(const Referable* target, float seconds, std::function<void(float)> step, std::function<void()> begin = {});
    // A plain number on its way.
    static Tween Value(const Referable* target, float from, float to, float seconds, std::function<void(float)> step);
    // Nothing but time: an action later, tied to the target.
    static Tween Delayed(const Referable* target, float seconds, std::function<void()> action);

    Tween& Ease(EaseKind kind);
    Tween& Ease(const Curve& curve);
    Tween& Delay(float seconds);
    Tween& RealTime();                          // ignores the time scale
    Tween& Loop(int times, bool yoyo = false);  // -1 = for ever
    Tween& OnStart(std::function<void()> action);
    Tween& OnStep(std::function<void()> action);
    Tween& OnEnd(std::function<void()> action);

    bool IsRunning() const;
    void Stop();    // without its end action
    void Finish();  // jumps to the end, with its end action

    // Stops all tweens of this target, without their end actions.
    static void StopAll(const Referable* target);
    static bool IsAnyRunning(const Referable* target);
    // Moves all tweens on by one frame.
    static void StepAll();

private:
    friend class Sequence;
    explicit Tween(std::weak_ptr<TweenState> state) : state(std::move(state)) {}
    std::weak_ptr<TweenState> state;
};

// Steps one after the other; more may be added while it runs.
class Sequence {
public:
    explicit Sequence(const Referable* target);
    Sequence& Then(std::function<Tween()> step);  // started when its turn comes
    Sequence& Wait(float seconds);
    Sequence& Call(std::function<void()> action);
    Sequence& OnEnd(std::function<void()> action);
    void Stop();
    bool IsRunning() const;

private:
    struct State;
    std::shared_ptr<State> state;
};
