// An island's side quests as they stand for this player: the catalogue's record and the saved one, with the rules that
// icon, panel and rewards share. Copies mean the same run.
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
    // Empty where the island has none, or the player has not been there.
    explicit SideQuestRun(int mapId);
    explicit operator bool() const { return data && state && !data->milestones.empty(); }

    std::int64_t LifeTime() const;  // seconds
    std::int64_t EndTime() const;
    bool IsRunning() const;
    // Its time is up. But a clock that was ahead may have ended it too early: then it is taken up again.
    void Complete() const;
    void TakeUpAgain() const;
    bool HasPremium() const;

    // --- Quests ---
    static const CountObject& PointsOf(const QuestData& quest) { return quest.rewards.front(); }
    // Made when the catalogue has gained the quest since the run began.
    Record<SideQuestElementState> StateOf(const QuestData& quest) const;
    bool CanClaim(const QuestData& quest) const;
    bool HasQuestToClaim() const;

    // --- Milestones ---
    int MilestoneCount() const { return int(data->milestones.size()); }
    int CurrentMilestoneClamped() const { return std::clamp(state->currentMilestone, 0, MilestoneCount() - 1); }
    int PointsNeeded() const { return data->milestones[std::size_t(CurrentMilestoneClamped())].point; }  // by the one being filled
    bool IsReached(int milestone) const { return milestone < std::min(state->currentMilestone, MilestoneCount()); }
    bool IsTrackFull() const { return state->currentMilestone >= MilestoneCount(); }
    // Moves claimed points into the milestone being filled; true when that completes it.
    bool FillMilestone() const;

    // --- Rewards ---
    const SideQuestRewardData& RewardOf(int milestone, bool isPremium) const;
    bool IsReceived(int milestone, bool isPremium) const;
    void MarkReceived(int milestone, bool isPremium) const;
    bool HasRewardToClaim() const;
    bool IsAllReceived() const;

    // --- When the time is up ---
    // Claims the finished quests and spends their points.
    void CompleteAllQuest() const;
    // Hands over what is reached and not received on one track.
    std::vector<SideQuestPrize> GiveRewardsLeft(bool isPremium) const;

    Found<SideQuestMapData> data;
    Record<SideQuestState> state;
};
