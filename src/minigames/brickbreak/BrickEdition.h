// The rules of brick-break. Eggs lie behind an old wall; a tap takes a hammer and weakens one brick. Hits fill a bar, and a full
// one sends rockets at bricks that chance picks. An egg is free with the last brick over it, and a level ends with its last egg.
//
// The tap decides: hammer, bricks, rockets, eggs, and what a level gives are the player's when `Strike` returns. The board only
// shows it.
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
    // What one tap has done.
    struct Move {
        std::vector<Hit> hits;  // the hammer's, then one for each rocket
        int charge = 0;         // of the bar, before the rockets fly
        bool isFull = false;
        int finishedLevel = 0;  // 0: the level goes on
        std::vector<RewardAny> rewards;
        bool HasLaunch() const { return hits.size() > 1; }
    };
    // Nothing where there is no hammer, or no brick any more. A lesson's is not counted in reports.
    std::optional<Move> Strike(Vector2Int cell, bool isLesson = false);
    // A wall that was saved for another text of its level is dealt anew. One that was saved with all its eggs free is finished, and
    // this tells what that gave.
    std::optional<Move> PrepareWall();
    const BrickBreak::LevelBrickConfig& LevelOf(int level) const;
    const BrickBreak::RocketConfig& RocketsOf(int level) const;
    int Charge() const { return charge; }

    bool IsWon() const override { return Record().currentLevel > BrickBreak::lastLevel; }
    std::vector<std::vector<RewardAny>> MilestoneRewards() const;
    RewardAny FinalReward() const { return AsReward(rewards->finalReward); }
    SaleLadder& Sale() { return sale; }
    void SettlePack(const std::string& packName) override { sale.SettlePack(packName); }
    std::vector<RewardAny> Presents() const override { return sale.Unclaimed(); }

    void LoadCatalogues(const std::string& event) override;
    std::string ToolId() const override { return std::string(BrickBreak::hammer); }
    std::string VideoName() const override { return own.video; }
    // The level before has just been finished: `PrepareWall` tells what that gives.
    void CheatSetLevel(int level) override;

protected:
    int& Energy() override { return Record().energyConsumed; }
    Reward PayEnd() override;
    std::vector<CounterItem> EndCounters(std::int64_t days) override;

private:
    static RewardAny AsReward(const CountStruct& reward) { return {reward.id, reward.count, reward.id != BrickBreak::hammer}; }
    bool FitsItsText() const;
    void Deal();
    Hit Weaken(BrickBreak::BrickInfo& brick);
    // The level is finished, and the next one dealt.
    void LevelUp(Move& move);

    const BrickRow& own;
    std::optional<BrickBreak::ConfigBrickBreakRewards> rewards;
    std::optional<std::vector<BrickBreak::RocketConfig>> rockets;
    mutable std::vector<BrickBreak::LevelBrickConfig> levels;  // read when a wall is first asked for
    SaleLadder sale;
    int charge = 0;  // outlasts leaving the board, but not the game
};
