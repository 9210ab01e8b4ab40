#include "tests/quests/NextStep.h"

#include "game/catalog/island/ConfigWrapperAnimal.h"
#include "game/catalog/island/ConfigWrapperBridge.h"
#include "game/catalog/island/ConfigWrapperBuilding.h"
#include "game/catalog/island/ConfigWrapperDecoration.h"
#include "game/catalog/island/ConfigWrapperMap.h"
#include "game/catalog/island/ConfigWrapperResource.h"
#include "game/catalog/items/ConfigWrapperItem.h"
#include "game/catalog/items/ConfigWrapperLevel.h"
#include "game/catalog/items/ConfigWrapperOrder.h"
#include "game/catalog/quests/ConfigWrapperQuest.h"
#include "game/core/Constants.h"
#include "game/save/player/DataWrapperItem.h"

namespace {
using Constants::HOME_ISLAND;
using Constants::ID::ENERGY_ID;
using enum AchievementType;

// Same pace as the newcomer of `FirstHourTest`, who reaches the second island in six and a half minutes.
constexpr int secondsToTap = 2, secondsToHarvest = 5, secondsInAPopup = 9, secondsToSail = 10;

constexpr AchievementType stepsClaimed{-1};  // counts the claimed steps of a decor quest

bool CostsEnergy(const ResourceData& resource) { return resource.cost.id == ENERGY_ID && resource.costs.empty(); }
}

void NextStep::Do(int island, int seconds, const std::function<void()>& deed) {
    if (isTaken || (island != game.here && !(maySail && game.IsOpen(island)))) return;
    isTaken = true;
    game.Pass(std::exchange(game.here, island) == island ? seconds : seconds + secondsToSail);
    deed();
}

// --- Chores ---

void NextStep::MakeRoom() {
    constexpr int handful = 10;
    if (game.FreeRoom() >= handful) return;
    const auto plenty = *std::ranges::max_element(game.Items(), {}, [](const auto& item) {
        return item.first.starts_with("m_") && DataWrapperItem::UsesInventorySpace(item.first) ? item.second : 0;
    });
    Do(game.here, secondsInAPopup, [&] { game.Exchange(plenty.first, std::min(handful, plenty.second)); });
}

void NextStep::FetchWhatIsReady() {
    for (std::size_t i = 0; i < game.Jobs().size() && !isTaken; ++i) {
        const PaperGame::Job& job = game.Jobs()[i];
        const bool needsPlate = job.island == HOME_ISLAND && ConfigWrapperItem::IsFood(job.recipe->id);
        if (job.readyAt <= game.Now() && (!needsPlate || game.FreePlates() > 0)) Do(job.island, secondsToTap, [&] { game.Fetch(i); });
    }
    for (const auto& [id, giver] : game.Givers())
        if (giver.giftsLeft > 0 && giver.readyAt <= game.Now() && (giver.island == game.here || !game.IsFinished(giver.island)))
            Do(giver.island, secondsToTap, [&] { game.Collect(id); });
}

void NextStep::EatAndCook(bool isLeaving) {
    auto dishes = ConfigWrapperItem::GetAllToolData();
    std::erase_if(dishes, [](const auto& tool) { return !tool->IsFood() || !Recipe::Named(tool->id); });
    std::ranges::stable_sort(dishes, std::greater(), [](const auto& dish) { return dish->reward.count; });
    for (const auto& dish : dishes) {
        if (isTaken) return;
        if (game.Owned(dish->id) > claimed[dish->id]) return Do(HOME_ISLAND, secondsInAPopup, [&] { game.Use(dish->id); });
        const Recipe& recipe = *Recipe::Named(dish->id);
        const auto isAtHome = [&](const CountObject& ingredient) {
            const Recipe* source = Recipe::Giving(ingredient.id);
            return DataWrapperItem::UsesInventorySpace(ingredient.id) && (!source || game.LevelOf(source->place) >= source->placeLevel);
        };
        const bool hasPlace = isLeaving ? game.HasPlaceFor(recipe) : game.JobsAt(recipe.place) == 0;
        if (hasPlace && game.LevelOf(recipe.place) >= recipe.placeLevel && std::ranges::all_of(recipe.ingredients, isAtHome))
            Start(recipe, 1);
    }
}

void NextStep::HarvestForLater() {
    for (const auto& island : ConfigWrapperMap::GetAllMapDatas()) {
        if (isTaken || !game.IsFinished(island->mapId)) continue;
        auto kinds = game.Island(island->mapId).Standing();
        std::erase_if(kinds, [](const auto& kind) { return !CostsEnergy(*kind) || kind->rewards.empty(); });
        std::ranges::stable_sort(kinds, {}, [&](const auto& kind) { return game.Owned(kind->rewards.front().id); });
        for (const auto& kind : kinds) Harvest(island->mapId, kind->id);
    }
}

// --- Goals ---

