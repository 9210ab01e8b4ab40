/*
 * Keeps the books of a simulated playthrough: items, buildings, counters, jobs and givers, with a
 * clock that moves only in Pass. The deeds share a few steps: Take and Give move items through
 * Change, while Count, Note and Earn record what happened. Deeds act on the island in `here`, so
 * the caller sets that first. The caller also checks costs, free places and waiting times
 * beforehand, since the deeds themselves test none of these and overspending throws.
 */
#include "tests/quests/PaperGame.h"

#include "game/catalog/island/ConfigWrapperBuilding.h"
#include "game/catalog/island/ConfigWrapperMap.h"
#include "game/catalog/island/ConfigWrapperResource.h"
#include "game/catalog/items/ConfigWrapperItem.h"
#include "game/catalog/items/ConfigWrapperLevel.h"
#include "game/catalog/quests/ConfigWrapperQuest.h"
#include "game/core/Constants.h"
#include "game/save/GameData.h"
#include "game/save/player/DataWrapperItem.h"
#include "runtime/base/Content.h"
#include "runtime/base/Random.h"

namespace {
constexpr int placesInAQueue = 3;
constexpr std::string_view axe = "t_01";  // the first one is finished at once

// Without random rewards the fixed ones are given. Otherwise the rates must be ascending limits,
// and the first one above the roll decides: with 60, 90 and 100, a roll of 59 picks the first
// reward and a roll of 60 the second.
std::vector<CountObject> Draw(const ResourceData& resource) {
    if (resource.randomRewards.empty()) return resource.rewards;
    const auto rate = std::ranges::upper_bound(resource.randomRates, Random::Range(0, 100));
    return resource.randomRewards.at(std::size_t(rate - resource.randomRates.begin())).array;
}

// Returns whether the building must be paid for again after every gift, such as a campfire.
bool MustBeFed(const std::string& giver) { return PaperGame::TemplateContains(giver, "<EnergyTradeBuilding "); }

// Looks a key up without inserting it, so it works on const maps, and a missing key reads as 0.
template<class Map> int ValueIn(const Map& map, const typename Map::key_type& key) {
    const auto found = map.find(key);
    return found == map.end() ? 0 : found->second;
}
}

PaperGame::PaperGame() {
    for (const auto& island : ConfigWrapperMap::GetAllMapDatas()) islands.try_emplace(island->mapId, island->mapId);
    for (const auto& item : GameData().inventory) items[item->id] = item->count;
    // `here` is still 1, so this sets up the first island. Going through Build also sets the
    // limits for energy, room and food.
    for (const auto& building : ConfigWrapperBuilding::GetAllBuildings())
        if (building->level == 1 && building->isSpawned && building->requirements.empty() && IslandOf(building->id) == here)
            Build(building->id, {});
}

// --- Time and place ---

void PaperGame::Pass(int seconds) {
    now += seconds;
    int& energy = items[std::string(Constants::ID::ENERGY_ID)];
    // Carries the unfinished part of a refill over to the next call. If a unit took 120 seconds
    // and 50 had been rested, 200 more would make 250: two units, with 10 seconds left over.
    const auto [units, rest] = std::div(secondsRested + seconds, Constants::Value::ENERGY_REFILL_TIME);
    // The outer max keeps energy that gifts have raised above the limit: 25 of 20 stays 25 instead
    // of falling to 20.
    energy = std::max(energy, std::min(energy + units, maxEnergy));
    secondsRested = energy < maxEnergy ? rest : 0;
    // Other islands stand still until time passes while the player is there.
    Island(here).GrowUp(now);
}

void PaperGame::GrowBackOvernight() {
    for (auto& [id, island] : islands) island.GrowBackOvernight(IsFinished(id));
}

bool PaperGame::IsOpen(int island) const {
    const auto map = ConfigWrapperMap::GetMapDataById(island);
    if (map->lockByPreviousMap && !IsFinished(island - 1)) return false;
    // An unlock quest replaces the level condition; the two are not combined.
    return map->unlockQuest.empty() ? Level() >= map->unlockLevel : IsDone(map->unlockQuest);
}

// An island without a final quest counts as finished, because IsDone accepts an empty id.
bool PaperGame::IsFinished(int island) const { return IsDone(ConfigWrapperMap::GetMapDataById(island)->finalQuest); }
int PaperGame::IslandOf(const std::string& building) { return ConfigWrapperBuilding::GetBuildingMapId(building); }

bool PaperGame::TemplateContains(const std::string& building, std::string_view words) {
    return Content::Read("templates/objects/" + building + ".xml").value_or("").find(words) != std::string::npos;
}

// --- Possessions ---

int PaperGame::Owned(const std::string& item) const { return ValueIn(items, item); }
int PaperGame::LevelOf(const std::string& building) const { return ValueIn(built, building); }

int PaperGame::Counted(int island, AchievementType deed, const std::string& id) const {
    // Buildings and quests are read from the present state, so the island does not matter for
    // them. Other deeds are counted per island.
    if (deed == AchievementType::BuildHouse) return LevelOf(id);
    if (deed == AchievementType::CompleteQuest) return IsDone(id);
    return ValueIn(counters, {island, deed, id});
}

