// The rules of the egg mine. A claw swings over buried eggs. A tap uses a hook and drops the claw; the first object that it touches is
// worth points. When a level's target is reached, the next level begins.
//
// `Claim` books everything at the moment of the touch: points, prizes, what is left in the earth, and the next level. The board only
// shows the catch on its way up.
#pragma once

#include "minigames/eggminer/EggField.h"
#include "minigames/eggminer/MinerGameData.h"
#include "minigames/eggminer/MinerRows.h"
#include "minigames/kit/EditionWith.h"
#include "minigames/kit/EnergyEdition.h"
#include "minigames/kit/SaleLadder.h"

class MinerEdition : public EditionWith<MinerGameData, EnergyEdition> {
public:
    explicit MinerEdition(const MinerRow& row);
    const std::string& FinalDecoration() const { return miner.finalDecoration; }

    // --- The field ---
    // Returns what is left in the earth of the current level.
    EggsMiner::EggField RemainingField() const;
    // Uses one hook, or none if `amount` is 0; both are reported as one use. Returns false if there is no hook.
    bool UseHook(int amount = 1);
    struct Catch {
        int points = 0;
        std::optional<RewardAny> reward;      // from a bubble or a mystery egg
        int levelDone = 0;                    // the level that this catch has completed, or 0
        std::vector<RewardAny> levelRewards;  // the rewards of that level
    };
    Catch Claim(EggsMiner::EggField& field, std::shared_ptr<EggsMiner::Egg> egg);

    const EggsMiner::ConfigEggsMinerReward& Catalogue() const { return *rewards; }

    // --- Levels ---
    int PointTarget(int level) const { return rewards->GetMilestoneConfig(level).pointTarget; }
    const std::vector<RewardAny>& RewardsOf(int level) const { return rewards->GetMilestoneConfig(level).rewards; }
    bool IsWon() const override { return Record().level > EggsMiner::levels; }
    void CheatSetLevel(int level) override;
    // After a victory, the end pays for unused hooks instead.
    std::vector<CountObject> LostAtEnd() const override { return IsWon() ? std::vector<CountObject>() : EnergyEdition::LostAtEnd(); }
    std::string LevelName() const { return "Level_" + std::to_string(Record().level); }

    SaleLadder& Sale() { return sale; }
    void OnPackPaid(const std::string& packName) override { sale.OnPackPaid(packName); }
    std::vector<RewardAny> UnclaimedFreeBundles() const override { return sale.Unclaimed(); }

    void LoadCatalogues(const std::string& event) override;
    std::string ToolId() const override { return std::string(EggsMiner::hookId); }
    std::string VideoName() const override { return miner.video; }

protected:
    int& Energy() override { return Record().energyConsumed; }
    bool AddOwnItem(const RewardAny& reward) override;
    Reward PayEnd() override;
    std::vector<CounterItem> EndCounters(std::int64_t days) override;

private:
    void CompleteLevel(Catch& won);

    const MinerRow& miner;
    std::optional<EggsMiner::ConfigEggsMinerReward> rewards;
    SaleLadder sale;
};
