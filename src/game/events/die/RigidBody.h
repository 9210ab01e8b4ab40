// A physics body that falls, bounces and rolls until it is at rest. Its shape is the BoxVolume of the same object. It has its own
// physics world, which contains only the ground, and only moves in calls of Advance. So a whole fall can be simulated within one frame.
#pragma once

#include "game/events/die/Math3D.h"
#include "runtime/base/Event.h"
#include "runtime/scene/Component.h"

class RigidBody : public Component {
public:
    RigidBody();
    ~RigidBody() override;

    // The ground consists of all ConvexCollider components below `newGround`.
    void SetGround(Handle<SceneObject> newGround, Vector3 newGravity);

    // Places the body without any speed.
    void Place(Vector3 position, Quaternion turn);
    // Pushes the body at a point. If that is not its centre, the body also starts to spin.
    void Push(Vector3 velocityChange, Vector3 point);
    void Advance(float seconds);
    // True if the body is at rest on one of its sides.
    bool IsSleeping() const;
    Vector3 Position() const;
    Quaternion Turn() const;

    // Called with the obstacle's tag when the body starts to touch an obstacle.
    Event<const std::string&> onTouch;

private:
    struct World;
    World& GetWorld();
    bool IsFlat() const;
    void SlipOff();

    Handle<SceneObject> ground;
    Vector3 gravity{0, -1, 0};
    float bounce = 0.4f;  // share of the speed that is left after a bounce, from 0 to 1
    float friction = 0.6f;
    float drag = 0.05f;     // share of the speed lost per second, from 0 to 1
    float spinDrag = 0.1f;  // the same for the spin
    float fastestSpin = 7;  // in radians per second
    std::unique_ptr<World> world;
    DESCRIBE(RigidBody, Component, bounce, friction, drag, spinDrag, fastestSpin)
};
