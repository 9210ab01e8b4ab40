#include "game/buildmenu/cards/HouseElement.h"

#include "game/buildmenu/NotiController.h"
#include "game/catalog/island/ConfigWrapperBuilding.h"
#include "game/catalog/items/ConfigWrapperLevel.h"
#include "game/core/Constants.h"
#include "game/core/MessageManager.h"
#include "game/farm/plots/Farm.h"
#include "game/island/IsometricPathFinding.h"
#include "game/objects/buildings/BuildingObject.h"
#include "game/objects/moving/BuildingManager.h"
#include "game/save/island/DataWrapperBuilding.h"
#include "game/save/island/DataWrapperPlant.h"
#include "game/shell/BuildMenu.h"

REGISTER(HouseElement)

namespace {
int PlotCount() { return int(DataWrapperPlant::GetFarms().size()); }
bool MayPlaceAnotherPlot() { return PlotCount() < DataWrapperPlant::GetFarmLevel(); }

std::optional<Vector2Int> FreePlaceBeside(const GridBound& plot) {
    for (const Vector2Int side : {Vector2Int{1, 0}, {-1, 0}, {0, -1}, {0, 1}}) {
        const Vector2Int cell{plot.position.x + plot.size.x * side.x, plot.position.y + plot.size.y * side.y};
        if (IsometricPathFinding::Instance()->IsPositionEmpty(cell, plot.size)) return cell;
    }
    return {};
}
}

bool HouseElement::IsFarm() const { return id == Constants::ID::FARM_ID; }

void HouseElement::InitData(const BuildingData& data) {
    Offer(data.id, data.id + "x0");
    if (IsFarm()) MessageManager::AddSubscriber(QenMessageType::OnBuildHouse, this);
}

bool HouseElement::IsOnOffer() const {
    return IsFarm() ? PlotCount() < ConfigWrapperLevel::GetMaxLevelData()->maxFarm : DataWrapperBuilding::GetBuildingLevel(id) < 0;
}

void HouseElement::Refresh() {
    const bool isOpen = IsFarm() ? ShowLock(DataWrapperPlant::GetNextIncreaseFarmLevel(), !MayPlaceAnotherPlot())
                                 : ShowLock(ConfigWrapperBuilding::GetBuildingData(id, 0)->unlockLevel);
    noti->SetActive(isOpen && NotiController::IsNew(BuildMenu::Building, id));
    if (IsFarm()) ShowCount(PlotCount(), DataWrapperPlant::GetFarmLevel());
    else ShowCount(0, 1);
}

void HouseElement::OnClick() {
    if (!IsOnOffer()) return;
    CloseBuildMenu();
    if (IsFarm()) SpawnFarm({});
    else MoveableObject::StartPlacing(id, BuildingManager::GetGridObjectParent<BuildingObject>());
}

void HouseElement::SpawnFarm(std::optional<Vector2Int> preferredCell) {
    MoveableObject::StartPlacing(Constants::ID::FARM_ID, BuildingManager::GetGridObjectParent<Farm>(), {preferredCell, 0});
}

void HouseElement::HandleMessage(const Message& message) {
    if (message.Get<std::string>(0) != id || !MayPlaceAnotherPlot()) return;
    const auto beside = FreePlaceBeside(message.Get<Handle<GridObject>>(2)->Area());
    Routines::SceneHolder().DelayInvoke([beside] { SpawnFarm(beside); });
}
