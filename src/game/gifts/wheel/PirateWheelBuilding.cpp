#include "game/gifts/wheel/PirateWheelBuilding.h"

#include "game/core/MessageManager.h"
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
    if (message.type == QenMessageType::OnCompleteQuest) ShowWheel();
}

void PirateWheelBuilding::ShowWheel() { wheel->SetActive(IsMaxLevel() && !IsTakenHome()); }

void PirateWheelBuilding::OpenFunctionPanel() {
    if (IsTakenHome()) onTapEmptyStand();
    else if (IsMaxLevel()) onOpenWheel();
    else OfferUpgrade();
}
