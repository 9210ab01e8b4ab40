#include "game/objects/upgrade/UpgradeHouseUI.h"

#include "game/catalog/island/ConfigWrapperBuilding.h"
#include "game/core/Constants.h"
#include "game/core/MessageManager.h"
#include "game/core/Utils.h"
#include "game/island/CameraController.h"
#include "game/island/MapManager.h"
#include "game/objects/buildings/BuildingObject.h"
#include "game/save/DataController.h"
#include "game/save/GameUtils.h"
#include "game/save/island/DataWrapperBuilding.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/save/player/DataWrapperTutorialDialog.h"
#include "game/shell/SceneRoles.h"
#include "game/shell/hints/PassiveTutorialObject.h"
#include "game/shell/sounds/AudioManager.h"
#include "game/shell/sprites/SpriteController.h"

REGISTER(UpgradeHouseUI)

namespace {
std::vector<Handle<BuildingObject>> UpgradableBuildings() {
    std::vector<Handle<BuildingObject>> houses = MapManager::Instance()->GetAllBuildingOnMap();
    std::erase_if(houses, [](const auto& house) { return !house->CanUpgrade() || house->NeedPathExist(); });
    return houses;
}
}

void UpgradeHouseUI::Initialize() {
    UpgradePopup::Initialize();
    for (const Handle<RequirementRow>& row : elements) row->onFind.Add(this, OnFindUsed);
}

void UpgradeHouseUI::Init(std::string_view buildingId) {
    constexpr double secondsUntilHint = 3;
    house = MapManager::Instance()->GetBuildingById(buildingId);
    if (!house->IsMaxLevel() && IsAllPaid()) return LevelUp();
    RemoveHint();
    ShowHouse();
    ShowRows();
    ShowStats();
    const bool hasOthers = UpgradableBuildings().size() > 1;
    nextArrow->SetActive(hasOthers);
    previousArrow->SetActive(hasOthers);
    Open();
    InvokeUnique("CheckSpawnPassiveTut", secondsUntilHint, [this] { CheckSpawnPassiveTut(); });
}

std::vector<CountObject> UpgradeHouseUI::Requirements() const {
    return house->IsMaxLevel() ? std::vector<CountObject>() : DataWrapperBuilding::GetNextBuildingData(house->ID())->requirements;
}

std::vector<int>& UpgradeHouseUI::PaidRows() const { return DataWrapperBuilding::GetBuildingState(house->ID())->upgradeCompleted; }

void UpgradeHouseUI::ShowHouse() {
    const std::string& id = house->ID();
    const int level = std::clamp(house->Level(), 0, ConfigWrapperBuilding::GetBuildingMaxLevel(id));
    const bool showsNext = house->IsBuilt() && !house->IsMaxLevel();
    textHouseName->SetKey("name_" + id);
    SpriteController::ShowIcon(icon, id + "x" + std::to_string(level));
    textLevel->SetKey("Level_", {std::to_string(level)});
    textLevel->Object().Parent()->SetActive(house->IsBuilt());
    panelNext->SetActive(showsNext);
    if (showsNext) {
        SpriteController::ShowIcon(iconNext, id + "x" + std::to_string(level + 1));
        textLevelNext->SetKey("Level_", {std::to_string(level + 1)});
    }
    btnActivate->SetActive(house->IsBuilt() && house->HasFunctionPanel());
    completePanel->SetActive(Requirements().empty());
    MakeRoom();
}

// Enlarges the picture while there is no building yet, and the description if there is no button below it.
void UpgradeHouseUI::MakeRoom() {
    icon->Object().SetSize(house->IsBuilt() ? Vector2{160, 170} : Vector2{260, 206});
    icon->Object().SetAnchoredPosition({0, house->IsBuilt() ? 8.0f : 0.0f});
    textDescription->Object().SetSize({356, btnActivate->IsActiveSelf() ? 150.0f : 214.0f});
}

void UpgradeHouseUI::ShowStats() {
    const std::string& id = house->ID();
    const std::vector<StatChange> changes = GetStatChange(id);
    for (std::size_t row = 0; row < statElements.size(); ++row) {
        if (row >= changes.size()) statElements[row]->Object().SetActive(false);
        else statElements[row]->Show(TextIfAny("des_stat_" + id + "_" + std::to_string(row + 1)), changes[row].first, changes[row].second);
    }
    statPanel->SetActive(!changes.empty());
    textDescription->Object().SetActive(changes.empty());
    textDescription->SetText(TextIfAny("des_" + id));
}

