#include "game/liveops/milestones/LiveopsCraftingPoint.h"

#include "game/liveops/milestones/LiveopsCrafting.h"

REGISTER(LiveopsCraftingPoint)

void LiveopsCraftingPoint::OnEnabled() {
    pointGO->SetActive(false);
    const LiveopsCraftingController& event = LiveopsCraftingController::Instance();
    if (!event.IsActive()) return;
    DelayInvoke([this, &event] {  // delayed, because the card gets its recipe after this call
        const int points = event.IsActive() && toolUI->IsLevelPlayerEnough() ? event.PointsFor(toolUI->ID()) : 0;
        pointGO->SetActive(points > 0);
        textQuantity->SetText("x" + std::to_string(points));
    });
}
