// Points, cells, colours and rectangles. The y axis points up, in the world and in the UI.
#pragma once

#include <numbers>

#include "runtime/base/Standard.h"

// Small value types with constexpr arithmetic, passed around by copy. Vector2 converts to Vector3
// implicitly and XY goes back, so flat and spatial code can be mixed. Comparisons of the float
// types are exact, without a tolerance.
struct Vector2 {
    float x = 0, y = 0;
    friend constexpr Vector2 operator+(Vector2 a, Vector2 b) { return {a.x + b.x, a.y + b.y}; }
    friend constexpr Vector2 operator-(Vector2 a, Vector2 b) { return {a.x - b.x, a.y - b.y}; }
    friend constexpr Vector2 operator*(Vector2 a, float f) { return {a.x * f, a.y * f}; }
    friend constexpr Vector2 operator*(Vector2 a, Vector2 b) { return {a.x * b.x, a.y * b.y}; }
    constexpr bool operator==(const Vector2&) const = default;
    float Length() const { return std::hypot(x, y); }
};

struct Vector3 {
    float x = 0, y = 0, z = 0;
    constexpr Vector3() = default;
    constexpr Vector3(float x, float y, float z = 0) : x(x), y(y), z(z) {}
    // Implicit on purpose of use: a Vector2 can be passed where a Vector3 is expected, as in Lerp.
    constexpr Vector3(Vector2 v, float z = 0) : x(v.x), y(v.y), z(z) {}
    constexpr Vector2 XY() const { return {x, y}; }
    friend constexpr Vector3 operator+(Vector3 a, Vector3 b) { return {a.x + b.x, a.y + b.y, a.z + b.z}; }
    friend constexpr Vector3 operator-(Vector3 a, Vector3 b) { return {a.x - b.x, a.y - b.y, a.z - b.z}; }
    friend constexpr Vector3 operator*(Vector3 a, float f) { return {a.x * f, a.y * f, a.z * f}; }
    constexpr bool operator==(const Vector3&) const = default;
    float Length() const { return std::hypot(x, y, z); }
};

// A rotation in space, as stored in level files. Flat objects rotate around the z axis only.
struct Quaternion {
    float x = 0, y = 0, z = 0, w = 1;
    static Quaternion Flat(float degrees) {
        // A quaternion holds half the angle, hence 360 instead of 180: for 90 degrees, half is pi
        // / 4, and z and w are both about 0.707.
        const float half = degrees * std::numbers::pi_v<float> / 360;
        return {0, 0, std::sin(half), std::cos(half)};
    }
    // Reverses Flat and ignores x and y. The result lies between -360 and 360, so Flat(450) comes
    // back as -270, which is the same direction.
    float FlatDegrees() const { return 2 * std::atan2(z, w) * 180 / std::numbers::pi_v<float>; }
    constexpr bool operator==(const Quaternion&) const = default;
};

// A cell of an island's grid, or a size in pixels.
struct Vector2Int {
    int x = 0, y = 0;
    friend constexpr Vector2Int operator+(Vector2Int a, Vector2Int b) { return {a.x + b.x, a.y + b.y}; }
    friend constexpr Vector2Int operator-(Vector2Int a, Vector2Int b) { return {a.x - b.x, a.y - b.y}; }
    // Orders by x, then by y: (1, 9) comes before (2, 0).
    constexpr auto operator<=>(const Vector2Int&) const = default;
};

template<>
struct std::hash<Vector2Int> {
    std::size_t operator()(Vector2Int cell) const {
        // The cast to 32 bits stops a negative coordinate from filling the upper half with sign
        // bits. Two different factors keep (1, 2) and (2, 1) apart.
        return std::size_t(std::uint32_t(cell.x)) * 0x9E3779B97F4A7C15u ^ std::size_t(std::uint32_t(cell.y)) * 0xC2B2AE3D27D4EB4Fu;
    }
};

struct Color {
    // The default is opaque white, which leaves a colour unchanged when multiplied with it.
    float r = 1, g = 1, b = 1, a = 1;
    constexpr bool operator==(const Color&) const = default;
    friend constexpr Color operator*(Color x, Color y) { return {x.r * y.r, x.g * y.g, x.b * y.b, x.a * y.a}; }
};
// Parses "#8DCC5F" or "#8DCC5F80"; returns nothing if the text is no colour.
std::optional<Color> ParseColor(std::string_view text);

struct Rect {
    float x = 0, y = 0, width = 0, height = 0;  // x, y: the lower left corner
    constexpr float Right() const { return x + width; }
    constexpr float Top() const { return y + height; }
    constexpr Vector2 Center() const { return {x + width / 2, y + height / 2}; }
    // The left and lower edges belong to the rectangle, the right and upper ones do not. A point
    // on the border of two neighbours is thus in only one of them, and an empty rectangle contains
    // nothing.
    constexpr bool Contains(Vector2 p) const { return p.x >= x && p.x < Right() && p.y >= y && p.y < Top(); }
    // Touching is not overlapping: 0 to 10 and 10 to 20 fail at 10 < 10.
    constexpr bool Overlaps(const Rect& o) const { return x < o.Right() && o.x < Right() && y < o.Top() && o.y < Top(); }
    constexpr bool operator==(const Rect&) const = default;
};

// Does not clamp t: from 0 to 10, a t of 1.5 gives 15.
constexpr float Lerp(float from, float to, float t) { return from + (to - from) * t; }
constexpr Vector3 Lerp(Vector3 from, Vector3 to, float t) { return from + (to - from) * t; }
constexpr Color Lerp(Color from, Color to, float t) {
    return {Lerp(from.r, to.r, t), Lerp(from.g, to.g, t), Lerp(from.b, to.b, t), Lerp(from.a, to.a, t)};
}
