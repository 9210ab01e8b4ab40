/*
 * Calculates with rotations as quaternions of length 1. Inverse and the rotation of a vector rely
 * on that length, so FromToRotation and Slerp bring their results back to it. In a product, the
 * right factor is applied first.
 */
#include "game/events/die/Math3D.h"

namespace {
constexpr float perDegree = 0.017453292f;
constexpr float almostNothing = 0.00001f;

Quaternion Unit(Quaternion q) {
    const float length = std::sqrt(q.x * q.x + q.y * q.y + q.z * q.z + q.w * q.w);
    return {q.x / length, q.y / length, q.z / length, q.w / length};
}
}

float Dot(Vector3 a, Vector3 b) { return a.x * b.x + a.y * b.y + a.z * b.z; }
Vector3 Cross(Vector3 a, Vector3 b) { return {a.y * b.z - a.z * b.y, a.z * b.x - a.x * b.z, a.x * b.y - a.y * b.x}; }

Vector3 Normalized(Vector3 v) {
    const float length = v.Length();
    // Avoids dividing by a length near zero. A triangle without area thus gets a zero normal.
    return length < almostNothing ? Vector3() : v * (1 / length);
}

Quaternion operator*(Quaternion a, Quaternion b) {
    return {a.w * b.x + a.x * b.w + a.y * b.z - a.z * b.y, a.w * b.y - a.x * b.z + a.y * b.w + a.z * b.x,
            a.w * b.z + a.x * b.y - a.y * b.x + a.z * b.w, a.w * b.w - a.x * b.x - a.y * b.y - a.z * b.z};
}

Vector3 operator*(Quaternion turn, Vector3 v) {
    // Gives the same result as turn * v * Inverse(turn), with two cross products instead of two
    // quaternion products.
    const Vector3 axis{turn.x, turn.y, turn.z}, sideways = Cross(axis, v) * 2;
    return v + sideways * turn.w + Cross(axis, sideways);
}

Quaternion Inverse(Quaternion turn) { return {-turn.x, -turn.y, -turn.z, turn.w}; }

Quaternion AxisAngle(Vector3 axis, float degrees) {
    // A quaternion holds half the angle: 90 degrees give a sine and cosine of 45 degrees, both
    // about 0.707.
    const float half = degrees * perDegree / 2;
    const Vector3 along = Normalized(axis) * std::sin(half);
    return {along.x, along.y, along.z, std::cos(half)};
}

Quaternion FromToRotation(Vector3 from, Vector3 to) {
    from = Normalized(from), to = Normalized(to);
    const float alike = Dot(from, to);
    // For opposite directions the formula below would divide zero by zero. Any axis at right
    // angles to `from` will do; it is found by a cross product with x, or with y if `from` lies
    // nearly along x.
    if (alike < -1 + almostNothing) return AxisAngle(std::abs(from.x) < 0.9f ? Cross(from, {1, 0, 0}) : Cross(from, {0, 1, 0}), 180);
    const Vector3 axis = Cross(from, to);
    // Adding 1 to the cosine halves the angle. For directions at 90 degrees, axis length and w are
    // both 1, and become 0.707 each in Unit.
    return Unit({axis.x, axis.y, axis.z, 1 + alike});
}

Quaternion FromEuler(Vector3 degrees) {
    return AxisAngle({0, 1, 0}, degrees.y) * AxisAngle({1, 0, 0}, degrees.x) * AxisAngle({0, 0, 1}, degrees.z);
}

Vector3 ToEuler(Quaternion turn) {
    const Vector3 right = turn * Vector3{1, 0, 0}, up = turn * Vector3{0, 1, 0}, ahead = turn * Vector3{0, 0, 1};
    // Only the turn about x moves `ahead` up or down, so ahead.y is minus its sine. The clamp
    // keeps rounding errors out of asin, which would return NaN beyond 1.
    const float x = -std::asin(std::clamp(ahead.y, -1.0f, 1.0f)) / perDegree;
    // Gimbal lock: looking straight up or down, y and z turn about the same axis.
    if (std::abs(ahead.y) > 1 - almostNothing) return {x, std::atan2(-right.z, right.x) / perDegree, 0};
    return {x, std::atan2(ahead.x, ahead.z) / perDegree, std::atan2(right.y, up.y) / perDegree};
}

Quaternion Slerp(Quaternion from, Quaternion to, float t) {
    float alike = from.x * to.x + from.y * to.y + from.z * to.z + from.w * to.w;
    // A quaternion and its negative are the same rotation. Flipping one makes the interpolation
    // take the shorter way.
    if (alike < 0) to = {-to.x, -to.y, -to.z, -to.w}, alike = -alike;
    float a = 1 - t, b = t;
    // For nearly equal rotations sin(angle) approaches zero, so the plain weights 1 - t and t are
    // kept.
    if (alike < 1 - almostNothing) {
        const float angle = std::acos(alike);
        a = std::sin(a * angle) / std::sin(angle), b = std::sin(b * angle) / std::sin(angle);
    }
    return Unit({from.x * a + to.x * b, from.y * a + to.y * b, from.z * a + to.z * b, from.w * a + to.w * b});
}
