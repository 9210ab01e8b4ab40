#include "runtime/base/Tween.h"

#include <numbers>

#include "runtime/base/Clock.h"
#include "runtime/base/Log.h"
#include "runtime/base/Run.h"

namespace {
constexpr float overshoot = 1.70158f;

float OutBounce(float t) {
    constexpr float strength = 7.5625f, width = 2.75f;
    const auto hop = [&](float middle, float floor) { return strength * (t - middle / width) * (t - middle / width) + floor; };
    if (t < 1 / width) return hop(0, 0);
    if (t < 2 / width) return hop(1.5f, 0.75f);
    if (t < 2.5f / width) return hop(2.25f, 0.9375f);
    return hop(2.625f, 0.984375f);
}
float InBounce(float t) { return 1 - OutBounce(1 - t); }
float InBack(float t) { return t * t * ((overshoot + 1) * t - overshoot); }

// Turns an ease-in into an ease-in-out.
template<class In> float InOut(In in, float t) { return t < 0.5f ? in(2 * t) / 2 : 1 - in(2 - 2 * t) / 2; }

const Curve appear{{{0, 0.8f}, {2.0f / 3, 1.05f}, {1, 1}}};
}

float Eased(EaseKind kind, float t) {
    constexpr float half = std::numbers::pi_v<float> / 2;
    const auto quad = [](float x) { return x * x; };
    const auto cubic = [](float x) { return x * x * x; };
    switch (kind) {
        case EaseKind::Linear: return t;
        case EaseKind::InSine: return 1 - std::cos(t * half);
        case EaseKind::OutSine: return std::sin(t * half);
        case EaseKind::InOutSine: return (1 - std::cos(t * 2 * half)) / 2;
        case EaseKind::InQuad: return quad(t);
        case EaseKind::OutQuad: return 1 - quad(1 - t);
        case EaseKind::InOutQuad: return InOut(quad, t);
        case EaseKind::InCubic: return cubic(t);
        case EaseKind::OutCubic: return 1 - cubic(1 - t);
        case EaseKind::InOutCubic: return InOut(cubic, t);
        case EaseKind::InBack: return InBack(t);
        case EaseKind::OutBack: return 1 - InBack(1 - t);
        case EaseKind::InOutBack: return InOut(InBack, t);
        case EaseKind::InBounce: return InBounce(t);
        case EaseKind::OutBounce: return OutBounce(t);
        case EaseKind::InOutBounce: return InOut(InBounce, t);
        case EaseKind::Appear: return appear.At(t);
    }
    return t;
}

float Curve::At(float time) const {
    if (keys.empty()) return time;
    if (time <= keys.front().time) return keys.front().value;
    for (std::size_t i = 1; i < keys.size(); ++i) {
        if (time > keys[i].time) continue;
        const Key &from = keys[i - 1], &to = keys[i];
        const float t = (time - from.time) / (to.time - from.time);
        return Lerp(from.value, to.value, t * t * (3 - 2 * t));
    }
    return keys.back().value;
}

struct TweenState {
    const Referable* target = nullptr;
    Lifetime lifetime;
    float seconds = 0;
    float delay = 0;
    float passed = 0;
    EaseKind ease = EaseKind::OutQuad;
    int rounds = 1;
    bool real = false;
    bool begun = false;
    bool ended = false;
    std::uint64_t startFrame = 0;
    std::function<void(float)> step;
    std::function<void()> begin, onStart, onEnd;

    void Advance(float time);
    void Guarded(const std::function<void()>& action) const {
        if (action) TryOrLog("Tween", action);
    }
};

namespace {
PerRun<std::vector<std::shared_ptr<TweenState>>> tweens;
}

void TweenState::Advance(float time) {
    if (target && !lifetime) {
        ended = true;
        return;
    }
    if (delay > 0) {
        delay -= time;
        if (delay > 0) return;
        time = -delay;
        delay = 0;
    }
    if (!begun) {
        begun = true;
        Guarded(begin);
        Guarded(onStart);
    }
    passed += time;
    const float played = seconds > 0 ? passed / seconds : float(rounds);
    const bool over = played >= float(rounds);
    const int round = over ? rounds - 1 : int(played);
    float t = over ? 1 : played - float(round);
    if (round % 2 == 1) t = 1 - t;
    if (ended) return;
    Guarded([&] { step(Eased(ease, t)); });
    if (!over || ended) return;
    ended = true;
    Guarded(onEnd);
}

Tween Tween::Start(const Referable* target, float seconds, std::function<void(float)> step, std::function<void()> begin) {
    auto state = std::make_shared<TweenState>();
    state->target = target;
    state->lifetime = Lifetime(target);
    state->seconds = seconds;
    state->step = std::move(step);
    state->begin = std::move(begin);
    state->startFrame = Clock::FrameNumber();
    tweens->push_back(state);
    return Tween(state);
}

Tween Tween::Value(const Referable* target, float from, float to, float seconds, std::function<void(float)> step) {
    return Start(target, seconds, [from, to, step = std::move(step)](float t) { step(Lerp(from, to, t)); });
}

Tween Tween::Delayed(const Referable* target, float seconds, std::function<void()> action) {
    return Start(target, seconds, [](float) {}).OnEnd(std::move(action));
}

Tween& Tween::Ease(EaseKind kind) {
    if (auto s = state.lock()) s->ease = kind;
    return *this;
}
Tween& Tween::Delay(float seconds) {
    if (auto s = state.lock()) s->delay = seconds;
    return *this;
}
Tween& Tween::RealTime() {
    if (auto s = state.lock()) s->real = true;
    return *this;
}
Tween& Tween::BackAndForth(int times) {
    if (auto s = state.lock()) s->rounds = times;
    return *this;
}
Tween& Tween::OnStart(std::function<void()> action) {
    if (auto s = state.lock()) s->onStart = std::move(action);
    return *this;
}
Tween& Tween::OnEnd(std::function<void()> action) {
    if (auto s = state.lock()) s->onEnd = std::move(action);
    return *this;
}

bool Tween::IsRunning() const {
    const auto s = state.lock();
    return s && !s->ended;
}
void Tween::Stop() {
    if (auto s = state.lock()) s->ended = true;
}
void Tween::StopAll(const Referable* target) {
    for (const auto& tween : *tweens)
        if (tween->target == target && tween->lifetime) tween->ended = true;
}

bool Tween::IsAnyRunning(const Referable* target) {
    return std::any_of(tweens->begin(), tweens->end(),
                       [&](const auto& tween) { return tween->target == target && tween->lifetime && !tween->ended; });
}

void Tween::StepAll() {
    const std::size_t count = tweens->size();
    for (std::size_t i = 0; i < count; ++i) {
        const std::shared_ptr<TweenState> tween = (*tweens)[i];
        if (tween->ended || tween->startFrame == Clock::FrameNumber()) continue;
        tween->Advance(tween->real ? Clock::RealFrameSeconds() : Clock::FrameSeconds());
    }
    std::erase_if(*tweens, [](const auto& tween) { return tween->ended; });
}
