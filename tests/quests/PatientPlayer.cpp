/*
 * Checks whether quests can be done at all by a player with endless patience: amounts and time
 * don't matter, only whether each thing can be obtained. Do takes one quest and returns the first
 * obstacle as text, or nothing. The Need methods call each other through costs, recipes and
 * sources until they reach something that is freely available or blocked. Level, buildings, open
 * zones and done quests only grow from call to call, so quests must be passed in the order of
 * play.
 */
#include "tests/quests/PatientPlayer.h"

#include "game/catalog/island/ConfigWrapperAnimal.h"
#include "game/catalog/island/ConfigWrapperBridge.h"
#include "game/catalog/island/ConfigWrapperBuilding.h"
#include "game/catalog/island/ConfigWrapperDecoration.h"
#include "game/catalog/island/ConfigWrapperMap.h"
#include "game/catalog/island/ConfigWrapperPlant.h"
#include "game/catalog/island/ConfigWrapperResource.h"
#include "game/catalog/items/ConfigWrapperItem.h"
#include "game/save/quests/QuestStates.h"
#include "runtime/base/Text.h"

namespace {
// Starts with the resource itself and ends at an empty successor or at one already listed, so a
// circle can't run forever.
std::vector<std::string> Successors(const std::string& resource) {
    std::vector<std::string> chain;
    for (std::string next = resource; !next.empty() && std::ranges::find(chain, next) == chain.end();
         next = ConfigWrapperResource::GetResourceData(next)->spawn)
        chain.push_back(next);
    return chain;
}

// Adds up repeated entries of the same item.
int Amount(const std::vector<CountObject>& items, std::string_view id) {
    int amount = 0;
    for (const CountObject& item : items)
        if (item.id == id) amount += item.count;
    return amount;
}
}

PatientPlayer::PatientPlayer() : builtLevels{{"b_02", 1}, {"b_03", 1}, {"b_10", 1}} {
    for (const auto& island : ConfigWrapperMap::GetAllMapDatas()) {
        const TiledMap map("content/islands/island_" + std::to_string(island->mapId) + ".tmx");
        std::unordered_map<Vector2Int, int> zoneOf;
        for (const auto& [cell, tile] : map.GetLayer("zones").tiles) zoneOf[cell] = int(*ParseInt(tile->properties.at("zone")));
        for (const auto& object : map.Objects())
            if (object.type == "resource") sites.emplace_back(island->mapId, zoneOf.at(object.cell), object.name);
        // Zone 0 of each island is open from the start; the others follow in NeedToOpen.
        openZones.emplace(island->mapId, 0);
    }
}

std::optional<std::string> PatientPlayer::Do(const QuestData& quest) {
    // A quest is taken to begin at its unlock level or later, so the level rises with the quests
    // and never falls.
    level = std::max(level, quest.unlockLevel);
    const std::string& target = quest.requirement.id;
    Missing missing;
    switch (AchievementType(quest.type)) {
        case AchievementType::MiningResource:
            // Other targets are not checked and count as possible.
            if (target.starts_with("r_")) missing = NeedToHarvest(target);
            break;
        case AchievementType::ReceiveItem:
        case AchievementType::ConsumeItem: missing = NeedItem(target); break;
        case AchievementType::BuildHouse:
            // For most buildings the count is the level to reach, so 4 means building up to level
            // 4. For b_01 one is enough, whatever the count.
            missing = target.starts_with("br_")  ? NeedToOpen(target)
                      : target.starts_with("a_") ? NeedAnimal(target)
                                                 : NeedToBuild(target, target == "b_01" ? 1 : quest.requirement.count);
            break;
        case AchievementType::StartCrafting:
            if (target.starts_with("a_")) missing = NeedAnimal(target);
            else if (ConfigWrapperItem::GetCraftableItem(target)) missing = NeedItem(target);
            break;
        case AchievementType::PlaceDecor: missing = Need({ConfigWrapperDecoration::GetDecorationData(target)->cost}); break;
        default:  // a zone is reached over its bridge
            break;
    }
    // Harvests and bridges may wait for this quest, so it is entered only when nothing was
    // missing.
    if (!missing) doneQuests.insert(quest.id);
    return missing;
}

// Covers all zones, open or not, and whatever appears after each harvest. Random rewards are not
// included.
int PatientPlayer::Stock(int island, std::string_view item) const {
    int stock = 0;
    for (const Site& site : sites)
        if (site.island == island)
            for (const std::string& resource : Successors(site.resource))
                stock += Amount(ConfigWrapperResource::GetResourceData(resource)->rewards, item);
    return stock;
}

// Looks at the ids and not at the counts: what can be obtained once can be obtained again.
PatientPlayer::Missing PatientPlayer::Need(const std::vector<CountObject>& costs) {
    for (const CountObject& cost : costs)
        if (const Missing missing = NeedItem(cost.id)) return missing;
    return {};
}

PatientPlayer::Missing PatientPlayer::Pay(const std::vector<CountObject>& costs) {
    // Added before the check, so the costs are recorded even if one of them turns out to be
    // missing.
    for (const CountObject& cost : costs) spent[cost.id] += cost.count;
    return Need(costs);
}

