// Creates the colliders for a board of any shape: each triangle of its mesh becomes a thin slab, from which the die
// bounces off. The stage's template calls GenerateCollider.
#pragma once

#include "game/events/die/Mesh.h"
#include "runtime/scene/Component.h"

class MeshToPlaneCollider : public Component {
public:
    // Hides the mesh, and replaces all children of the object by the slabs.
    void GenerateCollider();

    static void SplitMeshIntoSideMeshes(const Mesh& mesh, SceneObject& parent);
    // Returns the slab between a surface and its copy, which is moved outwards.
    static std::optional<Mesh> ExtrudeMesh(const Mesh& mesh, float thickness);

private:
    DESCRIBE(MeshToPlaneCollider, Component, GenerateCollider)
};
