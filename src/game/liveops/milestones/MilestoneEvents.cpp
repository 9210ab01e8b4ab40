#include "game/liveops/milestones/MilestoneEvents.h"

#include "game/catalog/items/ConfigWrapperItem.h"

// Each product is rounded to a float before it is rounded up.
int LiveopsCraftingController::PointsFor(std::string_view craftedId) const {
    const float points = ConfigWrapperItem::GetItemCost(craftedId) * Config()->rate;
    return int(std::ceil(points));
}

int LiveopsExpController::PointsFor(int experience) const {
    const float points = Config()->rate * float(experience);
    return int(std::ceil(points));
}
