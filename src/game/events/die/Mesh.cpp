/*
 * Derives the normals and the bounding box of a mesh from its vertices and triangles. Neither
 * follows later changes by itself, so both must be recalculated after the vertices change.
 */
#include "game/events/die/Mesh.h"

void Mesh::RecalculateNormals() { normals = CalculateNormals(vertices, triangles); }

void Mesh::RecalculateBounds() {
    if (vertices.empty()) return void(bounds = {});
    Vector3 low = vertices[0], high = low;
    for (const Vector3& v : vertices) {
        low = {std::min(low.x, v.x), std::min(low.y, v.y), std::min(low.z, v.z)};
        high = {std::max(high.x, v.x), std::max(high.y, v.y), std::max(high.z, v.z)};
    }
    bounds = {(low + high) * 0.5f, high - low};
}

std::vector<Vector3> Mesh::CalculateNormals(const std::vector<Vector3>& vertices, const std::vector<int>& triangles) {
    std::vector<Vector3> normals(vertices.size());
    for (std::size_t i = 0; i + 2 < triangles.size(); i += 3) {
        const auto corner = [&](std::size_t k) { return std::size_t(triangles[i + k]); };
        const Vector3 p = vertices[corner(0)];
        // The clockwise order of the corners makes this normal point outwards. It has length 1
        // before it is added, so large and small triangles count equally at a shared vertex.
        const Vector3 normal = Normalized(Cross(vertices[corner(1)] - p, vertices[corner(2)] - p));
        for (std::size_t k = 0; k < 3; ++k) normals[corner(k)] = normals[corner(k)] + normal;
    }
    for (Vector3& normal : normals) normal = Normalized(normal);
    return normals;
}
