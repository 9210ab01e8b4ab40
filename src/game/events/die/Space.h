// Turning in space, which only the dice do: x points right, y up, and z away from who looks. Angles are degrees, turned
// first about z, then about x, then about y; this order holds wherever angles become a turn or a turn angles.
#pragma once

#include "runtime/base/Math.h"

// An area along the axes.
struct Box {
    Vector3 center, size;
};

float Dot(Vector3 a, Vector3 b);
Vector3 Cross(Vector3 a, Vector3 b);
Vector3 Normalized(Vector3 v);  // nothing stays nothing

Quaternion operator*(Quaternion second, Quaternion first);
Vector3 operator*(Quaternion turn, Vector3 v);
Quaternion Inverse(Quaternion turn);
Quaternion TurnAbout(Vector3 axis, float degrees);
Quaternion TurnBetween(Vector3 from, Vector3 to);
Quaternion FromAngles(Vector3 degrees);
Vector3 ToAngles(Quaternion turn);
// The shortest way from one to the other, at an even speed.
Quaternion Slerp(Quaternion from, Quaternion to, float t);
