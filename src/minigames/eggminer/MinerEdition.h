// The rules of the egg mine. A claw swings over buried eggs; a tap takes a hook and lets it drop. What it touches first is
// worth points, and enough of them open the next level.
//
// The moment of the touch decides: what lies in the earth, points, prizes and the next level are the record's when `Claim`
// returns. The board only shows the catch on its way up.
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
    // What still lies in the earth of the level.
    EggsMiner::EggField Dig() const;
    // Takes so many hooks, 0 or 1, and counts for the reports, also for 0. False, and nothing happens, without a hook.
    bool UseHook(int amount = 1);
    struct Catch {
        int points = 0;
        std::optional<RewardAny> reward;      // of a bubble or a mystery egg
        int levelDone = 0;                    // the level that it has completed
        std::vector<RewardAny> levelRewards;  // and what that gave
    };
    Catch Claim(EggsMiner::EggField& field, std::shared_ptr<EggsMiner::Egg> egg);

    const EggsMiner::ConfigEggsMinerReward& Catalogue() const { return *rewards; }

    // --- Levels ---
    int PointTarget(int level) const { return rewards->GetMilestoneConfig(level).pointTarget; }
    const std::vector<RewardAny>& RewardsOf(int level) const { return rewards->GetMilestoneConfig(level).rewards; }
    bool IsWon() const override { return Record().level > EggsMiner::levels; }
    void CheatSetLevel(int level) override;
    // Who has won is paid for them.
    std::vector<CountObject> LostAtEnd() const override { return IsWon() ? std::vector<CountObject>() : EnergyEdition::LostAtEnd(); }
    std::string LevelName() const { return "Level_" + std::to_string(Record().level); }

    SaleLadder& Sale() { return sale; }
    void SettlePack(const std::string& packName) override { sale.SettlePack(packName); }
    std::vector<RewardAny> Presents() const override { return sale.Unclaimed(); }

    void LoadCatalogues(const std::string& event) override;
    std::string ToolId() const override { return std::string(EggsMiner::hookId); }
    std::string VideoName() const override { return miner.video; }

protected:
    int& Energy() override { return Record().energyConsumed; }
    bool TakeOwn(const RewardAny& reward) override;
    Reward PayEnd() override;
    std::vector<CounterItem> EndCounters(std::int64_t days) override;

private:
    void CompleteLevel(Catch& won);

    const MinerRow& miner;
    std::optional<EggsMiner::ConfigEggsMinerReward> rewards;
    SaleLadder sale;
};
