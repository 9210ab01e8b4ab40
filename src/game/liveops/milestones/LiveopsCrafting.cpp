#include "game/liveops/milestones/LiveopsCrafting.h"

#include "game/catalog/items/ConfigWrapperItem.h"
#include "game/liveops/line/LiveopsMetaController.h"
#include "game/liveops/milestones/MilestoneAdapter.h"
#include "game/liveops/milestones/MilestoneIcon.h"
#include "game/save/island/CraftState.h"

namespace {
class CraftingAdapter : public MilestoneAdapter, public RunSingleton<CraftingAdapter> {
public:
    CraftingAdapter() : MilestoneAdapter(LiveopsCraftingController::Instance(), {QenMessageType::OnCollectToolCraft}) {}

protected:
    void OnGameMessage(const Message& message) override {
        if (message.type != QenMessageType::OnCollectToolCraft) return;
        const int points = LiveopsCraftingController::Instance().PointsFor(message.Get<std::shared_ptr<CraftState>>(0)->id);
        ladder.AddPoint(points);
        FlyPoints("liveops_crafting_point", points);
    }
};
const LineEventRegistration<LiveopsCraftingController, CraftingAdapter> craftingRegistration;
}

class LiveopsCraftingIconController : public IconOf<MilestoneIcon, LiveopsCraftingController, LiveopsCraftingUI> {
    DESCRIBE(LiveopsCraftingIconController, MilestoneIcon)
};

REGISTER(LiveopsCraftingUI)
REGISTER(LiveopsCraftingIconController)

// The product is rounded to a float before it is rounded up.
int LiveopsCraftingController::PointsFor(std::string_view craftedId) const {
    const float points = ConfigWrapperItem::GetItemCost(craftedId) * Config()->rate;
    return int(std::ceil(points));
}
