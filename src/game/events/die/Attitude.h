// How an object is turned in space. All others only turn flat on the screen.
#pragma once

#include "game/events/die/Space.h"
#include "runtime/scene/Component.h"

class Attitude : public Component {
public:
    Quaternion Local() const { return local; }
    void SetLocal(Quaternion turn) { local = turn; }
    // Together with those of the objects above.
    Quaternion World() const { return Of(Object()); }
    void SetWorld(Quaternion turn);
    Vector3 Up() const { return World() * Vector3{0, 1, 0}; }

    // Of any object, between its own space and the world.
    static Quaternion Of(const SceneObject& object);
    static Vector3 ToWorld(const SceneObject& object, Vector3 point);
    static Vector3 ToLocal(const SceneObject& object, Vector3 point);

private:
    Quaternion local;
    DESCRIBE(Attitude, Component)
};
