// The claw. It swings until a tap drops it, and returns with the first object that it touches, in as many seconds as the object weighs.
// It contains no rules of the game: the listener of `onTouch` books the catch.
#pragma once

#include "minigames/eggminer/LevelController.h"
#include "runtime/animation/Puppet.h"
#include "runtime/sound/Sound.h"

class ClawController : public Component {
public:
    bool isPlayGame = false;  // until the player starts the game, the claw does not swing

    std::function<void(const std::shared_ptr<EggsMiner::Egg>&)> onTouch;
    std::function<void()> onArrived;  // called when the claw is back with an object

    bool IsResting() const { return state == State::Resting; }
    bool IsPulling() const { return state == State::Pulling; }
    // Drops the claw along the angle that was drawn last.
    void Shoot();
    // Stops the claw immediately, and destroys the object that it holds.
    void ResetClaw();

    void OnFrame() override;
    void OnDisabled() override;

private:
    enum class State { Resting, Shooting, Returning, Pulling };
    void PullBack(const std::shared_ptr<EggsMiner::Egg>& egg);
    void ComeBack(State how, float seconds);
    void Arrive();
    void UpdateRope();
    void StopSounds();

    State state = State::Resting;
    EggsMiner::Shot shot{0};
    float length = 0;     // length of the rope, in units of the field
    float pullSpeed = 0;  // units per second
    Handle<EggInfor> goldPull;

    Handle<LevelController> level;
    Handle<SceneObject> grip, rope, earth;
    Handle<Puppet> puppet;
    Handle<Puppet> winch;  // and the character who turns it
    Sound hook, pull, complete, hit, rabbit;
    DESCRIBE(ClawController, Component, level, grip, rope, earth, puppet, winch, hook, pull, complete, hit, rabbit)
};
