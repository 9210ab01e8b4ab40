/*
 * Applies the rules of a brick-break run to its saved record. A tap enters through Strike, which
 * weakens bricks through Weaken and, when the last egg is free, lets LevelUp pay the rewards and
 * CreateWall build the next wall. Walls are copied from the level texts into the record, and
 * PrepareWall rebuilds one that no longer fits its text. LoadCatalogues must have filled the
 * rewards and rockets before a tap, because both are then read without a test.
 */
#include "minigames/brickbreak/BrickEdition.h"

#include "game/core/Constants.h"
#include "game/core/RemoteSettings.h"
#include "game/core/TextAssetHolder.h"
#include "game/rewards/RewardPanel.h"
#include "minigames/kit/Editions.h"
#include "minigames/kit/ReadCatalogue.h"
#include "runtime/base/Random.h"

using namespace BrickBreak;

static const EditionRegistration registration(brickRows, [](const BrickRow& row) { return std::make_unique<BrickEdition>(row); });

static std::vector<LevelBrickConfig> ReadWalls() {
    std::vector<LevelBrickConfig> walls;
    for (const std::string& text : TextAssetHolder::GetAllTextAssetsContent("BrickLevels")) {
        std::optional<LevelBrickConfig> wall;
        // Each text is read on its own, so one that yields no wall is left out and the others
        // still count.
        ReadCatalogue<LevelBrickConfig>(wall, "a wall", {text}, [](const auto& read) { Check(read); });
        if (wall) walls.push_back(std::move(*wall));
    }
    return walls;
}

// `own` refers to the given row without copying it, so the row must outlive the edition. The sale
// books under its own source: "minigame_brick_easter" becomes "minigame_brick_easter_sale".
BrickEdition::BrickEdition(const BrickRow& row)
    : EditionWith(row.edition), own(row), sale(*this, {.source = row.edition.source + "_sale",
                                                       .shownOnce = "auto_show_easter_brick_sale",
                                                       .lastAutoShow = "auto_show_sale_easter_brick",
                                                       .opensOnceATier = true}) {}

void BrickEdition::LoadCatalogues(const std::string& event) {
    const auto prices = RemoteSettings::GetBrickEventConfig<ConfigBrickEvent>();
    SetPrices({prices.energyPerHammer, prices.gemPerHammer, prices.hammerOnGemBuy, prices.hammerOnAdsBuy});
    ReadCatalogue<ConfigBrickBreakRewards>(rewards, Row().eventName + " rewards", TextsOf(own.rewards, event),
                                           [](const auto& read) { Check(read); });
    if (rewards) sale.SetTiers(rewards->saleTiers);

    // The check runs before the assignment, so a table that throws is logged and `rockets` keeps
    // what it held before.
    const auto useRockets = [this](std::vector<RocketConfig> table) {
        try {
            Check(table);
            rockets = std::move(table);
        } catch (const std::exception& error) {
            LogError("[" + Row().eventName + "] " + error.what());
        }
    };
    useRockets(RemoteSettings::GetConfigArray<RocketConfig>("ConfigBrickRocket"));
    // The text asset is read only if no table is held. On a later load, a rejected remote table
    // leaves the earlier one in use.
    if (!rockets) useRockets(JsonHelper::ArrayFromJson<RocketConfig>(TextAssetHolder::GetTextAssetContent("Config/ConfigBrickRocket")));
}

const LevelBrickConfig& BrickEdition::LevelOf(int level) const {
    // The list is filled once and then stays as it is, so references returned from here remain
    // valid.
    if (levels.empty()) levels = ReadWalls();
    const auto found = std::ranges::find(levels, level, &LevelBrickConfig::level);
    // This also happens for the level after the last one, so callers test IsWon first.
    if (found == levels.end()) throw WrongValueError("there is no wall " + std::to_string(level));
    return *found;
}

// Levels count from 1 and the table from 0: level 1 reads entry 0. A level outside the table makes
// `at` throw.
const RocketConfig& BrickEdition::RocketsOf(int level) const { return rockets->at(std::size_t(level - 1)); }

