/*
 * Computes the upright box that encloses a turned one.
 */
#include "game/events/die/BoxVolume.h"

#include "game/events/die/Rotation3D.h"

REGISTER(BoxVolume)
REGISTER(ConvexCollider)

Box BoxVolume::Bounds() const {
    const Quaternion turn = Rotation3D::Of(Object());
    const Vector3 half = Size() * 0.5f;
    const Vector3 x = turn * Vector3{half.x, 0, 0}, y = turn * Vector3{0, half.y, 0}, z = turn * Vector3{0, 0, half.z};
    // Adds up how far the three half edges reach along one axis, then doubles it. A 1 by 1 face
    // turned by 45 degrees gives 2 * (0.354 + 0.354), about 1.41.
    const auto reach = [](float a, float b, float c) { return 2 * (std::abs(a) + std::abs(b) + std::abs(c)); };
    return {Rotation3D::ToWorld(Object(), center), {reach(x.x, y.x, z.x), reach(x.y, y.y, z.y), reach(x.z, y.z, z.z)}};
}
