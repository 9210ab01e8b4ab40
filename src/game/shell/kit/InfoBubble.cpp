#include "game/shell/kit/InfoBubble.h"

#include "game/shell/RunningTutorial.h"
#include "runtime/ui/Pointer.h"

REGISTER(InfoBubble)

void InfoBubble::OnFrame() {
    if (Pointer::WasPressed() && !RunningTutorial::Any()) Object().SetActive(false);
}

// Places the bubble above the tapped object, or below it if it fits only there. Near the left or right edge, the tail still
// points at the object while the rest stays within the parent.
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
