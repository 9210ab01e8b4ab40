// The mini event that doubles what quests bring to the third garden. Without that garden its turn in the loop is passed over.
// What it does, the garden's icon does.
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
