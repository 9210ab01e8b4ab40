// The surface of a body. A triangle's corners go round clockwise for who looks at it from outside.
#pragma once

#include "game/events/die/Space.h"

struct Mesh {
    std::vector<Vector3> vertices;
    std::vector<int> triangles;  // three vertices each
    std::vector<Vector3> normals;

    // For pictures on it: where each vertex lies in its picture, and where in `triangles` the part under each picture ends.
    std::vector<Vector2> inPicture;
    std::vector<std::size_t> partEnds;

    Box bounds;

    void RecalculateNormals();
    void RecalculateBounds();
    // Those of the triangles around each vertex, in the middle between them.
    static std::vector<Vector3> CalculateNormals(const std::vector<Vector3>& vertices, const std::vector<int>& triangles);
};
