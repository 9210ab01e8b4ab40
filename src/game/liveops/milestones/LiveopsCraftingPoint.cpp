#include "game/liveops/milestones/LiveopsCraftingPoint.h"

#include "game/liveops/milestones/CraftingLadder.h"

REGISTER(LiveopsCraftingPoint)

void LiveopsCraftingPoint::OnEnabled() {
    pointGO->SetActive(false);
    const LiveopsCraftingController& event = LiveopsCraftingController::Instance();
    if (!event.IsActive()) return;
    DelayInvoke([this, &event] {  // the card knows its recipe by then
        const int points = event.IsActive() && toolUI->IsLevelPlayerEnough() ? event.PointsFor(toolUI->ID()) : 0;
        pointGO->SetActive(points > 0);
        textQuantity->SetText("x" + std::to_string(points));
    });
}
