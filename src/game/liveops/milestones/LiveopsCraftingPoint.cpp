#include "game/liveops/milestones/LiveopsCraftingPoint.h"

#include "game/liveops/milestones/MilestoneEvents.h"

REGISTER(LiveopsCraftingPoint)

void LiveopsCraftingPoint::OnEnabled() {
    pointGO->SetActive(false);
    const LiveopsCraftingController& event = LiveopsCraftingController::Instance();
    if (!event.IsActive()) return;
    DelayInvoke([this, &event] {  // the card knows its recipe by then
        if (!event.IsActive()) return;
        pointGO->SetActive(true);
        textQuantity->SetText("x" + std::to_string(event.PointsFor(toolUI->ID())));
    });
}
