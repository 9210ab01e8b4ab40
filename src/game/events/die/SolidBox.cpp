#include "game/events/die/SolidBox.h"

#include "game/events/die/Attitude.h"

REGISTER(SolidBox)
REGISTER(SolidMesh)

Box SolidBox::Bounds() const {
    const Quaternion turn = Attitude::Of(Object());
    const Vector3 half = Size() * 0.5f;
    const Vector3 x = turn * Vector3{half.x, 0, 0}, y = turn * Vector3{0, half.y, 0}, z = turn * Vector3{0, 0, half.z};
    const auto reach = [](float a, float b, float c) { return 2 * (std::abs(a) + std::abs(b) + std::abs(c)); };
    return {Attitude::ToWorld(Object(), center), {reach(x.x, y.x, z.x), reach(x.y, y.y, z.y), reach(x.z, y.z, z.z)}};
}
