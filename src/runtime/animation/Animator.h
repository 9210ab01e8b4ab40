// Plays one named state of a figure at a time, such as "Idle" or "Chop". At its end, a state that does not loop changes
// to "Idle"; the jobs of characters wait for that.
#pragma once

#include "runtime/animation/Motion.h"
#include "runtime/scene/Component.h"

class Animator : public Component {
public:
    void Play(std::string state);     // does nothing if it is playing already
    void Restart(std::string state);  // always from the beginning
    const std::string& CurrentState() const { return current; }
    float CurrentLength() const;
    bool HasState(std::string_view state) const { return motion && motion->Find(state); }
    void SetSpeed(float newSpeed) { speed = newSpeed; }

    // Values that code stores with the figure, such as the direction it faces. They do not affect the animation.
    void SetNumber(const std::string& name, float value) { numbers[name] = value; }
    float GetNumber(const std::string& name) const;  // 0 if it was never set

    void SetSkin(std::string skin);
    // If false, time goes on, but the parts keep their pose.
    void SetMovesParts(bool on) { movesParts = on; }

    void OnEnabled() override;
    void OnFrame() override;

private:
    MotionKey motion;
    std::string startState = "Idle";
    float speed = 1;
    bool movesParts = true;
    std::string current;
    float time = 0;
    std::map<std::string, float> numbers;
    MotionPoser poser;
    DESCRIBE(Animator, Component, motion, startState, speed, Play, Restart, SetSkin)
};
