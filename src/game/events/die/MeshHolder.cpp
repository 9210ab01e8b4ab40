/*
 * Builds the mesh from the scene's number lists when it is first needed, and keeps it until
 * SetMesh replaces it.
 */
#include "game/events/die/MeshHolder.h"

REGISTER(MeshHolder)

const Mesh& MeshHolder::GetMesh() {
    if (!mesh) SetMesh(Make());
    return *mesh;
}

Mesh MeshHolder::Make() const {
    Mesh made;
    for (std::size_t i = 0; i + 2 < corners.size(); i += 3) made.vertices.push_back({corners[i], corners[i + 1], corners[i + 2]});
    const auto isKnown = [&](int corner) { return corner >= 0 && std::size_t(corner) < made.vertices.size(); };
    // Later code uses these indices without checking them, so a negative, too large or left-over
    // index must be stopped here.
    if (triangles.size() % 3 || !std::ranges::all_of(triangles, isKnown))
        throw ContentError(Object().name + " has a triangle with a missing corner");
    made.triangles = triangles;
    made.RecalculateNormals();
    made.RecalculateBounds();
    return made;
}
