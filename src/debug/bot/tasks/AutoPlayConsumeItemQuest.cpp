#include "debug/bot/tasks/AutoPlayConsumeItemQuest.h"

#include "debug/bot/AutoPlaySteps.h"
#include "game/crafting/dining/EatingUI.h"
#include "game/save/player/DataWrapperItem.h"

REGISTER(AutoPlayConsumeItemQuest)

void AutoPlayConsumeItemQuest::Work() {
    const CountObject dish = Requirement();
    if (const int missing = dish.count - DataWrapperItem::GetItem(dish.id); missing > 0) AutoPlaySteps::Receive(dish.id, missing);
    else if (AutoPlaySteps::IsOpen<EatingUI>()) AutoPlaySteps::EatEverything();
    else AutoPlaySteps::OpenTable();
}
