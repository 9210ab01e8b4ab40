/*
 * Runs the rules of a milestone game: a hit uses a tool, lowers an egg's level and may yield a
 * prize. `Smash` is the centre: it picks the prize through `PickPrize`, moves on through
 * `RenewAtNewLevel` when the find turns up, and gives all rewards in one go. All progress lives in
 * the record: the level, the number of eggs broken in this milestone and the eggs themselves.
 * `LoadCatalogues` has to succeed first, since the lookups rely on its checks.
 */
#include "minigames/smash/SmashEdition.h"

#include "game/core/Constants.h"
#include "game/core/RemoteSettings.h"
#include "game/save/DataController.h"
#include "game/save/TimeManager.h"
#include "minigames/kit/Editions.h"
#include "minigames/kit/ReadCatalogue.h"
#include "runtime/base/Preferences.h"
#include "runtime/base/Random.h"

namespace {
// Each edition keeps a reference to its row, so the rows must outlive the editions.
const EditionRegistration registration(smashRows, [](const SmashRow& row) { return std::make_unique<SmashEdition>(row); });

constexpr std::string_view saleSource = "miningame_smash_easter_sale";
}

void SmashEdition::LoadCatalogues(const std::string& event) {
    const auto prices = RemoteSettings::GetSmashEventConfig<ConfigSmashEvent>();
    SetPrices({prices.energyPerHammer, prices.gemPerHammer, prices.hammerOnGemBuy, prices.hammerOnAdsBuy});
    // Generic, so the type of the catalogue selects the matching `Check`. The checks guarantee an
    // entry for each milestone, which is why `LayoutOf` and `MilestoneAt` use what they find
    // without testing it.
    const auto check = [this](const auto& read) { SmashRules::Check(read, smash.theme); };
    ReadCatalogue<ConfigSmashRewards>(rewards, Row().eventName + " rewards", TextsOf(smash.rewards, event), check);
    ReadCatalogue<ConfigSmashEntityByMiilestones>(layouts, Row().eventName + " layouts", TextsOf(smash.layouts, event), check);
}

const EntityPotisionConfig& SmashEdition::LayoutOf(int level) const {
    // After the win the level is one past the last milestone; the last layout then stands in, so
    // 40 of 40 reads entry 39.
    const int known = std::clamp(level, 0, smash.theme.milestones - 1);
    return *std::ranges::find(layouts->potisionConfigs, known, &EntityPotisionConfig::level);
}

const SmashMilestone& SmashEdition::MilestoneAt(int level) const {
    const int known = std::clamp(level, 0, smash.theme.milestones - 1);
    return *std::ranges::find(rewards->milestones, known, &SmashMilestone::level);
}

// --- The field ---

std::optional<SmashEdition::HitResult> SmashEdition::Smash(const std::string& eggId) {
    SmashGameData& run = Record();
    const auto egg = std::ranges::find(run.currentEggs, eggId, &EntityInfo::id);
    // `UseTool` comes last on purpose: an unknown or broken egg, or a finished run, must not cost
    // a tool.
    if (egg == run.currentEggs.end() || egg->level < 1 || IsWon() || !UseTool()) return {};
    // Named after the level that this milestone leads to. At level 3 hits count for level 4, the
    // key `RenewAtNewLevel` reads once it has raised the level.
    ++run.Value("Hammer_need_level_" + std::to_string(run.level + 1));
    ++run.Value("used_hammer");
    HitResult hit{.levelLeft = --egg->level};
    if (hit.levelLeft == 0) {
        // Only broken eggs count as turns, and the count rises before the prize is picked, so the
        // first broken egg matches turn 1 of the catalogue.
        ++run.turn;
        hit.prize = PickPrize();
    }
    hit.hasFound = hit.prize && hit.prize->id == smash.theme.hiddenItem;
    if (hit.hasFound) {
        // Copied before the next line raises the level; afterwards the rewards of the following
        // milestone would be read.
        hit.milestoneRewards = MilestoneAt(run.level).milestonesRewards;
        RenewAtNewLevel();
    }
    std::vector<RewardAny> won = hit.milestoneRewards;
    // The find itself is never given as a reward; it only releases those of the milestone.
    if (hit.prize && !hit.hasFound) won.push_back(*hit.prize);
    // A finished run was turned away above, so this holds only for the hit that wins, and the
    // decoration is given once.
    if (IsWon()) won.push_back({smash.finalDecoration, 1, true});
    Give(won, std::string(rewardSource), std::string(Constants::GroupVyr::INGAME));
    return hit;
}

