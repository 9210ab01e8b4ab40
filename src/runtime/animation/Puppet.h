// A figure made of parts that plays one animation after the other and can be dressed in several skins at once:
// gifts, chests, dialog portraits, the opening clouds.
#pragma once

#include "runtime/animation/Motion.h"
#include "runtime/base/Event.h"
#include "runtime/scene/Component.h"

class Puppet : public Component {
public:
    void Play(const std::string& animation, bool loop = false, float timeScale = 1);
    // Nothing when that is what was last asked to play, also if it has ended or a queued one has taken over.
    void PlayUnlessPlaying(const std::string& animation, bool loop = false);
    // After the current one has ended (a looping one: at the end of its round), and so many seconds more.
    void Queue(const std::string& animation, bool loop = false, float delay = 0);
    const std::string& Current() const { return current.animation; }
    float LengthOf(std::string_view animation) const { return motion ? motion->Get(animation).length : 0; }

    float TimeScale() const { return timeScale; }
    void SetTimeScale(float scale) { timeScale = scale; }
    // Off: time goes on, but the parts keep their pose.
    void SetMovesParts(bool on) { movesParts = on; }
    // Later skins win where both dress the same part. An unknown name throws and changes nothing.
    void SetSkins(const std::vector<std::string>& names);
    // For scenes: once, however often they ask.
    void PlayOnce(std::string animation) { PlayUnlessPlaying(animation); }

    Event<const std::string&> onEnded;  // an animation that does not loop is over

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
