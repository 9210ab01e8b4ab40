// 3D rotations, which only the dice use. x points right, y up, and z away from the camera. Angles are in degrees, and
// are always applied first about z, then about x, then about y.
#pragma once

#include "runtime/base/Math.h"

// A box parallel to the axes.
struct Box {
    Vector3 center, size;
};

float Dot(Vector3 a, Vector3 b);
Vector3 Cross(Vector3 a, Vector3 b);
Vector3 Normalized(Vector3 v);  // a zero vector stays zero

Quaternion operator*(Quaternion second, Quaternion first);
Vector3 operator*(Quaternion turn, Vector3 v);
Quaternion Inverse(Quaternion turn);
Quaternion AxisAngle(Vector3 axis, float degrees);
Quaternion FromToRotation(Vector3 from, Vector3 to);
Quaternion FromEuler(Vector3 degrees);
Vector3 ToEuler(Quaternion turn);
// Interpolates on the shortest way, at constant speed.
Quaternion Slerp(Quaternion from, Quaternion to, float t);
