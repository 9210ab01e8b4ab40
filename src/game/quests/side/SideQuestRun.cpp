#include "game/quests/side/SideQuestRun.h"

#include "game/catalog/quests/ConfigWrapperQuest.h"
#include "game/core/Constants.h"
#include "game/core/Contains.h"
#include "game/core/Utils.h"
#include "game/rewards/Rewards.h"
#include "game/save/DataController.h"
#include "game/save/TimeManager.h"
#include "game/save/events/EventClockGuard.h"
#include "game/save/offers/DataWrapperIAP.h"
#include "game/save/quests/DataWrapperQuest.h"
#include "game/store/PurchaseHandler.h"

namespace {
constexpr std::int64_t secondsAnHour = 3600;

int SavedNumberOf(int milestone, bool isPremium) { return isPremium ? 1000 + milestone : milestone; }
std::string SourceOf(const SideQuestState& run) { return "side_quest_" + std::to_string(run.mapId); }

// The store may confirm the purchase of a pass only after its run has ended.
const PurchaseHandler latePass("side_quest_pass_", [](const std::string& packName) {
    for (const auto& state : RecordList<SideQuestState>(DataController::Data().sideQuestStates))
        if (const SideQuestRun run(state->mapId); run && state->completed && run.data->premiumPackName == packName)
            run.GiveRewardsLeft(true);
});
}

SideQuestRun::SideQuestRun(int mapId)
    : data(ConfigWrapperQuest::GetSideQuestData(mapId)), state(DataWrapperQuest::GetSideQuestByMap(mapId)) {}

std::int64_t SideQuestRun::LifeTime() const { return data->lifeTime * secondsAnHour; }
std::int64_t SideQuestRun::EndTime() const { return EventClockGuard::EffectiveStart(state->initTimeStamp) + LifeTime(); }
bool SideQuestRun::IsRunning() const { return EndTime() > TimeManager::UnixTimeNow(); }

// Replaces a start in the future, saved by a clock that was ahead, with the time from which the run was really counted.
void SideQuestRun::Complete() const {
    state->initTimeStamp = EventClockGuard::EffectiveStart(state->initTimeStamp);
    state->completed = true;
}

// A run that began while the clock was ahead counts from the end of the first right day. If that is today, the saved start is up to a day
// ahead. The rewards that were reached have been given, but not marked.
void SideQuestRun::ResumeIfEndedEarly() const {
    const std::int64_t age = TimeManager::UnixTimeNow() - state->initTimeStamp;
    if (!state->completed || age < -Utils::secondsADay || age >= LifeTime()) return;
    for (int i = 0; IsReached(i); ++i)
        for (const bool isPremium : {false, true})
            if (!IsReceived(i, isPremium) && (!isPremium || HasPremium())) MarkReceived(i, isPremium);
    state->completed = IsAllReceived();
}

bool SideQuestRun::HasPremium() const { return DataWrapperIAP::HasBoughtPack(data->premiumPackName); }

Record<SideQuestElementState> SideQuestRun::StateOf(const QuestData& quest) const {
    if (const auto saved = FindById(state->quests, quest.id)) return saved;
    return state->quests.emplace_back(std::make_shared<SideQuestElementState>(quest.id));
}

bool SideQuestRun::CanClaim(const QuestData& quest) const {
    const auto saved = StateOf(quest);
    return !saved->hasReceiveReward && saved->progress >= quest.requirement.count;
}

bool SideQuestRun::HasQuestToClaim() const {
    return std::ranges::any_of(data->quests, [this](const QuestData& quest) { return CanClaim(quest); });
}

bool SideQuestRun::FillMilestone() const {
    const int remaining = PointsNeeded() - state->progress;
    if (state->currentPoint < remaining) {
        state->progress += std::exchange(state->currentPoint, 0);
        return false;
    }
    state->currentPoint -= remaining;
    ++state->currentMilestone;
    state->progress = IsTrackFull() ? PointsNeeded() : 0;
    return true;
}

const SideQuestRewardData& SideQuestRun::RewardOf(int milestone, bool isPremium) const {
    const SideQuestMilestoneData& rewards = data->milestones.at(std::size_t(milestone));
    return isPremium ? rewards.rewardPremium : rewards.rewardNormal;
}

bool SideQuestRun::IsReceived(int milestone, bool isPremium) const {
    return Contains(state->rewardReceived, SavedNumberOf(milestone, isPremium));
}

void SideQuestRun::MarkReceived(int milestone, bool isPremium) const {
    state->rewardReceived.push_back(SavedNumberOf(milestone, isPremium));
}

bool SideQuestRun::HasRewardToClaim() const {
    for (int i = 0; IsReached(i) && !RewardOf(i, false).id.empty(); ++i)
        if (!IsReceived(i, false)) return true;
    for (int i = 0; IsReached(i) && HasPremium(); ++i)
        if (!IsReceived(i, true)) return true;
    return false;
}

bool SideQuestRun::IsAllReceived() const {
    for (int i = 0; i < MilestoneCount(); ++i)
        if (!IsReceived(i, true) || (!IsReceived(i, false) && !RewardOf(i, false).id.empty())) return false;
    return true;
}

// Points that are not enough for one milestone are tried on the next one, which helps the player if that one is cheaper.
void SideQuestRun::CompleteAllQuest() const {
    for (const QuestData& quest : data->quests) {
        if (!CanClaim(quest)) continue;
        StateOf(quest)->hasReceiveReward = true;
        state->currentPoint += PointsOf(quest).count;
    }
    for (int i = std::max(0, state->currentMilestone); i < MilestoneCount(); ++i) {
        const int remaining = data->milestones[std::size_t(i)].point - state->progress;
        if (state->currentPoint < remaining) continue;
        state->currentPoint -= remaining;
        state->progress = 0;
        ++state->currentMilestone;
    }
    DataController::SaveData(true);
}

std::vector<SideQuestPrize> SideQuestRun::GiveRewardsLeft(bool isPremium) const {
    const std::string group(isPremium ? Constants::GroupVyr::INAPP : Constants::GroupVyr::INGAME);
    std::vector<SideQuestPrize> prizes;
    for (int i = 0; IsReached(i); ++i) {
        const SideQuestRewardData& reward = RewardOf(i, isPremium);
        if (reward.id.empty() || IsReceived(i, isPremium)) continue;
        prizes.push_back({{reward.id, reward.quantity}, isPremium});
        Rewards::Give({{prizes.back().item}, SourceOf(*state), group});
    }
    return prizes;
}
