// A figure of parts that plays animations one after the other and can wear several skins at once: gifts, chests, dialog
// portraits, the opening clouds.
#pragma once

#include "runtime/animation/Motion.h"
#include "runtime/base/Event.h"
#include "runtime/scene/Component.h"

class Puppet : public Component {
public:
    void Play(const std::string& animation, bool loop = false, float timeScale = 1);
    // Does nothing if this is the animation that Play was last called with, even if it has ended or a queued one has followed.
    void PlayUnlessPlaying(const std::string& animation, bool loop = false);
    // Plays an animation `delay` seconds after the end of the current one. If that loops, it ends with its first round after
    // `delay` seconds.
    void Queue(const std::string& animation, bool loop = false, float delay = 0);
    const std::string& Current() const { return current.animation; }
    float LengthOf(std::string_view animation) const { return motion ? motion->Get(animation).length : 0; }

    float TimeScale() const { return timeScale; }
    void SetTimeScale(float scale) { timeScale = scale; }
    // If false, time goes on, but the parts keep their pose.
    void SetMovesParts(bool on) { movesParts = on; }
    // If several skins change the same part, the last one wins. An unknown name throws and changes nothing.
    void SetSkins(const std::vector<std::string>& names);
    // PlayUnlessPlaying for scenes and templates.
    void PlayOnce(std::string animation) { PlayUnlessPlaying(animation); }

    Event<const std::string&> onEnded;  // for animations that do not loop

    void OnEnabled() override;
    void OnFrame() override;

private:
    struct Entry {
        std::string animation;
        bool loop = false;
        float delay = 0;
        float timeScale = 1;
    };
    void Begin(Entry entry);

    MotionKey motion;
    std::string startAnimation;
    bool startLooping = true;
    std::vector<std::string> skins;
    float timeScale = 1;
    bool movesParts = true;
    std::string lastPlayed;
    Entry current;
    float time = 0;
    bool ended = true;
    std::deque<Entry> queue;
    MotionPoser poser;
    DESCRIBE(Puppet, Component, motion, startAnimation, startLooping, skins, timeScale, PlayOnce)
};
