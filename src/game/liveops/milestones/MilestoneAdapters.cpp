#include "game/liveops/milestones/MilestoneAdapters.h"

#include "game/catalog/quests/ConfigWrapperQuest.h"
#include "game/liveops/line/LineEventIcon.h"
#include "game/liveops/line/LiveopsConstants.h"
#include "game/liveops/line/LiveopsMetaController.h"
#include "game/quests/main/QuestPanel.h"
#include "game/rewards/ItemProp.h"
#include "game/save/GameUtils.h"
#include "game/save/island/CraftState.h"

namespace {
const LineEventRegistration<LiveopsExpController, ExpAdapter> expRegistration;
const LineEventRegistration<LiveopsCraftingController, CraftingAdapter> craftingRegistration;
const LineEventRegistration<LiveopsExploreController, ExploreAdapter> exploreRegistration;

constexpr int fewestPointsAQuest = 10;
}

MilestoneAdapter::MilestoneAdapter(MilestoneEvent& ladder, std::initializer_list<QenMessageType> heard)
    : EventAdapter(ladder, heard), ladder(ladder) {
    ladder.onLevelUpMilestone.Add(this, [this] { Count("milestone_" + std::to_string(this->ladder.Data()->currentMilestone)); });
}

EventFarewell MilestoneAdapter::Farewell() const {
    const std::string ending = ladder.LineData()->isComplete ? "liveops_complete_" : "liveops_end_";
    return {GameUtils::GetTranslateText(ending + "title"), GameUtils::GetTranslateText(ending + "des"), {}, {}, ladder.Leftovers()};
}

void CraftingAdapter::Hear(const Message& message) {
    if (message.type != QenMessageType::OnCollectToolCraft) return;
    const int points = LiveopsCraftingController::Instance().PointsFor(message.Get<std::shared_ptr<CraftState>>(0)->id);
    ladder.AddPoint(points);
    FlyPoints("liveops_crafting_point", points);
}

void ExpAdapter::Hear(const Message& message) {
    if (message.type == QenMessageType::OnReceiveItem && message.Get<std::string>(0) == Constants::ID::EXP_ID)
        ladder.AddPoint(LiveopsExpController::Instance().PointsFor(message.Get<int>(1)));
}

// --- Quests ---

static EventReward TagOf(const MilestoneEvent& ladder) {
    return {std::string(LiveopsConstants::EXPLORE_POINT_ID), ladder.Config()->rate, fewestPointsAQuest};
}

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

void ExploreAdapter::ShowTag() { QuestElement::eventRewardsData->Add(event.name, TagOf(ladder)); }
void ExploreAdapter::HideTag() { QuestElement::eventRewardsData->Remove(event.name); }

void ExploreAdapter::Hear(const Message& message) {
    if (message.type != QenMessageType::OnCompleteQuest) return;
    const std::string& id = message.Get<std::string>(0);
    const auto quest = ConfigWrapperQuest::GetQuestData(id);
    const int points = TagOf(ladder).GetAmount(quest ? quest->exp : 0);
    const auto row = QuestPanel::HasInstance() ? QuestPanel::Instance()->GetQuestElement(id) : Handle<QuestElement>();
    if (row && event.Icon())
        ItemProp::SpawnTo(event.Icon()->Object(), {LiveopsConstants::EXPLORE_POINT_ID, points}, row->Object().Position(), true);
    ladder.AddPoint(points);
}
