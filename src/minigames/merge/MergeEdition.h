// The rules of a merge game. Completed quests bring pieces, and two equal pieces merge into one of the next level. The player wins with
// the last piece of the main chain. At the end of the run, the remaining pieces are paid out.
//
// Each drop or tap is booked in one call: the merge, the milestones and the final reward. The board only shows the result.
#pragma once

#include "minigames/kit/EditionWith.h"
#include "minigames/kit/SaleLadder.h"
#include "minigames/merge/MergeBoardRules.h"
#include "minigames/merge/MergeRows.h"

class MergeEdition : public Edition {
public:
    MergeEdition(const EditionRow& edition, std::shared_ptr<MinigameRecord> record, const MergeRow& row);
    Merge::MergeGameData& Data() { return static_cast<Merge::MergeGameData&>(Record()); }
    const Merge::MergeGameData& Data() const { return static_cast<const Merge::MergeGameData&>(Record()); }
    const MergeRow& Rules() const { return merge; }
    const Merge::PieceCatalogue& Pieces() const { return pieces; }

    // --- The board ---
    Merge::Board Board() { return {Data(), pieces}; }
    // The rewards of a move.
    struct Gains {
        struct Milestone {
            int level;
            std::vector<RewardAny> rewards;
        };
        std::vector<Milestone> milestones;
        std::optional<RewardAny> finalReward;
    };
    // Gives the rewards of a move, and calls `Changed`.
    Gains GiveGains(const Merge::Move& move);
    std::vector<RewardAny> Collect(Vector2Int cell);
    // True if the player has won and no reward is left to take.
    bool IsEmptied();

    bool IsWon() const override;
    int HighestMain() const { return Data().HighestLevel(Merge::EntityEnum::Main); }
    const std::vector<Merge::MilestoneConfig>& Milestones() const { return rewards->milestones; }

    // --- New pieces ---
    void OnQuestCompleted(const std::string& quest) override;
    const std::vector<Merge::QuestMergeRate>& QuestRates() const { return questRates; }
    const Merge::QuestMergeRate* RateOf(int questExp) const;  // null for a quest that brings nothing
    static int PiecesOf(const Merge::QuestMergeRate& rate, int questExp);
    void AddPieces(Merge::EntityEnum type, int level, int count);
    // The two pieces that the first lesson merges. A player without lessons has them from the start.
    void GiveFirstPieces() { AddPieces(Merge::EntityEnum::Main, 1, 2); }
    void Begin() override;

    // --- The sale ---
    SaleLadder& Sale() { return IsSaleForVideos() ? videoSale : sale; }
    bool IsSaleForVideos() const { return Data().saleType == "Ads"; }
    // Called whenever the board opens. Decides once the sale is open: it is for videos if the player has never bought anything.
    void ChooseSale();
    int AdsNeeded() const;
    std::string AdsName() const { return rewards->saleAdsConfig.adsName; }
    std::vector<RewardAny> OnWatched();
    void OnPackPaid(const std::string& packName) override { sale.OnPackPaid(packName, !IsSaleForVideos()); }
    std::vector<RewardAny> UnclaimedFreeBundles() const override { return sale.Unclaimed(); }

    void LoadCatalogues(const std::string& event) override;
    using Edition::WithPictureId;
    RewardAny WithPictureId(const RewardAny& reward) const override;
    bool EndsOnTheIsland() const override { return true; }
    int ReadyCount() const override { return int(Data().itemsInPool.size()); }
    int UsualLength() const override { return usualLength; }

protected:
    bool AddOwnItem(const RewardAny& reward) override;
    Reward PayEnd() override;
    std::string ShortTextOf(const MinigameRecord& of) const override;
    std::vector<CounterItem> EndCounters(std::int64_t days) override;
    // Fills the board for the start of a run.
    void DealStartBoard(Merge::MergeGameData& data) const;

private:
    std::vector<CountObject> LeftoverRewards();

    const MergeRow& merge;
    std::optional<Merge::ConfigMergeRewards> rewards;
    std::optional<Merge::ConfigMergeEntity> pieceConfig;
    std::vector<Merge::QuestMergeRate> questRates;
    int usualLength = 0;
    Merge::PieceCatalogue pieces;
    SaleLadder sale, videoSale;
};

// A merge edition with one of the two record types.
template<class Data>
class MergeEditionOf : public EditionWith<Data, MergeEdition> {
public:
    using EditionWith<Data, MergeEdition>::EditionWith;

protected:
    std::shared_ptr<MinigameRecord> NewRecord() const override {
        const auto record = std::make_shared<Data>();
        this->DealStartBoard(*record);
        return record;
    }
};