bool NextStep::WorkOn(const QuestData& open, const Goal& goal) {
    if (isTaken) return false;
    quest = &open;
    const bool isReached = Reach(goal);
    quest = nullptr;
    if (isReached) Do(goal.island, secondsToTap, [&] { game.Complete(open); });
    return isReached && isTaken;
}

bool NextStep::Reach(const Goal& goal) {
    const std::string& target = goal.target;
    const int missing = goal.count - game.Counted(goal.island, goal.deed, target);
    if (missing <= 0) return true;
    switch (goal.deed) {
        case MiningResource: Clear(goal); break;
        case ReceiveItem: Produce(target, missing); break;
        case BuildHouse: Build(target, goal.count); break;
        case StartCrafting:
            if (const Recipe* recipe = Recipe::Named(target)) Start(*recipe, missing);
            else FillOrder(goal);
            break;
        case ConsumeItem: Consume(goal, missing); break;
        case ReachZone:
            if (game.Island(goal.island).IsWithinReach(target)) Do(goal.island, secondsInAPopup, [&] { game.Count(ReachZone, target); });
            break;
        case PlaceDecor: Decorate(goal); break;
        default: break;
    }
    return false;
}

void NextStep::Clear(const Goal& goal) {
    const std::string& target = goal.target;
    const auto count = [&] { game.Count(MiningResource, target); };
    const auto isKindOf = [&](const std::string& id) { return PaperGame::TemplateContains(id, "buildingBaseId=\"" + target + '"'); };
    if (target.starts_with("r_")) {
        Harvest(goal.island, target);
    } else if (!target.starts_with("b_")) {  // possible once a day: a night's sleep, the wheel's free spin
        const int days = game.Now() / aDay - game.diary.quests[quest->id].begunAt / aDay;
        if (days > game.Counted(goal.island, MiningResource, target)) Do(goal.island, secondsInAPopup, count);
    } else if (const auto last = ConfigWrapperBuilding::GetMaxBuildingData(target); last && last->reward.count > 0 && !isKindOf(target)) {
        if (!game.Givers().contains(target) || game.Givers().at(target).giftsLeft == 0) Build(target, game.LevelOf(target) + 1);
    } else {  // obstacles, of which each level counts
        int levels = 0;
        for (const std::string& id : ConfigWrapperBuilding::GetBuildingsByMapId(goal.island)) {
            if (id != target && !isKindOf(id)) continue;
            levels += game.LevelOf(id);
            if (game.Counted(goal.island, MiningResource, target) < levels) return Do(goal.island, 0, count);
            if (game.LevelOf(id) < ConfigWrapperBuilding::GetBuildingMaxLevel(id) && game.Island(goal.island).IsWithinReach(id))
                Build(id, game.LevelOf(id) + 1);
        }
    }
}

void NextStep::Consume(const Goal& goal, int count) {
    if (goal.target == ENERGY_ID) {
        for (const auto& kind : game.Island(goal.island).Standing())
            if (CostsEnergy(*kind)) Harvest(goal.island, kind->id);
    } else if (Gather(goal.target, 1)) {
        Do(goal.island, secondsInAPopup, [&] { game.Use(goal.target); });
    } else {
        Gather(goal.target, count - 1);
    }
}

void NextStep::Decorate(const Goal& goal) {
    const auto decoration = ConfigWrapperDecoration::GetDecorationData(goal.target);
    if (game.Owned(goal.target) > 0 || (IsUnlocked(goal.target, decoration->unlockLevel) && Gather({decoration->cost})))
        Do(goal.island, secondsInAPopup, [&] { game.Place(*decoration); });
}

// Fills the easy orders of the board, one after the other.
void NextStep::FillOrder(const Goal& goal) {
    auto orders = ConfigWrapperOrder::GetAllOrderData(goal.target);
    std::erase_if(orders, [&](const auto& order) {
        return order->level != 1 || ConfigWrapperItem::GetItemUnlockLevel(order->requirement.id) > quest->unlockLevel;
    });
    const CountObject asked = orders.at(std::size_t(game.Counted(goal.island, StartCrafting, goal.target)) % orders.size())->requirement;
    if (!Gather({asked})) return;
    Do(goal.island, secondsInAPopup, [&] {
        game.Take({asked});
        game.Count(StartCrafting, goal.target);
    });
}

// Does the steps of all decor quests in the order of the catalogue. Claims their experience, which the building in the cave costs.
void NextStep::HelpWithDecorQuests(const std::string& reward) {
    for (const auto& decor : ConfigWrapperQuest::GetAllDecorQuests()) {
        const auto claimedSteps = std::size_t(game.Counted(decor->mapId, stepsClaimed, decor->id));
        if (claimedSteps == decor->steps.size()) continue;
        const DecorQuestDataStep& step = decor->steps[claimedSteps];
        if (!Reach({decor->mapId, AchievementType(decor->type), step.requirement.id, step.requirement.count})) return;
        return Do(decor->mapId, secondsInAPopup, [&] {
            game.Count(stepsClaimed, decor->id);
            game.Give({{reward, step.exp}});
        });
    }
}