// --- The wall ---

void BrickEdition::CreateWall() {
    charge = 0;
    GameData& run = Record();
    // The old wall goes first, so it does not remain after a win or when LevelOf throws. The empty
    // state has no eggs and therefore does not count as completed.
    run.currentLevelState = {};
    if (IsWon()) return;
    const LevelBrickConfig& text = LevelOf(run.currentLevel);
    run.currentLevelState = {.level = text.level, .boardSize = text.board.size, .bricksInBoard = {}, .eggsInLevel = {}};
    // Bricks and eggs keep the order of the text, because MatchesLevelText compares them pair by
    // pair.
    for (const BrickEntityConfig& brick : text.bricks) run.currentLevelState.bricksInBoard.push_back({brick.state, brick.cellPos});
    for (const EggEntityConfig& egg : text.eggs) run.currentLevelState.eggsInLevel.push_back({egg.id, egg.level, false, egg.bricks});
}

// Also checks that the bricks over an egg still stand; otherwise it could never be freed.
bool BrickEdition::MatchesLevelText() const {
    const GameData& run = Record();
    const LevelBrickConfig& text = LevelOf(run.currentLevel);
    const BrickLevelInfo& wall = run.currentLevelState;
    const auto isBrick = [](const BrickInfo& brick, const BrickEntityConfig& of) {
        // A saved brick may need fewer hits than the text says, but not more: a text state of 3
        // accepts 0 to 3.
        return brick.position == of.cellPos && brick.state >= 0 && brick.state <= of.state;
    };
    const auto isEgg = [&](const EggInfo& egg, const EggEntityConfig& of) {
        return egg.id == of.id && egg.level == of.level && egg.isCollected == egg.bricksOverlay.empty() &&
               std::ranges::all_of(egg.bricksOverlay, [&](Vector2Int cell) {
                   const auto brick = std::ranges::find(wall.bricksInBoard, cell, &BrickInfo::position);
                   return brick != wall.bricksInBoard.end() && brick->state > 0 && std::ranges::find(of.bricks, cell) != of.bricks.end();
               });
    };
    return wall.level == text.level && wall.boardSize == text.board.size && std::ranges::equal(wall.bricksInBoard, text.bricks, isBrick) &&
           std::ranges::equal(wall.eggsInLevel, text.eggs, isEgg);
}

std::optional<BrickEdition::Move> BrickEdition::PrepareWall() {
    if (IsWon()) return {};
    if (!MatchesLevelText()) {
        CreateWall();
        Changed();
    }
    // Strike finishes a level in the same call that frees its last egg, so a completed wall met
    // here comes from elsewhere, such as CheatSetLevel.
    if (!Record().currentLevelState.IsLevelCompleted()) return {};
    Move finished;
    LevelUp(finished);
    return finished;
}

BrickEdition::Hit BrickEdition::Weaken(BrickInfo& brick) {
    // The state drops by one, so the brick must still have at least 1.
    Hit hit{.cell = brick.position, .stateLeft = --brick.state, .freed = {}};
    if (brick.state > 0) return hit;
    for (EggInfo& egg : Record().currentLevelState.eggsInLevel) {
        // An erase count of 0 means that this brick did not cover the egg, which keeps an egg that
        // is already free from being reported again. An egg under two bricks is skipped at the
        // first break and freed at the second.
        if (std::erase(egg.bricksOverlay, brick.position) == 0 || !egg.bricksOverlay.empty()) continue;
        egg.isCollected = true;
        hit.freed.push_back(egg);
    }
    return hit;
}