// The last egg always contains the find, whatever the catalogue says. With a `rate` above 0, the chance to miss is (`rate` + 1) in 101.
std::optional<RewardAny> SmashEdition::PickPrize() const {
    const auto isBroken = [](const EntityInfo& egg) { return egg.level < 1; };
    // The egg just hit is already at level 0 here, so it counts as broken too.
    if (std::ranges::all_of(Record().currentEggs, isBroken)) return RewardAny{std::string(smash.theme.hiddenItem), 1, false};
    const std::vector<SmashTurn>& turns = MilestoneAt(Record().level).turns;
    const auto turn = std::ranges::find(turns, Record().turn, &SmashTurn::turn);
    // A turn that the catalogue doesn't list means an empty egg.
    if (turn == turns.end() || turn->rewards.empty()) return {};
    const SmashPrize& prize = turn->rewards.front();
    if (prize.rate >= 1 && Random::Range(0, 101) <= prize.rate) return {};
    return RewardAny{prize.id, prize.count, prize.id != smash.theme.tool && prize.id != smash.theme.hiddenItem};
}

void SmashEdition::PrepareField() {
    const auto stands = [](const EntityInfo& egg) { return egg.level > 0; };
    // Also true for an empty list, so a run without eggs gets its field here.
    if (!IsWon() && std::ranges::none_of(Record().currentEggs, stands)) RenewAtNewLevel();
    for (EntityInfo& egg : Record().currentEggs)
        if (egg.type < 1 || egg.type > smash.theme.pictureCount) egg.type = Random::Range(1, smash.theme.pictureCount + 1);
    DataController::SaveData(false);  // not `Changed`: preparing the field is not a move
}

// Raises the level first, then reports it. Below the last milestone a new field is laid out; at
// the last one the run is marked complete and the old eggs stay in the record.
void SmashEdition::RenewAtNewLevel() {
    SmashGameData& run = Record();
    ++run.level;
    const std::string level = std::to_string(run.level);
    Count({{"Milestone_" + level, 1}, {ToolTitle() + "_need_level_" + level, run.Value("Hammer_need_level_" + level)}});
    if (!IsWon()) return PlaceEggs();
    run.isComplete = true;
    Count({{Row().completeCounter, 1}, {"Complete_" + ToolId(), run.Value("used_hammer")}});
}

void SmashEdition::PlaceEggs() {
    SmashGameData& run = Record();
    run.turn = 0;
    run.currentEggs.clear();
    // The list starts with the hardest eggs, so it is read from the back. {1, 2, 3} gives three
    // eggs of level 1, two of level 2 and one of level 3; {4, 5} gives five of level 1 and four of
    // level 2.
    const std::vector<int>& states = LayoutOf(run.level).states;
    for (std::size_t i = 0; i < states.size(); ++i)  // the easiest first
        for (int egg = 0; egg < states[states.size() - 1 - i]; ++egg) run.currentEggs.push_back(EntityInfo::New(int(i) + 1));
    // The index of an egg decides its place on the board; unshuffled, eggs of equal level would
    // stand together.
    Random::Shuffle(run.currentEggs);
}

// --- Milestones ---

std::vector<std::vector<RewardAny>> SmashEdition::MilestoneRewards() const {
    std::vector<std::vector<RewardAny>> all;
    // Looked up by level, so the index equals the level even if the catalogue is in another order.
    for (int level = 0; level < smash.theme.milestones; ++level) all.push_back(MilestoneAt(level).milestonesRewards);
    return all;
}

void SmashEdition::CheatSetLevel(int level) {
    Record().level = std::clamp(level, 0, smash.theme.milestones);
    Count({{"Milestone_" + std::to_string(Record().level), 1}});
    if (!IsWon()) PlaceEggs();
    Changed();
}

// --- The sale ---

void SmashEdition::OnPackPaid(const std::string& packName) {
    const auto tier = std::ranges::find(rewards->saleTiers, packName, &ConfigSaleSmashTier::packName);
    if (tier == rewards->saleTiers.end()) return LogError("[" + Row().eventName + "] unknown pack " + packName);
    // Only the reopening of the sale depends on the run; a paid pack is given even when it can no
    // longer be played.
    if (CanBePlayed()) {
        Record().respawnTimestamp = TimeManager::UnixTimeNow() + tier->cooldown * 60;
        // Lets the sale open by itself again once the cooldown, given in minutes, has passed.
        Preferences::SetInt(shownSale, 0);
    }
    GivePack(packName, tier->rewards, std::string(saleSource));
}

// --- Reports ---

std::vector<CounterItem> SmashEdition::EndCounters(std::int64_t days) {
    // Averages per day, so `days` must not be 0. Seconds are turned into whole minutes first:
    // 10000 seconds over 3 days are 166 minutes, then 55.
    const EditionRow::Baselines& before = Row().baselines;
    return {{"time_played_per_day", MinutesPlayedSinceStart() / days},
            {"Spend_gem_per_day", SpentSinceStart(Constants::ID::GEM_ID, before.gemsSpent) / days},
            {"Spend_energy_per_day", SpentSinceStart(Constants::ID::ENERGY_ID, before.energySpent) / days},
            {"time_in_event_per_day", Record().Value(before.secondsInGame) / 60 / days},
            {ToolTitle() + "_earn_per_day", Record().Value("energy_earn") / days}};
}
