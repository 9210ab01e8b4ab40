#include "game/events/garden/GardenMultiplyPointEventController.h"

#include "game/events/garden/GardenRun.h"
#include "game/save/events/DataWrapperMiniEvent.h"

REGISTER(GardenMultiplyPointEventController)

bool GardenMultiplyPointEventController::HasGardenActive() {
    const auto run = GardenRun::Active();
    return GardenRun::HasTime(run) && run->id == GardenRun::gardenWithDoublePoints;
}

Routine GardenMultiplyPointEventController::IECheckEnable() {
    if (HasGardenActive()) co_return co_await MiniEventController::IECheckEnable();
    const auto next = DataWrapperMiniEvent::GetCurrentEventLoopConfig();
    if (next && next->id == GardenRun::doublePoints) DataWrapperMiniEvent::SkipEvent();
    Destroy(Object());
}

// Removes the icon when the garden ends. The player could otherwise restart the mini event for a garden that is over.
void GardenMultiplyPointEventController::OnFrame() {
    if (!HasGardenActive()) Destroy(Object());
}
