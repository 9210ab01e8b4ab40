// The rotation of an object in 3D. Objects without this component only rotate in the plane of the screen.
#pragma once

#include "game/events/die/Math3D.h"
#include "runtime/scene/Component.h"

class Rotation3D : public Component {
public:
    Quaternion Local() const { return local; }
    void SetLocal(Quaternion turn) { local = turn; }
    // Includes the rotations of all parent objects.
    Quaternion World() const { return Of(Object()); }
    void SetWorld(Quaternion turn);
    Vector3 Up() const { return World() * Vector3{0, 1, 0}; }

    // The world rotation of any object, and conversions between its local space and world space.
    static Quaternion Of(const SceneObject& object);
    static Vector3 ToWorld(const SceneObject& object, Vector3 point);
    static Vector3 ToLocal(const SceneObject& object, Vector3 point);

private:
    Quaternion local;
    DESCRIBE(Rotation3D, Component)
};