PatientPlayer::Missing PatientPlayer::NeedItem(const std::string& id) {
    if (id.starts_with("ss_") || id == "decor_quest_exp") return {};
    // `asked` holds the items on the current path. If a tree costs the very item it should give,
    // the inner question ends here, Yields returns false for the tree, and the next source is
    // tried.
    if (!asked.insert(id).second) return id + ", which needs itself";
    // Removes the item on every way out, so that another branch may ask for it again. It is
    // created after the check above, so a repeated question does not erase the entry of the outer
    // one.
    struct Forget {
        std::set<std::string>& asked;
        const std::string& id;
        ~Forget() { asked.erase(id); }
    } forget{asked, id};

    if (const auto recipe = ConfigWrapperItem::GetCraftableItem(id)) {
        const std::string building = ConfigWrapperItem::GetCraftSource(id);
        const int built = builtLevels[building];
        // The test for level 0 comes first, so no data is looked up for a building that does not
        // stand yet.
        const bool knowsHow = built > 0 && std::ranges::count(ConfigWrapperBuilding::GetBuildingData(building, built)->canCraft, id);
        if (!knowsHow) return id + ", which " + building + " can't make at level " + std::to_string(built);
        if (recipe->unlockLevel > level) return id + ", which opens at level " + std::to_string(recipe->unlockLevel);
        // A craftable item is judged by its recipe alone; the sources below are not tried for it.
        return Need(recipe->requirements);
    }
    const auto material = ConfigWrapperItem::GetMaterialData(id);
    const auto special = ConfigWrapperItem::GetSpecialItemData(id);
    // One working source is enough. An item that can't be crafted must be either a material or a
    // special item, since one of the two is read here.
    for (const std::string& source : material ? material->createFrom : special->createFrom)
        if (Yields(source, id)) return {};
    if (special && special->canBuy) return {};  // a few gems
    return id + ", which nothing in reach gives";
}

PatientPlayer::Missing PatientPlayer::NeedAnimal(const std::string& id) {
    const auto animal = ConfigWrapperAnimal::GetAnimalData(id);
    if (animal->unlockLevel > level) return id + ", which opens at level " + std::to_string(animal->unlockLevel);
    return Need({animal->requirement});
}

bool PatientPlayer::Yields(const std::string& source, const std::string& item) {
    // Plants need at least one b_01 to grow on.
    if (const auto plant = ConfigWrapperPlant::GetPlantData(source))
        return plant->reward.id == item && plant->unlockLevel <= level && builtLevels["b_01"] > 0;
    if (const auto animal = ConfigWrapperAnimal::GetAnimalData(source)) return animal->reward.id == item && !NeedAnimal(source);
    if (source == "b_17") return !Need({{"t_69", 1}});  // sooner or later a salvage gives it
    // The reward is compared first, so the costs of a resource that doesn't give the item are not
    // followed.
    return Amount(ConfigWrapperResource::GetResourceData(source)->rewards, item) > 0 && !NeedToHarvest(source);
}

PatientPlayer::Missing PatientPlayer::NeedToHarvest(const std::string& id) {
    const auto resource = ConfigWrapperResource::GetResourceData(id);
    if (!IsThere(id)) return id + ", which stands in no open zone";
    if (resource->unlockLevel > level) return id + ", which opens at level " + std::to_string(resource->unlockLevel);
    if (!resource->unlockQuest.empty() && !doneQuests.contains(resource->unlockQuest))
        return id + ", which waits for " + resource->unlockQuest;
    // Tools and other costs must be obtainable too, which leads back to NeedItem.
    return Need({resource->cost});
}

PatientPlayer::Missing PatientPlayer::NeedToBuild(const std::string& building, int wanted) {
    // Rises one level at a time, after its costs were found obtainable, so these are judged with
    // the previous level. If level 3 fails, level 2 remains and a later call goes on from there.
    for (int& built = builtLevels[building]; built < wanted; ++built) {
        const auto next = ConfigWrapperBuilding::GetBuildingData(building, built + 1);
        if (next->unlockLevel > level) return building + ", which opens at level " + std::to_string(next->unlockLevel);
        if (const Missing missing = Pay(next->requirements)) return missing;
    }
    return {};
}

PatientPlayer::Missing PatientPlayer::NeedToOpen(const std::string& id) {
    const auto bridge = ConfigWrapperBridge::GetBridgeData(id);
    if (bridge->unlockLevel > level || !doneQuests.contains(bridge->unlockQuest))
        return id + ", which is locked until " + bridge->unlockQuest;
    if (const Missing missing = Pay(bridge->requirements)) return missing;
    // The zone opens only after the costs have passed. From then on IsThere finds the resources in
    // it.
    openZones.emplace(bridge->mapId, int(*ParseInt(Split(id, '_').back())));
    return {};
}

bool PatientPlayer::IsThere(const std::string& resource) const {
    return std::ranges::any_of(sites, [&](const Site& site) {
        // A resource also counts if it appears later in the chain of a site: a stump is there
        // wherever its tree was drawn.
        return openZones.contains({site.island, site.zone}) && std::ranges::count(Successors(site.resource), resource) > 0;
    });
}
