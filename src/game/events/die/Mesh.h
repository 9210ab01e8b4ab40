// A triangle mesh. Seen from outside, the corners of each triangle are in clockwise order.
#pragma once

#include "game/events/die/Math3D.h"

struct Mesh {
    std::vector<Vector3> vertices;
    std::vector<int> triangles;  // three vertex indices per triangle
    std::vector<Vector3> normals;

    // Only for meshes with textures: the texture coordinates of each vertex, and for each texture the end of its part in `triangles`.
    std::vector<Vector2> uvs;
    std::vector<std::size_t> submeshEnds;

    Box bounds;

    void RecalculateNormals();
    void RecalculateBounds();
    // Returns the average normal of the triangles around each vertex.
    static std::vector<Vector3> CalculateNormals(const std::vector<Vector3>& vertices, const std::vector<int>& triangles);
};
