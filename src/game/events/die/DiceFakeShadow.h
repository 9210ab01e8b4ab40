// The shadow of a die: its mesh, projected onto the board. The higher the die, the paler and softer the shadow.
#pragma once

#include "game/events/die/DiceName.h"
#include "game/events/die/Math3D.h"
#include "runtime/scene/Component.h"

class MeshHolder;
class MeshRenderer;

class DiceFakeShadow : public Component {
public:
    void ProjectMeshOntoPlane(MeshHolder& source, MeshHolder& target);
    Vector3 ProjectPointOntoPlane(Vector3 point) const;

    void OnFirstFrame() override;
    void OnLateFrame() override;

private:
    void FadeWithHeight(float height);

    DiceName diceName = DiceName::Classic;
    Handle<SceneObject> planeTransform;  // the board

    struct Plane {
        Vector3 normal;
        float distance = 0;  // normal · point + distance is 0 for points on the plane
    } plane;
    Handle<MeshHolder> sourceMeshFilter;
    Handle<MeshHolder> targetMeshFilter;
    Handle<MeshRenderer> renderer;
    Color darkest;
    struct Pose {
        Vector3 position;
        Quaternion rotation;
        float scale = 0;
        bool operator==(const Pose&) const = default;
    } shown;  // the pose for which the shadow was last calculated
    DESCRIBE(DiceFakeShadow, Component, diceName, planeTransform)
};
