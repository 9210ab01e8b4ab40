/*
 * Replaces a mesh, for collisions, by one thin slab per triangle, each a child object with its own
 * ConvexCollider. The mesh as a whole therefore need not be convex. GenerateCollider can be
 * repeated, because it first destroys the object's children; this includes children that it did
 * not create.
 */
#include "game/events/die/MeshToPlaneCollider.h"

#include "game/events/die/BoxVolume.h"
#include "game/events/die/MeshHolder.h"
#include "game/events/die/MeshRenderer.h"
#include "game/events/die/Rotation3D.h"
#include "runtime/scene/Scene.h"

REGISTER(MeshToPlaneCollider)

void MeshToPlaneCollider::GenerateCollider() {
    Get<MeshRenderer>()->SetEnabled(false);
    // A copy of the list, so that destroying children cannot disturb the loop.
    const std::vector<SceneObject*> old = Object().Children();
    for (auto child = old.rbegin(); child != old.rend(); ++child) Destroy(**child);
    SplitMeshIntoSideMeshes(Get<MeshHolder>()->GetMesh(), Object());
    // Children destroyed above may still be in the list, and must not get a collider.
    for (SceneObject* child : Object().Children())
        if (!child->IsDestroyed()) child->Add<ConvexCollider>();
}

void MeshToPlaneCollider::SplitMeshIntoSideMeshes(const Mesh& mesh, SceneObject& parent) {
    for (std::size_t t = 0; t + 2 < mesh.triangles.size(); t += 3) {
        Mesh triangle;
        triangle.triangles = {0, 1, 2};
        for (std::size_t k = 0; k < 3; ++k)
            triangle.vertices.push_back(Rotation3D::ToWorld(parent, mesh.vertices[std::size_t(mesh.triangles[t + k])]));
        triangle.RecalculateNormals();
        triangle.RecalculateBounds();

        SceneObject& slab = parent.GetScene()->NewObject("Triangle_" + std::to_string(t / 3 + 1));
        slab.tag = parent.tag;
        slab.SetParent(&parent);
        // The vertices already contain the parent's rotation. Without this reset, the slab would
        // be turned a second time.
        slab.Add<Rotation3D>().SetWorld({});
        // The result is never empty here, since the mesh passed in has three vertices and one
        // triangle.
        slab.Add<MeshHolder>().SetMesh(*ExtrudeMesh(triangle, 0.1f));
        MeshRenderer& renderer = slab.Add<MeshRenderer>();
        renderer.SetEnabled(false);
        renderer.CopyLook(*parent.Get<MeshRenderer>());
    }
}

std::optional<Mesh> MeshToPlaneCollider::ExtrudeMesh(const Mesh& mesh, float thickness) {
    if (mesh.vertices.empty() || mesh.triangles.empty()) {
        LogError("Mesh does not contain any vertices or triangles.");
        return {};
    }
    // Existing normals are used as they are, so there must be one for each vertex.
    const std::vector<Vector3> normals = mesh.normals.empty() ? Mesh::CalculateNormals(mesh.vertices, mesh.triangles) : mesh.normals;
    Mesh slab;
    slab.vertices = mesh.vertices;
    // The second layer follows the first in the same order, so the counterpart of vertex i is i +
    // moved.
    for (std::size_t i = 0; i < mesh.vertices.size(); ++i) slab.vertices.push_back(mesh.vertices[i] + normals[i] * thickness);
    const int moved = int(mesh.vertices.size());
    for (std::size_t t = 0; t + 2 < mesh.triangles.size(); t += 3) {
        const int a = mesh.triangles[t], b = mesh.triangles[t + 1], c = mesh.triangles[t + 2];
        const int a2 = a + moved, b2 = b + moved, c2 = c + moved;
        // Eight triangles: the original, its moved copy in reverse order so that it faces the
        // other way, and two for each of the three sides. A single triangle thus becomes 6
        // vertices and 24 indices.
        slab.triangles.insert(slab.triangles.end(), {a, b, c, c2, b2, a2, a, b, b2, a, b2, a2, b, c, c2, b, c2, b2, c, a, a2, c, a2, c2});
    }
    slab.RecalculateNormals();
    slab.RecalculateBounds();
    return slab;
}
