// Eats a number of a dish at the family's table, together with all other food in the larder.
#pragma once

#include "debug/bot/tasks/AutoPlayQuest.h"

class AutoPlayConsumeItemQuest : public AutoPlayQuest {
private:
    void Work() override;

    DESCRIBE(AutoPlayConsumeItemQuest, AutoPlayQuest)
};
