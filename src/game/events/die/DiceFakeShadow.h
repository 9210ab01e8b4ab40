// The shadow of a die: its body, flattened onto the board.
#pragma once

#include "game/events/die/DiceName.h"
#include "game/events/die/Space.h"
#include "runtime/scene/Component.h"

class MeshHolder;

class DiceFakeShadow : public Component {
public:
    void ProjectMeshOntoPlane(MeshHolder& source, MeshHolder& target);
    Vector3 ProjectPointOntoPlane(Vector3 point) const;

    void OnFirstFrame() override;
    void OnLateFrame() override;

private:
    DiceName diceName = DiceName::Classic;
    Handle<SceneObject> planeTransform;  // of the board

    struct Plane {
        Vector3 normal;
        float distance = 0;  // normal · point + distance is 0 on it
    } plane;
    Handle<MeshHolder> sourceMeshFilter;
    Handle<MeshHolder> targetMeshFilter;
    DESCRIBE(DiceFakeShadow, Component, diceName, planeTransform)
};