// Change does not stop at the limit, so this is negative after a gift that is larger than the room
// left.
int PaperGame::FreeRoom() const { return maxRoom - load; }
int PaperGame::FreePlates() const { return maxFood - dishes; }

int PaperGame::SumOverBuildings(int BuildingData::* value) const {
    int sum = 0;
    // Each building contributes the value of its present level. Those at level 0, such as a
    // burnt-out campfire, contribute nothing.
    for (const auto& [id, level] : built)
        if (const auto building = ConfigWrapperBuilding::GetBuildingData(id, level); building && level > 0) sum += (*building).*value;
    return sum;
}

// --- Deeds ---

void PaperGame::Change(const std::string& item, int difference) {
    // The balance is already changed when this throws, so the game can't be continued after the
    // error.
    if ((items[item] += difference) < 0) throw WrongValueError("the simulated player has spent more " + item + " than it has");
    if (DataWrapperItem::UsesInventorySpace(item)) load += difference;
    if (ConfigWrapperItem::IsFood(item)) dishes += difference;
}

void PaperGame::Give(const std::vector<CountObject>& rewards) {
    for (const CountObject& reward : rewards) {
        Count(AchievementType::ReceiveItem, reward.id, reward.count);
        // A box is opened at once and not stored. Three boxes mean three separate draws, and the
        // recursion also opens boxes found inside boxes.
        if (const auto box = ConfigWrapperItem::GetPickBoxData(reward.id))
            for (int i = 0; i < reward.count; ++i) Give(Random::Pick(box->rewards).array);
        else Change(reward.id, reward.count);
    }
}

void PaperGame::Take(const std::vector<CountObject>& costs) {
    for (const CountObject& cost : costs) {
        Change(cost.id, -cost.count);
        Count(AchievementType::ConsumeItem, cost.id, cost.count);
        if (cost.id == Constants::ID::ENERGY_ID) Note(Deed::SpendEnergy, cost.count);
    }
}

// Unlike Take, this also adds to `spent`. Crafts, decorations, food and exchanges use Take
// directly and therefore don't appear there.
void PaperGame::Pay(const std::vector<CountObject>& costs) {
    Take(costs);
    for (const CountObject& cost : costs) spent[cost.id] += cost.count;
}

void PaperGame::Note(Deed::Kind kind, int amount, const std::string& id) { diary.deeds.push_back({kind, now, amount, id}); }

void PaperGame::Earn(Diary::Source source, int amount) {
    Note(Deed::EarnExp, amount);
    // Credited before the level can change, so the whole amount belongs to the level at which it
    // was earned.
    diary.levels.back().exp[source] += amount;
    exp += amount;
    const int needed = ConfigWrapperLevel::GetLevelData(Level())->expNeed;
    // At most one level is gained per call, and the surplus is kept: with 90 exp and 100 needed,
    // earning 25 leaves 15 for the next level.
    if (exp < needed) return;
    exp -= needed;
    // Level() is the number of these entries, so adding one is the level-up itself. The rewards
    // below are those of the new level, and its energy is noted after they are given.
    diary.levels.push_back({.reachedAt = now});
    Give(ConfigWrapperLevel::GetLevelData(Level())->rewards);
    diary.levels.back().energy = Owned(std::string(Constants::ID::ENERGY_ID));
}

std::vector<CountObject> PaperGame::CostsOf(const ResourceData& resource) {
    return resource.costs.empty() ? std::vector{resource.cost} : resource.costs;
}

void PaperGame::Harvest(PaperIsland::Site& site) {
    const auto resource = site.standing;
    // Paying comes first, so a harvest that can't be afforded throws before it yields anything or
    // changes the cell.
    Pay(CostsOf(*resource));
    Earn(Diary::Harvests, resource->exp);
    Give(Draw(*resource));
    Count(AchievementType::MiningResource, resource->id);
    PaperIsland::Replace(site, now);
}

void PaperGame::Build(const std::string& id, const std::vector<CountObject>& costs) {
    Pay(costs);
    // Raises the level before the lookup, so the data and the gift are those of the new level.
    const auto building = ConfigWrapperBuilding::GetBuildingData(id, ++built[id]);
    if (id.starts_with("br_")) Island(here).OpenBridge(id);
    if (!building) return;
    // The limits are summed up afresh because a new level replaces the share of the old one.
    maxEnergy = SumOverBuildings(&BuildingData::baseEnergy);
    maxRoom = SumOverBuildings(&BuildingData::storage);
    maxFood = SumOverBuildings(&BuildingData::maxFood);
    if (building->reward.count == 0) return;
    const bool givesOnce = building->cooldownTime == 0 || MustBeFed(id);
    // Keeps the old readyAt, so an upgrade does not shorten the wait; a new building starts with 0
    // and can give at once. The number of gifts is renewed.
    givers[id] = {building->reward, here, building->cooldownTime, givesOnce ? 1 : std::numeric_limits<int>::max(), givers[id].readyAt};
}

