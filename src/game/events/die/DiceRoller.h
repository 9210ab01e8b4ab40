// A die that shows the number it is told to. A throw is worked out in advance, within one frame: the body is thrown
// anyhow, and the cube that one sees is turned in it so that it ends with the wanted face on top. Then the fall is shown.
#pragma once

#include "game/events/die/Space.h"
#include "runtime/scene/SceneEvent.h"

class Attitude;
class RigidBody;
class SolidBox;

class DiceRoller : public Component {
public:
    // `whenDone` is called once, when the die has come to rest: some three seconds later. It does not come when the die's
    // scene ends or the throw is broken off before; hidden meanwhile, the die lies there when it is shown again.
    void Roll(int desiredFace, std::function<void()> whenDone);
    // Back to where it waits for the next throw. Breaks off one that is under way.
    void ReturnToOrigin();

    // How it lies at rest with face 2 on top, in degrees.
    Vector3 OriginRotation() const { return originRotation; }
    void SetOriginRotation(Vector3 angles) { originRotation = angles; }
    // The turn that brings a face to the top.
    static Quaternion SetDiceFace(int face);

    // The steps of a throw.
    void CalculateTrajectory(Vector3 direction);
    void StartReplay();
    void ReplayTrajectory();
    static Vector3 GetRandomPointInCollider(Handle<SolidBox> box);
    // Where the body was in each sample of its last fall.
    const std::vector<Vector3>& Positions() const { return positions; }

    void OnCreated() override;
    void OnFrame() override;

private:
    void Wait();
    void Rise(int face);
    void Throw(int face);
    void Show(std::size_t sample);
    void OnTouch(const std::string& tag);

    Handle<SceneObject> dropPos;   // from there it is thrown
    float forceAmount = 10;        // how fast
    float timeStep = 0.02f;        // between two samples of the fall
    float playbackSpeed = 1;       // of the fall, as it is shown
    Handle<SolidBox> boxCollider;  // it is hit somewhere in there
    Handle<Attitude> diceChild;    // the cube that one sees
    Handle<SolidBox> throwVector;  // it is thrown at a point in there
    Handle<SceneObject> shadow;
    Handle<SceneObject> waitingShadow;  // the same while it waits for a throw
    SceneEvent onHitGround;
    Handle<SceneObject> trail;

    Handle<RigidBody> rb;
    std::vector<Vector3> positions;
    std::vector<Quaternion> rotations;
    std::size_t hitGroundIndex = 0;  // the first sample after it touched the board
    bool isReplaying = false;
    std::size_t replayIndex = 0;
    double playbackStartTime = 0;  // of the present sample
    float timerDisappear = 9999;   // until the throw is over
    Vector3 originPos;
    Vector3 originRotation;
    std::function<void()> onComplete;
    DESCRIBE(DiceRoller, Component, dropPos, forceAmount, timeStep, playbackSpeed, boxCollider, diceChild, throwVector, shadow,
             waitingShadow, onHitGround, trail)
};