std::vector<UpgradeHouseUI::StatChange> UpgradeHouseUI::GetStatChange(std::string_view buildingId) {
    const auto now = DataWrapperBuilding::GetCurrentBuildingData(buildingId), next = DataWrapperBuilding::GetNextBuildingData(buildingId);
    std::vector<StatChange> changes;
    const auto compare = [&](int before, int after, const char* unit = "") {
        if (before != after) changes.emplace_back(std::to_string(before) + unit, std::to_string(after) + unit);
    };
    if (now->canCraft != next->canCraft) changes.emplace_back(GameUtils::GetTranslateText("Unlock new item"), "");
    compare(now->baseEnergy, next->baseEnergy);
    compare(now->storage, next->storage);
    compare(now->maxFood, next->maxFood);
    compare(now->reward.count, next->reward.count);
    compare(now->craftTimeReduceRate, next->craftTimeReduceRate, " %");
    compare(now->craftRate, next->craftRate, " %");
    if (now->cooldownTime != next->cooldownTime)
        changes.emplace_back(Utils::FormatTimeSecond(now->cooldownTime), Utils::FormatTimeSecond(next->cooldownTime));
    return changes;
}

void UpgradeHouseUI::LevelUp() {
    RunTweenClosePopup();
    AudioManager::PlaySfx(upgradeClip);
    house->RaiseLevel();
}

void UpgradeHouseUI::OnClickActivate() {
    constexpr double untilClosed = 0.45;  // seconds
    RunTweenClosePopup();
    if (house->ID() == Constants::ID::STORAGE_HOUSE_ID) return ShowInventory();
    Routines::DelayInvoke(
        [building = house] {
            if (building) building->OpenFunctionPanel();
        },
        untilClosed);
}

void UpgradeHouseUI::GoToHouse(int step) {
    const std::vector<Handle<BuildingObject>> houses = UpgradableBuildings();
    const auto shown = std::ranges::find(houses, house);
    if (houses.empty() || (shown == houses.end() && step < 0)) return;
    const auto place = shown == houses.end() ? 0 : (shown - houses.begin() + step + std::ssize(houses)) % std::ssize(houses);
    Init(houses[std::size_t(place)]->ID());
    CameraController::Instance()->MoveTo(&house->Object(), {0, 1, 0}, 1);
}

void UpgradeHouseUI::HandleMessage(const Message& message) {
    if (message.type == QenMessageType::OnBuildHouse && IsOpen()) Init(house->ID());
    if (message.type == QenMessageType::OnDataChange && !FirstShortRow()) RemoveHint();
}

void UpgradeHouseUI::OnEnabled() {
    Popup::OnEnabled();
    MessageManager::SubscribeWhileEnabled(QenMessageType::OnBuildHouse, this);
    MessageManager::SubscribeWhileEnabled(QenMessageType::OnDataChange, this);
}

// --- The hint ---

Handle<RequirementRow> UpgradeHouseUI::FirstShortRow() const {
    const auto row =
        std::ranges::find_if(elements, [](const auto& one) { return one->IsActive() && !one->IsCompleted() && !one->HasEnoughItem(); });
    return row == elements.end() ? Handle<RequirementRow>() : *row;
}

void UpgradeHouseUI::CheckSpawnPassiveTut() {
    constexpr int fromLevel = 3;
    const Handle<RequirementRow> row = FirstShortRow();
    if (!IsOpen() || !row || DataWrapperInfo::Level() < fromLevel) return;
    passiveTutObject = PassiveTutorialObject::Spawn(Hint::findForUpgrade, row->FindButton());
    textPassiveTutObject = PassiveTutorialObject::Spawn(Hint::findForUpgrade, Object(), textPassiveTutTemplate);
}

void UpgradeHouseUI::RemoveHint() {
    for (const auto& hint : {passiveTutObject, textPassiveTutObject})
        if (hint) hint->Remove();
}

void UpgradeHouseUI::OnFindUsed() {
    DataWrapperTutorialDialog::CompletePassiveTutorial(Hint::findForUpgrade);
    DataController::SaveData(true);
}
