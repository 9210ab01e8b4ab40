// The rules of brick-break. Eggs are hidden behind a wall. Each tap uses a hammer and damages one brick. Hits fill a bar; when it is
// full, rockets hit random bricks. An egg is free when all bricks over it are broken, and a level ends with its last egg.
//
// `Strike` books everything at the tap: hammer, bricks, rockets, eggs, and the rewards of a level. The board only shows the result.
#pragma once

#include "minigames/brickbreak/BrickConfig.h"
#include "minigames/brickbreak/BrickRows.h"
#include "minigames/kit/EditionWith.h"
#include "minigames/kit/EnergyEdition.h"
#include "minigames/kit/SaleLadder.h"

class BrickEdition : public EditionWith<BrickBreak::GameData, EnergyEdition> {
public:
    explicit BrickEdition(const BrickRow& row);

    // --- The wall ---
    struct Hit {
        Vector2Int cell;
        int stateLeft = 0;
        std::vector<BrickBreak::EggInfo> freed;
    };
    // The result of one tap.
    struct Move {
        std::vector<Hit> hits;  // the hammer's, then one for each rocket
        int charge = 0;         // hits in the rocket bar, before rockets are launched
        bool isFull = false;
        int finishedLevel = 0;  // 0: the level goes on
        std::vector<RewardAny> rewards;
        bool HasLaunch() const { return hits.size() > 1; }
    };
    // Returns nothing without a hammer or a brick. Reports do not count hammers used in a lesson.
    std::optional<Move> Strike(Vector2Int cell, bool isLesson = false);
    // Replaces the saved wall if it does not match the text of its level. If all its eggs are free, finishes the level and returns the
    // result.
    std::optional<Move> PrepareWall();
    const BrickBreak::LevelBrickConfig& LevelOf(int level) const;
    const BrickBreak::RocketConfig& RocketsOf(int level) const;
    int Charge() const { return charge; }

    bool IsWon() const override { return Record().currentLevel > BrickBreak::lastLevel; }
    std::vector<std::vector<RewardAny>> MilestoneRewards() const;
    RewardAny FinalReward() const { return AsReward(rewards->finalReward); }
    SaleLadder& Sale() { return sale; }
    void OnPackPaid(const std::string& packName) override { sale.OnPackPaid(packName); }
    std::vector<RewardAny> UnclaimedFreeBundles() const override { return sale.Unclaimed(); }

    void LoadCatalogues(const std::string& event) override;
    std::string ToolId() const override { return std::string(BrickBreak::hammer); }
    std::string VideoName() const override { return own.video; }
    // Moves the run to the end of the previous level, which `PrepareWall` then finishes.
    void CheatSetLevel(int level) override;

protected:
    int& Energy() override { return Record().energyConsumed; }
    Reward PayEnd() override;
    std::vector<CounterItem> EndCounters(std::int64_t days) override;

private:
    static RewardAny AsReward(const CountStruct& reward) { return {reward.id, reward.count, reward.id != BrickBreak::hammer}; }
    bool MatchesLevelText() const;
    void CreateWall();
    Hit Weaken(BrickBreak::BrickInfo& brick);
    // Gives the rewards of the current level, and prepares the next one.
    void LevelUp(Move& move);

    const BrickRow& own;
    std::optional<BrickBreak::ConfigBrickBreakRewards> rewards;
    std::optional<std::vector<BrickBreak::RocketConfig>> rockets;
    mutable std::vector<BrickBreak::LevelBrickConfig> levels;  // read when first needed
    SaleLadder sale;
    int charge = 0;  // hits in the rocket bar; not saved, and 0 for every new wall
};