void PaperGame::Place(const DecorationData& decoration) {
    Take({Owned(decoration.id) > 0 ? CountObject(decoration.id, 1) : decoration.cost});
    Count(AchievementType::PlaceDecor, decoration.id);
    // Decorations state their cooldown in minutes, whereas that of buildings is used as seconds.
    // Placing the same decoration again restores its charges.
    if (decoration.maxCharge > 0) givers[decoration.id] = {decoration.reward, here, decoration.cooldown * aMinute, decoration.maxCharge};
}

// Tests neither readyAt nor giftsLeft, so the caller must. An unknown id throws.
void PaperGame::Collect(const std::string& id) {
    Giver& giver = givers.at(id);
    giver.readyAt = now + giver.cooldown;
    --giver.giftsLeft;
    Give({giver.gift});
    Count(AchievementType::MiningResource, id);
    // At level 0 it counts as not built, and the next Build pays for level 1 again and renews the
    // gift.
    if (MustBeFed(id)) built[id] = 0;
}

void PaperGame::Use(const std::string& item) {
    Take({{item, 1}});
    if (ConfigWrapperItem::IsFood(item)) Give({ConfigWrapperItem::GetToolData(item)->reward});
}

void PaperGame::Exchange(const std::string& material, int count) {
    Take({{material, count}});
    Earn(Diary::Exchange, count * ConfigWrapperItem::GetMaterialData(material)->toExp);
}

void PaperGame::Complete(const QuestData& quest) {
    const bool isErrand = ConfigWrapperQuest::IsAutoQuest(quest.id);
    Give(quest.rewards);
    Earn(isErrand ? Diary::Errands : Diary::Quests, quest.exp);
    Note(isErrand ? Deed::CompleteErrand : Deed::CompleteQuest, quest.exp, quest.id);
    // Errands can come up repeatedly, so they are not entered among the done quests.
    if (isErrand) return;
    doneQuests.insert(quest.id);
    diary.quests[quest.id].doneAt = diary.endedAt = now;
    if (const std::string bridge = Island(here).BridgeMendedBy(quest.id); !bridge.empty()) Build(bridge, {});
    if (const auto island = ConfigWrapperMap::GetMapDataByFinalQuest(quest.id)) Give(island->rewards);
}

// --- Crafts, crops and animals ---

bool PaperGame::HasPlaceFor(const Recipe& recipe) const {
    // Crafts share a short queue, while each plot or animal holds one job: with four plots and
    // three crops growing, one more fits. Finished jobs take up a place until they are fetched.
    return JobsAt(recipe.place) < (recipe.kind == Recipe::Craft ? placesInAQueue : LevelOf(recipe.place));
}

int PaperGame::JobsAt(const std::string& place) const {
    return int(std::ranges::count_if(jobs, [&](const Job& job) { return job.recipe->place == place; }));
}

// Compares addresses, so callers must pass the same Recipe object each time, and it must outlive
// its jobs.
int PaperGame::UnderWay(const Recipe& recipe) const { return int(std::ranges::count(jobs, &recipe, &Job::recipe)); }

int PaperGame::YieldOf(const Recipe& recipe) const {
    if (recipe.kind != Recipe::Craft) return recipe.product.count;
    // The rate is a percentage and the result is rounded down: at 150, two pieces become three,
    // but one stays one.
    return recipe.product.count * ConfigWrapperBuilding::GetBuildingData(recipe.place, LevelOf(recipe.place))->craftRate / 100;
}

void PaperGame::Start(const Recipe& recipe) {
    Take(recipe.ingredients);
    Count(AchievementType::StartCrafting, recipe.id);
    int begin = now, seconds = recipe.minutes * aMinute;
    if (recipe.kind == Recipe::Craft) {
        // A building works on one craft at a time, so a new one begins when the last is ready. At
        // time 1000 with a job ready at 1600, a craft of 600 seconds that is shortened by 20
        // percent takes 480 and is ready at 2080.
        for (const Job& job : jobs)
            if (job.recipe->place == recipe.place) begin = std::max(begin, job.readyAt);
        seconds -= seconds * ConfigWrapperBuilding::GetBuildingData(recipe.place, LevelOf(recipe.place))->craftTimeReduceRate / 100;
    }
    // Count has already run, so 1 means the first start on this island. Such a craft still waits
    // for the queue before it.
    if (recipe.id == axe && Counted(here, AchievementType::StartCrafting, recipe.id) == 1) seconds = 0;
    jobs.push_back({&recipe, here, begin + seconds});
}

void PaperGame::Fetch(std::size_t job) {
    // Refers to the recipe, not to the job, and so survives the erase. The indices of later jobs
    // move down by one.
    const Recipe& recipe = *jobs.at(job).recipe;
    jobs.erase(jobs.begin() + std::ptrdiff_t(job));
    if (recipe.drawnFrom.empty()) Give({{recipe.product.id, YieldOf(recipe)}});
    else Give(Draw(*ConfigWrapperResource::GetResourceData(recipe.drawnFrom)));
    Earn(Diary::Crafts, recipe.exp);
    if (recipe.kind == Recipe::Craft) Note(Deed::FetchCraft, 1, recipe.id);
}
