#include "game/crafting/cards/DragHand.h"

#include "game/rewards/ItemProp.h"
#include "runtime/scene/Tweens.h"

REGISTER(DragHand)

Routine DragHand::Carry(Handle<SceneObject> from, Handle<SceneObject> to) {
    constexpr float waySeconds = 0.9f;
    while (true) {
        hand->Object().SetPosition(from->Position());
        hand->Play("press");
        co_await Seconds(0.45);
        const Vector3 place = ItemProp::OnScreen(*to).value_or(from->Position());  // calculated each time, as the camera may have moved
        MoveTo(hand->Object(), place, waySeconds).Ease(EaseKind::InOutSine);
        co_await Seconds(waySeconds);
        hand->Play("throw");
        co_await Seconds(0.8);
    }
}
