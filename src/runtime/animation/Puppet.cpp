#include "runtime/animation/Puppet.h"

#include "runtime/base/Clock.h"

REGISTER(Puppet)

void Puppet::Play(const std::string& animation, bool loop, float entryTimeScale) {
    queue.clear();
    Begin({animation, loop, 0, entryTimeScale});
    lastPlayed = animation;
}

void Puppet::PlayUnlessPlaying(const std::string& animation, bool loop) {
    if (animation != lastPlayed) Play(animation, loop);
}

void Puppet::Queue(const std::string& animation, bool loop, float delay) {
    if (motion) motion->Get(animation);
    queue.push_back({animation, loop, delay, 1});
}

void Puppet::Begin(Entry entry) {
    if (!motion) return;
    const MotionClip& clip = motion->Get(entry.animation);
    current = std::move(entry);
    time = 0;
    ended = false;
    poser.Pose(Object(), clip, 0);
}

void Puppet::SetSkins(const std::vector<std::string>& names) {
    if (!motion) return;
    for (const std::string& name : names)
        if (!motion->skins.contains(name)) throw WrongValueError("animation " + motion->key + " has no skin '" + name + "'");
    skins = names;
    for (const std::string& name : names) poser.ApplySkin(Object(), *motion, name);
}

void Puppet::OnEnabled() {
    if (!skins.empty()) SetSkins(std::vector<std::string>(skins));
    if (!startAnimation.empty()) Play(startAnimation, startLooping);
}

void Puppet::OnFrame() {
    if (!motion || current.animation.empty()) return;
    const MotionClip& clip = motion->Get(current.animation);
    const float before = time;
    time += Clock::FrameSeconds() * timeScale * current.timeScale;
    const bool isLastPose = !current.loop && time >= clip.length;  // it remains visible
    if ((!ended || current.loop) && (movesParts || isLastPose)) {
        const float shown = current.loop ? std::fmod(time, clip.length) : std::min(time, clip.length);
        poser.Pose(Object(), clip, shown);
    }
    const bool roundOver = std::floor(time / clip.length) > std::floor(before / clip.length);
    if (!current.loop && !ended && time >= clip.length) {
        ended = true;
        const std::string name = current.animation;
        onEnded(name);
    }
    if (queue.empty()) return;
    const float wait = queue.front().delay;
    const bool due = current.loop ? roundOver && time >= wait : time >= clip.length + wait;
    if (!due) return;
    Entry next = std::move(queue.front());
    queue.pop_front();
    Begin(std::move(next));
}
