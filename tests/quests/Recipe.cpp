#include "tests/quests/Recipe.h"

#include "game/catalog/island/ConfigWrapperAnimal.h"
#include "game/catalog/island/ConfigWrapperBuilding.h"
#include "game/catalog/island/ConfigWrapperPlant.h"
#include "game/catalog/items/ConfigWrapperItem.h"
#include "game/core/Constants.h"
#include "game/core/Contains.h"
#include "runtime/base/Run.h"

namespace {
PerRun<std::map<std::string, std::optional<Recipe>>> knownRecipes;

Recipe OfCraft(const CraftableItem& item) {
    Recipe recipe{.id = item.id,
                  .place = ConfigWrapperItem::GetCraftSource(item.id),
                  .unlockLevel = item.unlockLevel,
                  .ingredients = item.requirements,
                  .minutes = item.craftTime,
                  .product = {item.id, item.harvestQuantity},
                  .drawnFrom = item.reward.id.starts_with("r_") ? item.reward.id : "",
                  .exp = item.craftExp};
    while (!Contains(ConfigWrapperBuilding::GetBuildingData(recipe.place, recipe.placeLevel)->canCraft, item.id)) ++recipe.placeLevel;
    return recipe;
}

std::optional<Recipe> LookUp(const std::string& id) {
    if (const auto item = ConfigWrapperItem::GetCraftableItem(id); item && !ConfigWrapperItem::GetCraftSource(id).empty())
        return OfCraft(*item);
    if (const auto plant = ConfigWrapperPlant::GetPlantData(id))
        return Recipe{Recipe::Crop, id, std::string(Constants::ID::FARM_ID), 1, plant->unlockLevel, {}, plant->harvestTime, plant->reward};
    if (const auto animal = ConfigWrapperAnimal::GetAnimalData(id))
        return Recipe{Recipe::Animal, id, id, 1, animal->unlockLevel, {animal->requirement}, animal->harvestTime, animal->reward};
    return {};
}
}

const Recipe* Recipe::Named(const std::string& id) {
    const auto [known, isNew] = knownRecipes->try_emplace(id);
    if (isNew) known->second = LookUp(id);
    return known->second ? &*known->second : nullptr;
}

const Recipe* Recipe::Giving(const std::string& item) {
    const auto material = ConfigWrapperItem::GetMaterialData(item);
    if (!material) return Named(item);
    for (const std::string& source : material->createFrom) {
        if (const Recipe* recipe = Named(source)) return recipe;
        if (const auto building = ConfigWrapperBuilding::GetBuildingData(source, 1); building && !building->canCraft.empty())
            return Named(building->canCraft.front());
    }
    return nullptr;
}
