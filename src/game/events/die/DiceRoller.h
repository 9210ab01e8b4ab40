// A die that shows the requested number. A whole throw is simulated in advance, within one frame, with a random result. The visible
// cube is then rotated relative to the simulated body, so that the requested face ends on top. After that, the recorded fall is played.
#pragma once

#include "game/events/die/Math3D.h"
#include "runtime/scene/SceneEvent.h"

class Rotation3D;
class RigidBody;
class BoxVolume;

class DiceRoller : public Component {
public:
    // `whenDone` is called once, when the die has come to rest, after about three seconds. It is not called if the scene is
    // unloaded or the throw is cancelled before. If the die is hidden during the throw, it lies still when it is shown again.
    void Roll(int desiredFace, std::function<void()> whenDone);
    // Moves the die back to where it waits for the next throw. Cancels a running throw.
    void ReturnToOrigin();

    // The rotation at rest with face 2 on top, in degrees.
    Vector3 OriginRotation() const { return originRotation; }
    void SetOriginRotation(Vector3 angles) { originRotation = angles; }
    // The rotation that brings a face to the top.
    static Quaternion SetDiceFace(int face);

    // The steps of a throw.
    void CalculateTrajectory(Vector3 direction);
    void StartReplay();
    void ReplayTrajectory();
    static Vector3 GetRandomPointInCollider(Handle<BoxVolume> box);
    // The body's position in each sample of its last fall.
    const std::vector<Vector3>& Positions() const { return positions; }

    void OnCreated() override;
    void OnFrame() override;

private:
    void Wait();
    void Rise(int face);
    void Throw(int face);
    void Show(std::size_t sample);
    void OnTouch(const std::string& tag);

    Handle<SceneObject> dropPos;    // the fall starts here
    float forceAmount = 10;         // speed at the start of the fall
    float timeStep = 0.02f;         // between two samples of the fall, in seconds
    float playbackSpeed = 1;        // speed factor for playing the fall
    Handle<BoxVolume> boxCollider;  // the push acts on a random point in this box
    Handle<Rotation3D> diceChild;   // the visible cube
    Handle<BoxVolume> throwVector;  // the push is directed at a random point in this box
    Handle<SceneObject> shadow;
    Handle<SceneObject> waitingShadow;  // shadow of the waiting die
    SceneEvent onHitGround;
    Handle<SceneObject> trail;

    Handle<RigidBody> rb;
    std::vector<Vector3> positions;
    std::vector<Quaternion> rotations;
    std::size_t hitGroundIndex = 0;  // first sample after the die has touched the board
    bool isReplaying = false;
    std::size_t replayIndex = 0;
    double playbackStartTime = 0;  // start time of the current sample
    float timerDisappear = 9999;   // seconds until the throw is reported as done
    Vector3 originPos;
    Vector3 originRotation;
    std::function<void()> onComplete;
    DESCRIBE(DiceRoller, Component, dropPos, forceAmount, timeStep, playbackSpeed, boxCollider, diceChild, throwVector, shadow,
             waitingShadow, onHitGround, trail)
};
