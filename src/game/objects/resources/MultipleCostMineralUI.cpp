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
    currentPos = cell;
    onCompleteHarvest = std::move(onHarvest);
    rows = data->costs.size();
    while (elements.size() < rows) {
        const Handle<SceneObject> added = Instantiate(Template::Load("popups/missing/CostRow"), elements.front()->Object().Parent());
        elements.push_back(added->Get<RequirementRow>());
        added->name = "Row" + std::to_string(elements.size());
    }
    const std::vector<int> paid = DataWrapperResource::GetResourceState(cell)->upgradeCompleted;
    if (paid.size() >= rows) return OnCompleteHarvest();

    SpriteController::ShowIcon(icon, resourceId);
    textResourceName->SetKey("name_" + data->id);
    textDescription->SetText(GameUtils::ContainTranslateText("des_" + data->id) ? GameUtils::GetTranslateText("des_" + data->id) : "");
    for (std::size_t row = 0; row < elements.size(); ++row) {
        if (row < rows)
            elements[row]->Init(data->costs[row], std::ranges::find(paid, int(row)) != paid.end(), [this, row] { OnPaid(int(row)); });
        else elements[row]->Object().SetActive(false);
    }
    Open();
    MessageManager::SendMessage({QenMessageType::OnOpenHarvestUI});
}

void MultipleCostMineralUI::OnPaid(int row) {
    std::vector<int>& paid = DataWrapperResource::GetResourceState(currentPos)->upgradeCompleted;
    paid.push_back(row);
    if (paid.size() >= rows) OnCompleteHarvest();
}

void MultipleCostMineralUI::OnCompleteHarvest() {
    if (const auto harvest = std::exchange(onCompleteHarvest, nullptr)) harvest();
    if (IsOpen()) RunTweenClosePopup();
}
