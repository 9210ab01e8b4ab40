#include "game/objects/resources/MultipleCostMineralUI.h"

#include "game/catalog/island/ConfigWrapperResource.h"
#include "game/core/MessageManager.h"
#include "game/save/GameUtils.h"
#include "game/save/island/DataWrapperResource.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/shell/popups/Notify.h"
#include "game/shell/sprites/SpriteController.h"

REGISTER(MultipleCostMineralUI)

void MultipleCostMineralUI::Init(std::string_view resourceId, Vector2Int cell, std::function<void()> onHarvest) {
    const auto data = ConfigWrapperResource::GetResourceData(resourceId);
    if (DataWrapperInfo::Level() < data->unlockLevel) {
        Notify::Instance()->Show(GameUtils::GetTranslateText("unlock_at_level", {std::to_string(data->unlockLevel)}));
        return;
    }
    id = data->id;
    currentPos = cell;
    onCompleteHarvest = std::move(onHarvest);
    while (elements.size() < data->costs.size()) {
        const Handle<SceneObject> added = Instantiate(Template::Load("popups/missing/CostRow"), elements.front()->Object().Parent());
        elements.push_back(added->Get<RequirementRow>());
        added->name = "Row" + std::to_string(elements.size());
    }
    if (IsAllPaid()) return LevelUp();

    SpriteController::ShowIcon(icon, id);
    textResourceName->SetKey("name_" + id);
    textDescription->SetText(TextIfAny("des_" + id));
    ShowRows();
    Open();
    MessageManager::SendMessage({QenMessageType::OnOpenHarvestUI});
}

void MultipleCostMineralUI::LevelUp() {
    if (const auto harvest = std::exchange(onCompleteHarvest, nullptr)) harvest();
    if (IsOpen()) RunTweenClosePopup();
}

std::vector<CountObject> MultipleCostMineralUI::Requirements() const { return ConfigWrapperResource::GetResourceData(id)->costs; }
std::vector<int>& MultipleCostMineralUI::PaidRows() const { return DataWrapperResource::GetResourceState(currentPos)->upgradeCompleted; }
