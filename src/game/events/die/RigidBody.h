// A box (the SolidBox of the same object) that falls, bounces and rolls until it lies still. It has a world of its own, with
// nothing in it but the ground, and moves only when it is told to, so that a whole fall can be known within one frame.
#pragma once

#include "game/events/die/Space.h"
#include "runtime/base/Event.h"
#include "runtime/scene/Component.h"

class RigidBody : public Component {
public:
    RigidBody();
    ~RigidBody() override;

    // Down is where gravity points; the ground is all that is solid below that object.
    void SetGround(Handle<SceneObject> newGround, Vector3 newGravity);

    // At rest.
    void Place(Vector3 position, Quaternion turn);
    // A blow somewhere on the body; off its middle it also spins it.
    void Push(Vector3 velocityChange, Vector3 point);
    void Advance(float seconds);
    // Lies still on one of its sides.
    bool IsSleeping() const;
    Vector3 Position() const;
    Quaternion Turn() const;

    // It begins to touch a thing with this tag.
    Event<const std::string&> onTouch;

private:
    struct World;
    World& GetWorld();
    bool IsFlat() const;
    void SlipOff();

    Handle<SceneObject> ground;
    Vector3 gravity{0, -1, 0};
    float bounce = 0.4f;    // 0..1: how much of its speed it keeps
    float friction = 0.6f;  // against sliding
    float drag = 0.05f;     // 0..1: the part of its speed that the air takes in a second
    float spinDrag = 0.1f;  // and of its spin
    float fastestSpin = 7;  // radians a second
    float stillSpeed = 0.1f;
    std::unique_ptr<World> world;
    DESCRIBE(RigidBody, Component, bounce, friction, drag, spinDrag, fastestSpin, stillSpeed)
};
