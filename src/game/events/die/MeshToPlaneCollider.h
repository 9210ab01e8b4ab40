// Makes a board of any shape solid: each triangle of its body becomes a thin slab that a die bounces off. The stage asks
// for it when it is set up.
#pragma once

#include "game/events/die/Mesh.h"
#include "runtime/scene/Component.h"

class MeshToPlaneCollider : public Component {
public:
    // Hides the body itself and replaces all that is below the object.
    void GenerateCollider();

    static void SplitMeshIntoSideMeshes(const Mesh& mesh, SceneObject& parent);
    // The slab between a surface and the same surface, moved outwards.
    static std::optional<Mesh> ExtrudeMesh(const Mesh& mesh, float thickness);

private:
    DESCRIBE(MeshToPlaneCollider, Component, GenerateCollider)
};
