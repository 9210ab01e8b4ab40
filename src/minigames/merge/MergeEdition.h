// A merge game: finished quests bring pieces, and two that are alike become the next one. It is won with the last piece of the
// main chain. What is left on the board at the end is paid for what it is worth.
//
// A drop or a tap decides: merge, milestone, prize and final reward are the player's when the call returns.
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
    // What a move has brought beside the move itself.
    struct Gains {
        struct Milestone {
            int level;
            std::vector<RewardAny> rewards;
        };
        std::vector<Milestone> milestones;
        std::optional<RewardAny> finalReward;
    };
    Gains Settle(const Merge::Move& move);
    std::vector<RewardAny> Collect(Vector2Int cell);
    // Won, and nothing is left to take: the player may go home.
    bool IsEmptied();

    bool IsWon() const override;
    int HighestMain() const { return Data().HighestLevel(Merge::EntityEnum::Main); }
    const std::vector<Merge::MilestoneConfig>& Milestones() const { return rewards->milestones; }

    // --- What it is fed with ---
    void OnQuestCompleted(const std::string& quest) override;
    const std::vector<Merge::QuestMergeRate>& QuestRates() const { return questRates; }
    const Merge::QuestMergeRate* RateOf(int questExp) const;  // null for a quest that brings nothing
    static int PiecesOf(const Merge::QuestMergeRate& rate, int questExp);
    void AddPieces(Merge::EntityEnum type, int level, int count);
    // Two, which the lesson merges. Who knows it has them from the beginning.
    void GiveFirstPieces() { AddPieces(Merge::EntityEnum::Main, 1, 2); }
    void Begin() override;

    // --- The sale ---
    SaleLadder& Sale() { return IsSaleForVideos() ? videoSale : sale; }
    bool IsSaleForVideos() const { return Data().saleType == "Ads"; }
    // Videos for who has never paid; chosen once the sale begins.
    void ChooseSale();
    int AdsNeeded() const;
    std::string AdsName() const { return rewards->saleAdsConfig.adsName; }
    std::vector<RewardAny> OnWatched();
    void SettlePack(const std::string& packName) override { sale.SettlePack(packName, !IsSaleForVideos()); }
    std::vector<RewardAny> Presents() const override { return sale.Unclaimed(); }

    void LoadCatalogues(const std::string& event) override;
    using Edition::Pictured;
    RewardAny Pictured(const RewardAny& reward) const override;
    bool EndsOnTheIsland() const override { return true; }
    int Waiting() const override { return int(Data().itemsInPool.size()); }

protected:
    bool TakeOwn(const RewardAny& reward) override;
    Reward PayEnd() override;
    std::string ShortTextOf(const MinigameRecord& of) const override;
    std::vector<CounterItem> EndCounters(std::int64_t days) override;
    // The board with which a run begins.
    void DealStartBoard(Merge::MergeGameData& data) const;

private:
    std::vector<CountObject> LeftoverRewards();

    const MergeRow& merge;
    std::optional<Merge::ConfigMergeRewards> rewards;
    std::optional<Merge::ConfigMergeEntity> pieceConfig;
    std::vector<Merge::QuestMergeRate> questRates;
    Merge::PieceCatalogue pieces;
    SaleLadder sale, videoSale;
};

// With one of the two forms of the record.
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
