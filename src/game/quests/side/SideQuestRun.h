// An island's side quests for this player: their configuration and their saved state, with the rules that icon,
// panel and rewards share. All copies use the same state.
#pragma once

#include "game/catalog/Found.h"
#include "game/catalog/quests/SideQuestMapData.h"
#include "game/save/quests/QuestStates.h"

struct SideQuestPrize {
    CountObject item;
    bool isPremium = false;
    FIELDS(SideQuestPrize, item, isPremium)
};

class SideQuestRun {
public:
    SideQuestRun() = default;
    // Empty if the island has no side quests, or the player has never been there.
    explicit SideQuestRun(int mapId);
    explicit operator bool() const { return data && state && !data->milestones.empty(); }

    std::int64_t LifeTime() const;  // seconds
    std::int64_t EndTime() const;
    bool IsRunning() const;
    // Complete ends the run when its time is up. If a clock that was ahead has ended it too early, ResumeIfEndedEarly resumes it.
    void Complete() const;
    void ResumeIfEndedEarly() const;
    bool HasPremium() const;

    // --- Quests ---
    static const CountObject& PointsOf(const QuestData& quest) { return quest.rewards.front(); }
    // Created here if the quest was added to the catalogue after the run began.
    Record<SideQuestElementState> StateOf(const QuestData& quest) const;
    bool CanClaim(const QuestData& quest) const;
    bool HasQuestToClaim() const;

    // --- Milestones ---
    int MilestoneCount() const { return int(data->milestones.size()); }
    int CurrentMilestoneClamped() const { return std::clamp(state->currentMilestone, 0, MilestoneCount() - 1); }
    int PointsNeeded() const { return data->milestones[std::size_t(CurrentMilestoneClamped())].point; }  // for the current milestone
    bool IsReached(int milestone) const { return milestone < std::min(state->currentMilestone, MilestoneCount()); }
    bool IsTrackFull() const { return state->currentMilestone >= MilestoneCount(); }
    // Moves claimed points into the current milestone. Returns true if that completes it.
    bool FillMilestone() const;

    // --- Rewards ---
    const SideQuestRewardData& RewardOf(int milestone, bool isPremium) const;
    bool IsReceived(int milestone, bool isPremium) const;
    void MarkReceived(int milestone, bool isPremium) const;
    bool HasRewardToClaim() const;
    bool IsAllReceived() const;

    // --- End of the run ---
    // Claims the finished quests and spends their points.
    void CompleteAllQuest() const;
    // Gives the rewards that were reached and not received: the free ones, or those of the pass. Does not mark them as received, so
    // a second call would give them again.
    std::vector<SideQuestPrize> GiveRewardsLeft(bool isPremium) const;

    Found<SideQuestMapData> data;
    Record<SideQuestState> state;
};
