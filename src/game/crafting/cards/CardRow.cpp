#include "game/crafting/cards/CardRow.h"

#include "runtime/scene/Tweens.h"

REGISTER(CardRow)

void CardRow::Resize(std::size_t count) {
    while (cards.size() < count) cards.push_back(Instantiate(card, &Object())->Get<DragCard>());
    for (std::size_t i = count; i < cards.size(); ++i) cards[i]->Hide();
    Object().SetLocalScale(float(room) / float(std::max(count, room)));
}

void CardRow::PopIn() {
    for (std::size_t i = 0; i < cards.size(); ++i) {
        SceneObject& object = cards[i]->Object();
        Tween::StopAll(&object);
        object.SetLocalScale(0);
        ScaleTo(object, 1, 0.3f).Ease(Curve::Appear()).Delay(0.1f * float(i));
    }
}

void CardRow::Select(const DragCard& chosen) {
    for (const Handle<DragCard>& each : cards) each->SetSelectionActive(each.Peek() == &chosen);
}