// --- Requirements ---

bool NextStep::IsUnlocked(const std::string& id, int level, const std::string& unlockQuest) {
    if (quest && level > quest->unlockLevel) game.diary.askedTooEarly.insert(quest->id + " needs " + id);
    return game.Level() >= level && game.IsDone(unlockQuest);
}

bool NextStep::Build(const std::string& id, int level) {
    const int next = game.LevelOf(id) + 1;
    if (next > level) return true;
    int island = PaperGame::IslandOf(id);
    Items costs;
    if (const auto bridge = ConfigWrapperBridge::GetBridgeData(id)) {
        if (!IsUnlocked(id, bridge->unlockLevel, bridge->unlockQuest)) return false;
        island = bridge->mapId;
        costs = bridge->requirements;
    } else if (const auto animal = ConfigWrapperAnimal::GetAnimalData(id)) {
        if (!IsUnlocked(id, animal->unlockLevel)) return false;
    } else if (id == Constants::ID::FARM_ID) {
        if (next > ConfigWrapperLevel::GetLevelData(game.Level())->maxFarm) return false;
    } else {
        const auto building = ConfigWrapperBuilding::GetBuildingData(id, next);
        if (!IsUnlocked(id, building->unlockLevel, building->unlockQuest) || !game.Island(island).IsWithinReach(id)) return false;
        costs = building->requirements;
    }
    if (Gather(costs)) Do(island, secondsInAPopup, [&] { game.Build(id, costs); });
    return false;
}

bool NextStep::Gather(const Items& costs, int times) {
    bool isAllThere = true;
    for (const CountObject& cost : costs) isAllThere &= Gather(cost.id, cost.count * times);
    return isAllThere;
}

bool NextStep::Gather(const std::string& item, int count) {
    if (isTaken) return false;
    if (item == ENERGY_ID) {
        lackedEnergy |= game.Owned(item) < count;
        return game.Owned(item) >= count;
    }
    const int missing = (claimed[item] += count) - game.Owned(item);
    if (missing <= 0 || count == 0) return true;
    Produce(item, missing);
    return false;
}

void NextStep::Produce(const std::string& item, int count) {
    if (item == "decor_quest_exp") return HelpWithDecorQuests(item);
    if (!beingProduced.insert(item).second) return;
    if (const Recipe* recipe = Recipe::Giving(item)) {
        const int yield = game.YieldOf(*recipe);
        Start(*recipe, (count + yield - 1) / yield - game.UnderWay(*recipe));
    } else {
        HarvestFor(item);
    }
    beingProduced.erase(item);
}

void NextStep::Start(const Recipe& recipe, int times) {
    if (times <= 0 || !IsUnlocked(recipe.id, recipe.unlockLevel) || !Build(recipe.place, recipe.placeLevel)) return;
    if (recipe.kind == Recipe::Crop && !game.HasPlaceFor(recipe)) Build(recipe.place, game.LevelOf(recipe.place) + 1);
    if (Gather(recipe.ingredients) && game.HasPlaceFor(recipe))
        Do(PaperGame::IslandOf(recipe.place), secondsToTap, [&] { game.Start(recipe); });
    Gather(recipe.ingredients, times - 1);
}

// Harvests on the current island if the item grows there, otherwise where it belongs. Prefers resources that cost only energy.
void NextStep::HarvestFor(const std::string& item) {
    const auto material = ConfigWrapperItem::GetMaterialData(item);
    const auto special = ConfigWrapperItem::GetSpecialItemData(item);
    if (!material && !special) return;
    const int origin = std::max(ConfigWrapperItem::GetMapSpecific(item), HOME_ISLAND);
    const bool isAskedFor = quest && quest->requirement.id == item;  // then only harvests on the quest's island count
    for (const bool forEnergy : {true, false})
        for (const int island : {isAskedFor ? quest->mapId : game.here, isAskedFor ? quest->mapId : origin})
            for (const std::string& source : material ? material->createFrom : special->createFrom) {
                const auto resource = ConfigWrapperResource::GetResourceData(source);
                if (resource && CostsEnergy(*resource) == forEnergy && Harvest(island, source)) return;
            }
    for (const std::string& source : material ? material->createFrom : special->createFrom)
        if (source.starts_with("b_")) Clear({origin, MiningResource, source});
}

bool NextStep::Harvest(int island, const std::string& id) {
    PaperIsland::Site* site = isTaken ? nullptr : game.Island(island).Find(id);
    if (!site || game.Level() < site->standing->unlockLevel || !game.IsDone(site->standing->unlockQuest)) return false;
    if (Gather(PaperGame::CostsOf(*site->standing))) Do(island, secondsToHarvest, [&] { game.Harvest(*site); });
    return true;
}
