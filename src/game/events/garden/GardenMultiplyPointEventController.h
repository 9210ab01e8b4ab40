// Icon of the mini event that doubles the points for the third garden. The event is skipped in the loop unless that
// garden is running. The points themselves are doubled by GardenEventIcon.
#pragma once

#include "game/liveops/mini/MiniEventController.h"

class GardenMultiplyPointEventController : public MiniEventController {
public:
    Routine IECheckEnable() override;
    void OnFrame() override;
    static bool HasGardenActive();

protected:
    void Count(const std::string&, int) const override {}  // the garden has its own reports

private:
    DESCRIBE(GardenMultiplyPointEventController, MiniEventController)
};
