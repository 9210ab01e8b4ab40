#include "game/shell/interface/SpriteHorizontalLayout.h"

REGISTER(SpriteHorizontalLayout)

int SpriteHorizontalLayout::CountActive() const {
    const auto& children = Object().Children();
    return int(std::count_if(children.begin(), children.end(), [](const SceneObject* child) { return child->IsActiveSelf(); }));
}

void SpriteHorizontalLayout::OnFrame() {
    if (fullUpdate || CountActive() != placed) UpdatePosition();
}

void SpriteHorizontalLayout::UpdatePosition() {
    placed = CountActive();
    const int column = int(alignment) % 3, row = int(alignment) / 3;
    const float y = float(1 - row) * size.y / 2;
    std::vector<SceneObject*> children = Object().Children();
    if (reverseArrangement) std::reverse(children.begin(), children.end());
    int index = 0;
    for (SceneObject* child : children) {
        if (!child->IsActiveSelf()) continue;
        const float step = float(index++);
        const float x = column == 0   ? step * spacing - size.x / 2
                        : column == 1 ? spacing * (step - float(placed - 1) / 2)
                                      : size.x / 2 - step * spacing;
        child->SetLocalPosition({x, y, child->LocalPosition().z});
    }
}
