#include "game/objects/moving/ArrowMoveObject.h"

#include "runtime/scene/Tweens.h"

REGISTER(ArrowMoveObject)

void ArrowMoveObject::Show(Vector3 position) {
    constexpr float small = 0.25f, large = 1.4f, seconds = 0.25f;
    Object().SetPosition(position);
    Object().SetActive(true);
    anim->Play("animation");
    Object().SetLocalScale(small);
    ScaleTo(Object(), large, seconds);
}
