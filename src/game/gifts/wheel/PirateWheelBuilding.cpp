#include "game/gifts/wheel/PirateWheelBuilding.h"

#include "game/core/Constants.h"
#include "game/core/MessageManager.h"
#include "game/save/DataController.h"
#include "game/save/island/DataWrapperMap.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/save/quests/DataWrapperQuest.h"

REGISTER(PirateWheelBuilding)

bool PirateWheelBuilding::IsTakenHome() const { return DataWrapperQuest::IsQuestCompleted(takenHomeQuest); }

void PirateWheelBuilding::Init(Vector2Int cell) {
    BuildingObject::Init(cell);
    MessageManager::AddSubscriber(QenMessageType::OnCompleteQuest, this);
    ShowWheel();
}

void PirateWheelBuilding::LevelUp() {
    BuildingObject::LevelUp();
    ShowWheel();
}

void PirateWheelBuilding::HandleMessage(const Message& message) {
    BuildingObject::HandleMessage(message);
    if (message.type != QenMessageType::OnCompleteQuest) return;
    if (message.Get<std::string>(0) == takenHomeQuest) TakeSpinsHome();
    ShowWheel();
}

void PirateWheelBuilding::TakeSpinsHome() {
    MapState& home = *DataWrapperMap::GetMapById(Constants::HOME_ISLAND);
    home.wheelState.progress = DataWrapperInfo::CurrentMap().wheelState.progress;
    DataController::SaveIsland(home.id);
}

void PirateWheelBuilding::ShowWheel() { wheel->SetActive(IsMaxLevel() && !IsTakenHome()); }

void PirateWheelBuilding::OpenFunctionPanel() {
    if (IsTakenHome()) onTapEmptyStand();
    else if (IsMaxLevel()) onOpenWheel();
    else OfferUpgrade();
}
