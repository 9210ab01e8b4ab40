#include "game/liveops/milestones/LiveopsExplore.h"

#include "game/catalog/quests/ConfigWrapperQuest.h"
#include "game/liveops/line/LineEventIcon.h"
#include "game/liveops/line/LiveopsConstants.h"
#include "game/liveops/line/LiveopsMetaController.h"
#include "game/liveops/milestones/MilestoneAdapter.h"
#include "game/quests/main/QuestPanel.h"
#include "game/rewards/ItemProp.h"

namespace {
// While the event runs, each quest in the quest list shows how many points it gives.
class ExploreAdapter : public MilestoneAdapter, public RunSingleton<ExploreAdapter> {
public:
    ExploreAdapter();

protected:
    void OnGameMessage(const Message& message) override;
    bool OpensPopup() const override { return false; }

private:
    void ShowTag() { QuestElement::eventRewardsData->Add(event.name, Tag()); }
    void HideTag() { QuestElement::eventRewardsData->Remove(event.name); }
    EventReward Tag() const;
};
const LineEventRegistration<LiveopsExploreController, ExploreAdapter> exploreRegistration;

ExploreAdapter::ExploreAdapter() : MilestoneAdapter(LiveopsExploreController::Instance(), {QenMessageType::OnCompleteQuest}) {
    event.onStartEvent.Add(this, &ExploreAdapter::ShowTag);
    event.onContinueEvent.Add(this, &ExploreAdapter::ShowTag);
    event.onEndEvent.Add(this, &ExploreAdapter::HideTag);
    event.onDispose.Add(this, &ExploreAdapter::HideTag);
    event.onOverrideConfig.Add(this, [this] {
        HideTag();
        ShowTag();
    });
}

EventReward ExploreAdapter::Tag() const {
    constexpr int fewestPointsAQuest = 10;
    return {std::string(LiveopsConstants::EXPLORE_POINT_ID), ladder.Config()->rate, fewestPointsAQuest};
}

void ExploreAdapter::OnGameMessage(const Message& message) {
    if (message.type != QenMessageType::OnCompleteQuest) return;
    const std::string& id = message.Get<std::string>(0);
    const auto quest = ConfigWrapperQuest::GetQuestData(id);
    const int points = Tag().GetAmount(quest ? quest->exp : 0);
    const auto row = QuestPanel::HasInstance() ? QuestPanel::Instance()->GetQuestElement(id) : Handle<QuestElement>();
    if (row && event.Icon())
        ItemProp::SpawnTo(event.Icon()->Object(), {LiveopsConstants::EXPLORE_POINT_ID, points}, row->Object().Position(), true);
    ladder.AddPoint(points);
}
}
