// The claw: it swings, a tap lets it drop, and it comes back with the first thing that it has touched, in as many seconds as
// that weighs. It decides nothing; who listens to it books the catch at the touch.
#pragma once

#include "minigames/eggminer/LevelController.h"
#include "runtime/animation/Puppet.h"
#include "runtime/sound/Sound.h"

class ClawController : public Component {
public:
    bool isPlayGame = false;  // it hangs still until the player begins

    std::function<void(const std::shared_ptr<EggsMiner::Egg>&)> onTouch;
    std::function<void()> onArrived;  // with the catch

    bool IsResting() const { return state == State::Resting; }
    bool IsPulling() const { return state == State::Pulling; }
    // Along the angle that was last drawn.
    void Shoot();
    // At rest at once; what it holds is gone.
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
    float length = 0;     // of the rope that is out, in units of the field
    float pullSpeed = 0;  // units a second
    Handle<EggInfor> goldPull;

    Handle<LevelController> level;
    Handle<SceneObject> grip, rope, earth;
    Handle<Puppet> puppet;
    Handle<Puppet> winch;  // with who turns it
    Sound hook, pull, complete, hit, rabbit;
    DESCRIBE(ClawController, Component, level, grip, rope, earth, puppet, winch, hook, pull, complete, hit, rabbit)
};
