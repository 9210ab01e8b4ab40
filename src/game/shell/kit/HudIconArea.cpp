#include "game/shell/kit/HudIconArea.h"

#include "runtime/ui/Mask.h"

REGISTER(HudIconArea)

void HudIconArea::OnLateFrame() {
    FitWindow();
    const Vector2 position = scroll->NormalizedPosition();
    const float turned = std::max(position.x, 1 - position.y);
    const bool hasMore = scroll->HasMore();
    if (!hasMore) scroll->SetNormalizedPosition({0, 1});
    scroll->SetEnabled(hasMore);
    scroll->Get<Mask>()->SetEnabled(hasMore);
    constexpr float nearly = 0.02f;
    back->SetActive(hasMore && turned > nearly);
    on->SetActive(hasMore && turned < 1 - nearly);
}

void HudIconArea::FitWindow() {
    const Vector2 room = Object().Size(), needed = icons->Size();
    window->SetSize({std::min(needed.x, room.x), std::min(needed.y, room.y)});
}

void HudIconArea::BringIntoView(const SceneObject& icon) {
    onBringIntoView();
    scroll->BringIntoView(icon);
}
