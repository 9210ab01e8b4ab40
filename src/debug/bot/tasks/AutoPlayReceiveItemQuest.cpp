#include "debug/bot/tasks/AutoPlayReceiveItemQuest.h"

#include "debug/bot/AutoPlaySteps.h"
#include "debug/bot/AutoPlayUnlockZone.h"
#include "debug/bot/AutoPlayUtils.h"
#include "debug/bot/tasks/AutoPlayHarvestQuest.h"
#include "game/catalog/island/ConfigWrapperResource.h"
#include "game/catalog/items/ConfigWrapperItem.h"
#include "game/core/Constants.h"
#include "game/crafting/cards/DragCard.h"
#include "game/crafting/dining/EatingUI.h"
#include "game/crafting/lighthouse/LighthouseProgress.h"
#include "game/crafting/popup/CraftingPopup.h"
#include "game/farm/plots/Farm.h"
#include "game/island/MapManager.h"
#include "game/objects/bridges/Bridge.h"
#include "game/objects/buildings/BuildingObject.h"
#include "game/objects/resources/Mineral.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/save/player/DataWrapperItem.h"

REGISTER(AutoPlayReceiveItemQuest)

namespace {
// The lighthouse unlocks a recipe only when the one before was made there; getting that item from a toolbox is not enough. While the
// item's recipe is locked, this returns the latest unlocked one.
std::string RecipeToMake(const std::string& itemId) {
    const std::vector<std::string> recipes = LighthouseProgress::Recipes();
    const int latestOpen = LighthouseProgress::Now().itemUnlock;
    const auto recipe = std::ranges::find(recipes, itemId);
    return recipe != recipes.end() && recipe - recipes.begin() > latestOpen ? recipes[std::size_t(latestOpen)] : itemId;
}
}

void AutoPlayReceiveItemQuest::Activate(Found<QuestData> data, Record<QuestState> state) {
    AutoPlayQuest::Activate(data, state);
    if (!data || itemTarget == data->requirement.id) return;
    itemTarget = data->requirement.id;
    itemCountBeforeActivate = -1;
    loopIndex = 0;
}

std::vector<std::string> AutoPlayReceiveItemQuest::SourcesOf(const std::string& itemId) {
    if (const auto material = ConfigWrapperItem::GetMaterialData(itemId)) return material->createFrom;
    if (const auto special = ConfigWrapperItem::GetSpecialItemData(itemId)) return special->createFrom;
    return {};
}

bool AutoPlayReceiveItemQuest::ComesByChance(const std::string& itemId) {
    const std::vector<std::string> sources = SourcesOf(itemId);
    return !sources.empty() && std::ranges::all_of(sources, [](const std::string& source) {
        const auto resource = ConfigWrapperResource::GetResourceData(source);
        return resource && resource->rewards.empty();
    });
}

bool AutoPlayReceiveItemQuest::IsOutOfLuckFor(const std::string& itemId) {
    const MapManager& island = *MapManager::Instance();
    const auto canBeOpened = [&](const Handle<Mineral>& chest) {
        return chest->IsUnlocked() && island.IsZoneUnlock(chest->CurrentCellPos());
    };
    return ComesByChance(itemId) && AutoPlayUnlockZone::BridgesToMend().empty() &&
           std::ranges::none_of(SourcesOf(itemId), [&](const std::string& source) {
               return std::ranges::any_of(island.GetMineralsById(source), canBeOpened);
           });
}

void AutoPlayReceiveItemQuest::Work() {
    constexpr int farmingLevel = 4;
    const CountObject wanted = Requirement();
    if (const int map = ConfigWrapperItem::GetMapSpecific(wanted.id);
        map <= Constants::HOME_ISLAND && map != DataWrapperInfo::CurrentMap().id)
        return DataWrapperItem::AddItem(wanted.id, wanted.count);
    if (wanted.id.starts_with('b') || wanted.id.starts_with('t')) return CreateItem(wanted.id);

    const auto sourcesLike = [&](std::string_view beginning) {
        std::vector<std::string> sources = SourcesOf(wanted.id);
        std::erase_if(sources, [&](const std::string& source) { return !source.starts_with(beginning); });
        return sources;
    };
    if (const auto crops = sourcesLike("p_"); !crops.empty() && DataWrapperInfo::Level() >= farmingLevel) PlantCrop(crops.front());
    else if (const auto animals = sourcesLike("a_"); !animals.empty())
        AutoPlaySteps::FeedAnimal(animals.front(), AutoPlaySteps::Feed::WhatIsMissing);
    else if (!sourcesLike(Constants::ID::SALVAGE_ID).empty()) AutoPlaySteps::Salvage();
    else HarvestNextOf(sourcesLike("r_"));
}

void AutoPlayReceiveItemQuest::HarvestNextOf(std::vector<std::string> resources) {
    const CountObject wanted = Requirement();
    const int owned = DataWrapperItem::GetItem(wanted.id);
    std::erase_if(resources, [](const std::string& id) { return MapManager::Instance()->GetMineralsById(id).empty(); });
    std::ranges::stable_sort(resources, {}, [](const std::string& id) { return ConfigWrapperResource::GetResourceData(id)->unlockLevel; });
    if (owned <= itemCountBeforeActivate) ++loopIndex;
    if (loopIndex >= resources.size()) {
        itemTarget.clear();
        return Machine().GetState<AutoPlayUnlockZone>().Activate();  // there may be more beyond a bridge
    }

    itemCountBeforeActivate = owned;
    const auto resource = ConfigWrapperResource::GetResourceData(resources[loopIndex]);
    const auto reward = std::ranges::find(resource->rewards, wanted.id, &CountObject::id);
    const bool isCertain = reward != resource->rewards.end() && reward->count > 0;
    if (!isCertain) itemTarget.clear();
    const int harvests = isCertain ? int(std::ceil(float(wanted.count) / float(reward->count))) : 1;
    AutoPlayUtils::PlaySmallTask<AutoPlayHarvestQuest>(resource->id, harvests, AchievementType::MiningResource);
}

void AutoPlayReceiveItemQuest::CreateItem(const std::string& itemId) {
    const std::string workshop = AutoPlaySteps::GoToWorkshopOf(itemId);
    if (workshop.empty()) return;

    if (const auto popup = AutoPlaySteps::CraftingAt(workshop)) {
        if (AutoPlaySteps::HandleQueue(*popup)) return;
        const std::string recipe = RecipeToMake(itemId);
        const Handle<DragCard> card = AutoPlaySteps::CardIn(popup->Object(), recipe);
        if (!card) return;
        for (const CountObject& material : ConfigWrapperItem::GetCraftableItem(recipe)->requirements)
            DataWrapperItem::AddItem(material.id, material.count);
        return card->OnClick();
    }
    if (AutoPlaySteps::IsOpen<EatingUI>()) return AutoPlaySteps::EatEverything();

    const bool isLarderFull = ConfigWrapperItem::IsFood(itemId) && DataWrapperItem::FoodCount() >= DataWrapperInfo::MaxFood();
    if (isLarderFull && ConfigWrapperItem::GetToolData(itemId)->mapId == Constants::HOME_ISLAND) AutoPlaySteps::OpenTable();
    else MapManager::Instance()->GetBuildingById(workshop)->OpenFunctionPanel();
}

void AutoPlayReceiveItemQuest::PlantCrop(const std::string& plantId) {
    for (const Handle<Farm>& plot : Farm::All()) AutoPlaySteps::Cultivate(*plot, plantId);
}
