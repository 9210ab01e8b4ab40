#include "game/crafting/buildings/ProductionBuilding.h"

#include "game/core/MessageManager.h"

REGISTER(ProductionBuilding)

void ProductionBuilding::Init(Vector2Int cell) {
    BuildingObject::Init(cell);
    PutBubblesOnRoof();
    StopRoutine(growing);
    growing = StartRoutine(GrowCrafting());
}

void ProductionBuilding::OpenFunctionPanel() {
    if (!IsBuilt()) return void(OfferUpgrade());
    Focus();
    OpenPopup();
}

void ProductionBuilding::LevelUp() {
    BuildingObject::LevelUp();
    PutBubblesOnRoof();
    SortSlot();
}

void ProductionBuilding::PutBubblesOnRoof() { bubbles->Object().SetPosition(GetUpperSpriteBound()); }

Routine ProductionBuilding::GrowCrafting() {
    while (true) {
        SortSlot();
        co_await RealSeconds(1);
    }
}

void ProductionBuilding::SortSlot() {
    const std::vector<QueuedCraft> queue = Crafts::SortedQueue(id);
    bubbles->Show(queue);
    ShowWork(queue);
}

void ProductionBuilding::ShowWork(const std::vector<QueuedCraft>& queue) {
    CurrentVisual()->Play(queue.empty() || Crafts::IsComplete(*queue.front()) ? IDLE : WORKING);
}

void ProductionBuilding::OnEnabled() {
    BuildingObject::OnEnabled();
    MessageManager::SubscribeWhileEnabled(QenMessageType::OnAlterCrafting, this);
}

void ProductionBuilding::HandleMessage(const Message& message) {
    BuildingObject::HandleMessage(message);
    if (message.type == QenMessageType::OnAlterCrafting) SortSlot();
}
