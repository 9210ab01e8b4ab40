/*
 * Books the run in its record. UseHook pays for a shot, and Claim turns the touched egg into
 * points and prizes, then either saves the rest of the field or lets CompleteLevel move on.
 * RemainingField restores the field from that record when the board is built, and PayEnd settles
 * what is left at the end.
 */
#include "minigames/eggminer/MinerEdition.h"

#include "game/core/Constants.h"
#include "game/core/RemoteSettings.h"
#include "game/core/TextAssetHolder.h"
#include "game/rewards/RewardPanel.h"
#include "game/rewards/Rewards.h"
#include "minigames/kit/Editions.h"
#include "minigames/kit/ReadCatalogue.h"

using namespace EggsMiner;

static const EditionRegistration registration(minerRows, [](const MinerRow& row) { return std::make_unique<MinerEdition>(row); });

MinerEdition::MinerEdition(const MinerRow& row)
    : EditionWith(row.edition), miner(row), sale(*this, {.source = row.edition.source,
                                                         .shownOnce = "auto_show_eggminer_sale",
                                                         .lastAutoShow = "auto_show_sale_egg_miner",
                                                         .countsShows = true}) {}

void MinerEdition::LoadCatalogues(const std::string& event) {
    const auto prices = RemoteSettings::GetEggMinerEventConfig<ConfigEggMinerEvent>();
    SetPrices({prices.energyPerHook, prices.gemPerHook, prices.hookOnGemBuy, prices.hookOnAdsBuy});
    ReadCatalogue<ConfigEggsMinerReward>(rewards, Row().eventName + " rewards", TextsOf(miner.rewards, event),
                                         [](const auto& read) { Check(read); });
    // Without a catalogue there are no tiers to set, and RemainingField returns an empty field.
    if (rewards) sale.SetTiers(rewards->saleTiers);
}

// --- The field ---

EggField MinerEdition::RemainingField() const {
    if (IsWon() || !rewards) return {};
    // The saved rest of the level comes first, then the packaged level. A text that is empty,
    // cannot be read or yields no objects leads on to the next one.
    for (const std::string& text : {Record().levelcurrentData, TextAssetHolder::GetTextAssetContent("LevelMiner/" + LevelName())}) {
        if (text.empty()) continue;
        try {
            const EggField field(FromJson<LevelData>(text), *rewards);
            if (!field.IsEmpty()) return field;
        } catch (const std::exception& error) {
            LogWarning("[" + Row().eventName + "] " + LevelName() + " cannot be read: " + error.what());
        }
    }
    return {};
}

bool MinerEdition::UseHook(int amount) {
    if (amount > 0 && !UseTool()) return false;
    ++Record().Value("used_hook");
    // The key contains the level, so CompleteLevel can report how many uses that level took.
    ++Record().Value("Hook_need_level_" + std::to_string(Record().level));
    Changed();
    return true;
}

// `egg` is passed by value, because the field may hold the only other reference.
MinerEdition::Catch MinerEdition::Claim(EggField& field, std::shared_ptr<Egg> egg) {
    field.Remove(egg);
    Catch won{.points = egg->point};
    // A bubble names its prize by an enum value, the other kinds by a string.
    const std::string item(egg->typeEgg == TypeEgg::bubble ? NameOfValue(egg->typeRewardBubble) : std::string_view(egg->typeRewardRandom));
    // A prize of points joins the egg's own: 50 for the egg and a prize of 100 make 150.
    if (item == pointId) won.points += egg->amountReward;
    else if (!item.empty() && egg->amountReward > 0) won.reward = RewardAny{item, egg->amountReward, item != hookId};

    MinerGameData& run = Record();
    run.currentPoint += won.points;
    // The new points must be in the record by now. A finished level needs no saved field;
    // otherwise the rest is stored without the egg removed above, so it cannot be caught twice.
    if (run.currentPoint >= PointTarget(run.level)) CompleteLevel(won);
    else run.levelcurrentData = field.IsEmpty() ? "" : ToJson(field.ToLevel(LevelName()));

    std::vector<RewardAny> given;
    if (won.reward) given.push_back(*won.reward);
    // Hooks from level rewards go straight to AddTools, while a prize from the egg goes through
    // Give below.
    for (const RewardAny& reward : won.levelRewards)
        if (reward.id == hookId) AddTools(reward.count);
        else given.push_back(reward);
    if (won.levelDone == levels) given.push_back({miner.finalDecoration, 1, true});
    // Tools is read after the loop, so hooks from the last level's rewards are converted too: 4
    // hooks become 4 units of energy.
    if (IsWon() && run.hasShowEndUI && Tools() > 0) {  // the time was up before, and the end has already been paid
        // Also added to the level rewards, because the board shows those with the milestone.
        won.levelRewards.push_back({std::string(Constants::ID::ENERGY_ID), Tools(), true});
        given.push_back(won.levelRewards.back());
        run.energyConsumed = 0;
    }
    Give(given, Row().source, "IN_GAME");
    return won;
}

// Points beyond the target are lost.
void MinerEdition::CompleteLevel(Catch& won) {
    MinerGameData& run = Record();
    won.levelDone = run.level;
    won.levelRewards = RewardsOf(run.level);
    // Built before the level is raised, since both counters belong to the finished level.
    const std::string level = std::to_string(run.level);
    Count({{"milestone_" + level, 1}, {"Hook_need_level_" + level, run.Value("Hook_need_level_" + level)}});
    ++run.level;
    run.currentPoint = 0;
    // Otherwise RemainingField would offer the rest of the old level under the new number.
    run.levelcurrentData.clear();
    // Finishing level 20 raises the record to 21, which is what IsWon tests.
    if (!IsWon()) return;
    run.isComplete = true;
    Count({{Row().completeCounter, 1}, {"Complete_hook", run.Value("used_hook")}});
}

void MinerEdition::CheatSetLevel(int level) {
    // The limit of 20 means that this cannot produce a won run.
    Record().level = std::clamp(level, 1, levels);
    Record().currentPoint = 0;
    Record().levelcurrentData.clear();
    Changed();
}

// In the reports, hooks from an egg or a sale count as one more use.
bool MinerEdition::AddOwnItem(const RewardAny& reward) {
    // A reward that the base class does not take is not counted as a use.
    if (!EnergyEdition::AddOwnItem(reward)) return false;
    UseHook(0);
    return true;
}

// --- The end ---

// Pays the unclaimed bundles of a paid tier and, after a victory, one unit of energy for each unused hook.
Reward MinerEdition::PayEnd() {
    std::vector<CountObject> left;
    // Hooks in unclaimed bundles join the unused ones: after a victory, 3 unused and 5 unclaimed
    // pay 8 units of energy. Without a victory neither is paid, but the other unclaimed items are.
    int hooks = Tools();
    for (const RewardAny& item : sale.Unclaimed())
        if (item.id == hookId) hooks += item.count;
        else left.push_back(item);
    if (IsWon() && hooks > 0) left.push_back({std::string(Constants::ID::ENERGY_ID), hooks});
    Record().claimAllReward = true;
    return {.items = left, .source = Row().source};
}

std::vector<CounterItem> MinerEdition::EndCounters(std::int64_t days) { return CountersPerDay(days, Record().level, "Hook_earn_per_day"); }
