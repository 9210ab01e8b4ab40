#include "game/shell/kit/InfoBubble.h"

#include "game/shell/RunningTutorial.h"
#include "runtime/ui/Pointer.h"

REGISTER(InfoBubble)

void InfoBubble::OnFrame() {
    if (Pointer::WasPressed() && !RunningTutorial::Any()) Object().SetActive(false);
}

// Above what was tapped, or below where that has more room. Near a side edge only the tail goes all the way.
void InfoBubble::Arrange() {
    constexpr float gap = 14, tailRoot = 22;
    if (!tapped) return;
    Object().SetPosition(tapped->World().Apply(tapped->LocalRect().Center()));
    const Rect room = Object().Parent()->LocalRect();
    const Vector3 tip = Object().LocalPosition();
    const Vector2 size = board->Size();
    const bool isBelow = tip.y + gap + size.y > room.Top() && tip.y - gap - size.y >= room.y;
    const float middle = std::max(std::min(tip.x, room.Right() - size.x / 2), room.x + size.x / 2);
    board->SetAnchoredPosition({middle - tip.x, isBelow ? -gap - size.y : gap});
    tail->SetAnchoredPosition({0, isBelow ? -tailRoot : tailRoot});
    tail->SetLocalAngle(isBelow ? 180 : 0);
}
