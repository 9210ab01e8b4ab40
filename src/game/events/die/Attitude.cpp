/*
 * Combines the turns of an object and its parents into one, and uses it to convert points between
 * the object's space and the world. Scale is taken from x alone, so it must be uniform.
 */
#include "game/events/die/Attitude.h"

REGISTER(Attitude)

Quaternion Attitude::Of(const SceneObject& object) {
    Quaternion turn;
    // Each parent's turn is multiplied on the left, so it applies after the child's.
    for (const SceneObject* each = &object; each; each = each->Parent())
        if (const Handle<Attitude> attitude = each->Get<Attitude>()) turn = attitude->local * turn;
    return turn;
}

void Attitude::SetWorld(Quaternion turn) {
    const SceneObject* parent = Object().Parent();
    // Takes the parents' turn out, so that World returns `turn` again.
    local = parent ? Inverse(Of(*parent)) * turn : turn;
}

Vector3 Attitude::ToWorld(const SceneObject& object, Vector3 point) {
    return object.Position() + Of(object) * (point * object.World().Scale().x);
}

Vector3 Attitude::ToLocal(const SceneObject& object, Vector3 point) {
    return Inverse(Of(object)) * (point - object.Position()) * (1 / object.World().Scale().x);
}
