#include "game/liveops/milestones/LiveopsExp.h"

#include "game/liveops/line/LiveopsMetaController.h"
#include "game/liveops/milestones/MilestoneAdapter.h"
#include "game/liveops/milestones/MilestoneIcon.h"

namespace {
class ExpAdapter : public MilestoneAdapter, public RunSingleton<ExpAdapter> {
public:
    ExpAdapter() : MilestoneAdapter(LiveopsExpController::Instance(), {QenMessageType::OnReceiveItem}) {}

protected:
    void OnGameMessage(const Message& message) override {
        if (message.type == QenMessageType::OnReceiveItem && message.Get<std::string>(0) == Constants::ID::EXP_ID)
            ladder.AddPoint(LiveopsExpController::Instance().PointsFor(message.Get<int>(1)));
    }
};
const LineEventRegistration<LiveopsExpController, ExpAdapter> expRegistration;
}

class LiveopsExpIconController : public IconOf<MilestoneIcon, LiveopsExpController, LiveopsExpUI> {
    DESCRIBE(LiveopsExpIconController, MilestoneIcon)
};

REGISTER(LiveopsExpUI)
REGISTER(LiveopsExpIconController)

// The product is rounded to a float before it is rounded up.
int LiveopsExpController::PointsFor(int experience) const {
    const float points = Config()->rate * float(experience);
    return int(std::ceil(points));
}
