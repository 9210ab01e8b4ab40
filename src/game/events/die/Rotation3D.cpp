#include "game/events/die/Rotation3D.h"

REGISTER(Rotation3D)

Quaternion Rotation3D::Of(const SceneObject& object) {
    Quaternion turn;
    for (const SceneObject* each = &object; each; each = each->Parent())
        if (const Handle<Rotation3D> rotation = each->Get<Rotation3D>()) turn = rotation->local * turn;
    return turn;
}

void Rotation3D::SetWorld(Quaternion turn) {
    const SceneObject* parent = Object().Parent();
    local = parent ? Inverse(Of(*parent)) * turn : turn;
}

Vector3 Rotation3D::ToWorld(const SceneObject& object, Vector3 point) {
    return object.Position() + Of(object) * (point * object.World().Scale().x);
}

Vector3 Rotation3D::ToLocal(const SceneObject& object, Vector3 point) {
    return Inverse(Of(object)) * (point - object.Position()) * (1 / object.World().Scale().x);
}
