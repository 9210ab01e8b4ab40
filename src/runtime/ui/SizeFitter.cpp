#include "runtime/ui/SizeFitter.h"

REGISTER(SizeFitter)

void SizeFitter::Fit() {
    Vector2 wish = PreferredSizeOf(Object()) + margin * 2;
    if (largestWidth > 0) wish.x = std::min(wish.x, largestWidth);
    const Vector2 size = Object().Size();
    const Vector2 fitted{width ? wish.x : size.x, height ? wish.y : size.y};
    if (fitted != size) Object().SetSize(fitted);
}
