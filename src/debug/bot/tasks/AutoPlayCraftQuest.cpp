#include "debug/bot/tasks/AutoPlayCraftQuest.h"

#include "debug/bot/AutoPlaySteps.h"
#include "game/catalog/items/ConfigWrapperItem.h"
#include "game/catalog/items/ConfigWrapperLevel.h"
#include "game/core/Constants.h"
#include "game/crafting/cards/DragCard.h"
#include "game/crafting/popup/CraftingPopup.h"
#include "game/farm/plots/Farm.h"
#include "game/island/MapManager.h"
#include "game/objects/obstacles/Obstacle.h"
#include "game/save/player/DataWrapperInfo.h"

REGISTER(AutoPlayCraftQuest)

void AutoPlayCraftQuest::Work() {
    const std::string id = Requirement().id;
    if (id.starts_with('a')) return AutoPlaySteps::FeedAnimal(id, AutoPlaySteps::Feed::WholePortion);
    if (id.starts_with('p')) return PlantCrop(id);
    if (id.starts_with('b')) BuildObstacle(id);  // finds none for a booster, which is crafted below

    if (ConfigWrapperItem::GetCraftSource(id) == Constants::ID::SALVAGE_ID) AutoPlaySteps::Salvage();
    else Craft(id);
}

void AutoPlayCraftQuest::Craft(const std::string& itemId) {
    const std::string workshop = AutoPlaySteps::GoToWorkshopOf(itemId);
    if (workshop.empty()) return;
    const auto popup = AutoPlaySteps::CraftingAt(workshop);
    if (!popup) return MapManager::Instance()->GetBuildingById(workshop)->OpenFunctionPanel();
    if (AutoPlaySteps::HandleQueue(*popup)) return;
    const Handle<DragCard> card = AutoPlaySteps::CardIn(popup->Object(), itemId);
    if (!card) return;

    // A task to receive the item itself takes over: it adds the materials, and each craft that it starts counts here, too.
    for (const CountObject& material : ConfigWrapperItem::GetCraftableItem(itemId)->requirements)
        if (!AutoPlaySteps::IsOwned(material)) AutoPlaySteps::Receive(itemId, material.count);
    card->OnClick();
}

void AutoPlayCraftQuest::BuildObstacle(const std::string& baseId) {
    for (const Handle<Obstacle>& obstacle : AutoPlaySteps::ObstaclesOf(baseId))
        if (obstacle->Level() == 0) return AutoPlaySteps::Build(obstacle->ID(), 1);
}

void AutoPlayCraftQuest::PlantCrop(const std::string& plantId) {
    if (const auto plots = Farm::All(); !plots.empty()) AutoPlaySteps::Cultivate(*plots.front(), plantId);
    else AutoPlaySteps::Build(std::string(Constants::ID::FARM_ID), ConfigWrapperLevel::GetLevelData(DataWrapperInfo::Level())->maxFarm);
}
