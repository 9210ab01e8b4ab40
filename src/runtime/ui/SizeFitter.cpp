#include "runtime/ui/SizeFitter.h"

REGISTER(SizeFitter)

void SizeFitter::Fit() {
    Vector2 preferred = PreferredSizeOf(Object()) + margin * 2;
    if (largestWidth > 0) preferred.x = std::min(preferred.x, largestWidth);
    const Vector2 size = Object().Size();
    const Vector2 fitted{width ? preferred.x : size.x, height ? preferred.y : size.y};
    if (fitted != size) Object().SetSize(fitted);
}
