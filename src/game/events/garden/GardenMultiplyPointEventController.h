// Icon of the mini event that doubles the points for the third garden. The event is skipped in the loop unless that
// garden is running. The points themselves are doubled by GardenEventIcon.
#pragma once

#include "game/liveops/mini/MiniEventController.h"

class GardenMultiplyPointEventController : public MiniEventController {
public:
    Routine IECheckEnable() override;
    void OnFrame() override;
    static bool HasGardenActive();

private:
    DESCRIBE(GardenMultiplyPointEventController, MiniEventController)
};