std::optional<BrickEdition::Move> BrickEdition::Strike(Vector2Int cell, bool isLesson) {
    GameData& run = Record();
    std::vector<BrickInfo>& bricks = run.currentLevelState.bricksInBoard;
    const auto struck = std::ranges::find(bricks, cell, &BrickInfo::position);
    // UseTool stands last, so a tap on a missing or broken brick, or after a win, returns before
    // it is called.
    if (struck == bricks.end() || struck->state < 1 || IsWon() || !UseTool()) return {};
    if (!isLesson) {
        ++run.Value("used_hammer");
        ++run.Value("used_hammer" + std::to_string(run.currentLevel));
    }

    Move move;
    move.hits.push_back(Weaken(*struck));
    const RocketConfig& rocket = RocketsOf(run.currentLevel);
    // The move keeps the charge from before the reset. If the bar needs 5 hits, the fifth reports
    // 5 and full, and the next tap reports 1. Rocket hits do not add to it.
    move.charge = ++charge;
    move.isFull = charge >= rocket.blockPerFullProgress;
    if (move.isFull) charge = 0;
    for (int flown = 0; move.isFull && flown < rocket.rocketsPerLaunch && !run.currentLevelState.IsLevelCompleted(); ++flown) {
        // The list is rebuilt for each rocket, because the one before may have broken a brick. The
        // pointers hold, as Weaken does not resize the wall.
        std::vector<BrickInfo*> standing;
        for (BrickInfo& brick : bricks)
            if (brick.state > 0) standing.push_back(&brick);
        if (standing.empty()) break;
        move.hits.push_back(Weaken(*Random::Pick(standing)));
    }

    // LevelUp replaces the wall, so `struck` must not be used after it. The hits hold copies of
    // cells and eggs and stay usable.
    if (run.currentLevelState.IsLevelCompleted()) LevelUp(move);
    else Changed();
    return move;
}

// --- Levels ---

void BrickEdition::LevelUp(Move& move) {
    GameData& run = Record();
    // The old level is kept while the record moves on. After level 3, `finishedLevel` is 3, the
    // rewards come from index 2, and IsWon already judges level 4.
    move.finishedLevel = run.currentLevel++;
    move.rewards = MilestoneRewards()[std::size_t(move.finishedLevel - 1)];
    const std::string level = std::to_string(move.finishedLevel);
    Count({{"Milestone_" + level, 1}, {"Hammer_need_level_" + level, run.Value("used_hammer" + level)}});
    // The final reward is added to this copy, so it is paid but does not appear in `move.rewards`.
    std::vector<RewardAny> won = move.rewards;
    if (IsWon()) {
        run.isComplete = true;
        Count({{Row().completeCounter, 1}, {"Complete_hammer", run.Value("used_hammer")}});
        won.push_back(FinalReward());
    }
    Give(won, Row().source, std::string(Constants::GroupVyr::INGAME));
    CreateWall();  // last, so that a wall that cannot be read does not cost the player the rewards
}

std::vector<std::vector<RewardAny>> BrickEdition::MilestoneRewards() const {
    std::vector<std::vector<RewardAny>> all;
    // A milestone without rewards still gets its own empty list, so the index stays level - 1.
    for (const MilestoneConfig& milestone : rewards->milestones)
        std::ranges::transform(milestone.rewards, std::back_inserter(all.emplace_back()), AsReward);
    return all;
}

void BrickEdition::CheatSetLevel(int level) {
    // For level 5 the record goes to level 4 with its eggs free. Level 1 has none before it, so it
    // starts with its eggs covered.
    Record().currentLevel = std::clamp(level - 1, 1, lastLevel - 1);
    CreateWall();
    for (EggInfo& egg : Record().currentLevelState.eggsInLevel) {
        egg.isCollected = level > 1;
        // A collected egg must have no bricks over it, or MatchesLevelText would fail and
        // PrepareWall would build the wall anew.
        if (egg.isCollected) egg.bricksOverlay.clear();
    }
    Changed();
}

// --- The end ---

// Pays the unclaimed items of a paid tier, but only those of the main game. Hammers are lost.
Reward BrickEdition::PayEnd() {
    std::vector<CountObject> left;
    for (const RewardAny& reward : sale.Unclaimed())
        if (reward.isMainGame) left.push_back(reward);
    Record().claimAllReward = true;
    return {.items = left, .source = Row().source};
}

std::vector<CounterItem> BrickEdition::EndCounters(std::int64_t days) {
    return CountersPerDay(days, Record().currentLevel, "Hammer_earn_per_day");
}
