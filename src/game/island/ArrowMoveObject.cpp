/*
 * Places an object, activates it and lets it grow from scale 0.25 to 1.4 in a quarter of a second.
 */
#include "game/island/ArrowMoveObject.h"

#include "runtime/scene/Tweens.h"

REGISTER(ArrowMoveObject)

void ArrowMoveObject::Show(Vector3 position) {
    constexpr float small = 0.25f, large = 1.4f, seconds = 0.25f;
    Object().SetPosition(position);
    Object().SetActive(true);
    Object().SetLocalScale(small);
    ScaleTo(Object(), large, seconds);
}
