// Eats so many of a dish at the family's table, along with all else in the larder.
#pragma once

#include "debug/bot/tasks/AutoPlayQuest.h"

class AutoPlayConsumeItemQuest : public AutoPlayQuest {
private:
    void Work() override;

    DESCRIBE(AutoPlayConsumeItemQuest, AutoPlayQuest)
};
