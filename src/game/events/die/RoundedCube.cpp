#include "game/events/die/RoundedCube.h"

#include "game/events/die/DiceRoller.h"

REGISTER(RoundedCube)

Mesh RoundedCube::Make() const {
    // The grid lines on a face, from edge to edge: dense where the cube is rounded, and a few between, which the lighting needs.
    constexpr int bends = 4, between = 4;
    const float half = edge / 2, flat = half - rounding;
    std::vector<float> lines;
    for (int i = bends; i > 0; --i) lines.push_back(-flat - rounding * std::tan(float(i) / bends * std::numbers::pi_v<float> / 4));
    for (int i = 0; i <= between; ++i) lines.push_back(flat * (2 * float(i) / between - 1));
    for (int i = 1; i <= bends; ++i) lines.push_back(flat + rounding * std::tan(float(i) / bends * std::numbers::pi_v<float> / 4));

    Mesh cube;
    const int count = int(lines.size());
    for (int face = 1; face <= 6; ++face) {
        // Each face is placed where SetDiceFace turns it to the top.
        const Quaternion fromTop = Inverse(DiceRoller::SetDiceFace(face));
        const int first = int(cube.vertices.size());
        for (const float z : lines)
            for (const float x : lines) {
                const Vector3 core{std::clamp(x, -flat, flat), flat, std::clamp(z, -flat, flat)};
                const Vector3 outward = Normalized(Vector3{x, half, z} - core);
                cube.vertices.push_back(fromTop * (core + outward * rounding));
                cube.normals.push_back(fromTop * outward);
                cube.uvs.push_back({x / edge + 0.5f, z / edge + 0.5f});
            }
        for (int row = 0; row + 1 < count; ++row)
            for (int column = 0; column + 1 < count; ++column) {
                const int a = first + row * count + column, b = a + 1, c = a + count, d = c + 1;
                cube.triangles.insert(cube.triangles.end(), {a, c, b, b, c, d});
            }
        cube.submeshEnds.push_back(cube.triangles.size());
    }
    cube.RecalculateBounds();
    return cube;
}
