#include "runtime/animation/Animator.h"

#include "runtime/base/Clock.h"

REGISTER(Animator)

void Animator::Play(std::string state) {
    if (state != current) Restart(std::move(state));
}

void Animator::Restart(std::string state) {
    if (!motion) return;
    const MotionClip& clip = motion->Get(state);
    current = std::move(state);
    time = 0;
    poser.Pose(Object(), clip, 0);
}

float Animator::CurrentLength() const { return motion && !current.empty() ? motion->Get(current).length : 0; }

float Animator::GetNumber(const std::string& name) const {
    const auto found = numbers.find(name);
    return found == numbers.end() ? 0 : found->second;
}

void Animator::SetSkin(std::string skin) {
    if (motion) poser.ApplySkin(Object(), *motion, skin);
}

void Animator::OnEnabled() {
    current.clear();
    if (HasState(startState)) Restart(startState);
}

void Animator::OnFrame() {
    if (!motion || current.empty()) return;
    const MotionClip& clip = motion->Get(current);
    time += Clock::FrameSeconds() * speed;
    if (time >= clip.length) {
        if (clip.loop) time = std::fmod(time, clip.length);
        else if (current != "Idle" && HasState("Idle")) return Restart("Idle");
        else time = clip.length;
    }
    if (movesParts) poser.Pose(Object(), clip, time);
}
