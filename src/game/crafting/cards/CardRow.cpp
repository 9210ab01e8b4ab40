#include "game/crafting/cards/CardRow.h"

#include "runtime/scene/Tweens.h"

REGISTER(CardRow)

void CardRow::Resize(std::size_t count) {
    constexpr std::size_t mostInARow = 8;
    constexpr float cardWidth = 158, secondRow = 112, scaleInTwoRows = 0.84f;
    for (const auto& each : cards) each->Hide();  // all of them, because LiveopsCraftingPoint updates only when its card appears
    while (cards.size() < count) cards.push_back(Instantiate(card, &Object())->Get<DragCard>());

    const bool wasInTwoRows = std::exchange(isInTwoRows, count > mostInARow);
    if (isInTwoRows != wasInTwoRows) panel->SetSize(panel->Size() + Vector2{0, isInTwoRows ? secondRow : -secondRow});
    const std::size_t columns = isInTwoRows ? (count + 1) / 2 : count;
    Object().SetSize({cardWidth * float(columns), Object().Size().y});
    Object().SetLocalScale(std::min(float(room) / float(std::max(columns, room)), isInTwoRows ? scaleInTwoRows : 1));
}

void CardRow::PopIn() {
    for (std::size_t i = 0; i < cards.size(); ++i) {
        SceneObject& object = cards[i]->Object();
        Tween::StopAll(&object);
        object.SetLocalScale(0);
        ScaleTo(object, 1, 0.3f).Ease(EaseKind::Appear).Delay(0.1f * float(i));
    }
}

void CardRow::Select(const DragCard& chosen) {
    for (const Handle<DragCard>& each : cards) each->SetSelectionActive(each.Peek() == &chosen);
}
