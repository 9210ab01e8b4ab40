#include "game/farm/plots/Farm.h"

#include "game/catalog/island/BuildingData.h"
#include "game/catalog/island/ConfigWrapperPlant.h"
#include "game/core/Constants.h"
#include "game/core/MessageManager.h"
#include "game/farm/plots/HarvestCropUI.h"
#include "game/farm/plots/PlantingUI.h"
#include "game/island/IsometricPathFinding.h"
#include "game/island/MapManager.h"
#include "game/objects/Bounce.h"
#include "game/objects/loot/Loot.h"
#include "game/objects/moving/BuildingManager.h"
#include "game/objects/resources/SharedHarvestMineralUI.h"
#include "game/rewards/Rewards.h"
#include "game/save/DataController.h"
#include "game/save/GameUtils.h"
#include "game/save/island/DataWrapperPlant.h"
#include "game/save/player/DataWrapperTutorialDialog.h"
#include "game/save/quests/DataWrapperQuest.h"
#include "game/shell/effects/PlayParticleEffect.h"
#include "game/shell/popups/Notify.h"
#include "game/shell/sounds/AudioManager.h"

REGISTER(Farm)

namespace {
constexpr std::int64_t ripeAtOnce = 1;  // a time stamp so old that the crop is ripe
constexpr int firstPlot = 1;
}

std::vector<Handle<Farm>> Farm::All() { return MapManager::Instance()->Registry().GetAll<Farm>(); }

Handle<Farm> Farm::Growing(std::string_view plantId) {
    for (const Handle<Farm>& plot : All())
        if (plot->PlantId() == plantId) return plot;
    return {};
}

Handle<Farm> Farm::GetEmptyFarm() {
    if (const Handle<Farm> empty = Growing("")) return empty;
    if (const auto plots = All(); !plots.empty()) return plots.front();
    LogError("No Farm");
    return {};
}

// --- Placing ---

void Farm::CreateGridObject() {
    DataWrapperPlant::CreateFarm(CurrentCellPos());
    const int count = int(DataWrapperPlant::GetFarms().size());
    InitFarm(count, CurrentCellPos());
    DataWrapperQuest::GetAchievement(AchievementType::BuildHouse, id)->count = count;
    MessageManager::SendMessage({QenMessageType::OnBuildHouse, id, count, Handle(this)});
    DataController::SaveData(true);
}

void Farm::InitFarm(int index, Vector2Int cell) {
    Init(cell);
    farmState = DataWrapperPlant::GetFarmStateByIndex(index);
    if (!ConfigWrapperPlant::GetPlantData(PlantId())) farmState->plantId.clear();
    MapManager::Instance()->Registry().Subscribe<Farm>(*this);
    if (HasPlant()) {
        farmState->timeStampPlant = std::max(farmState->timeStampPlant, ripeAtOnce);
        StartGrowing();
    }
    if (index != firstPlot) return;
    for (const auto type : {QenMessageType::OnDoneLoadMap, QenMessageType::OnStopBuilding, QenMessageType::OnCompleteTutorial})
        MessageManager::AddSubscriber(type, this);
}

void Farm::UpdatePosition() {
    DataWrapperPlant::UpdateFarmPosition(farmState->index, CurrentCellPos());
    DataController::SaveData(true);
}

// --- Growing ---

std::int64_t Farm::SecondsUntilRipe() const {
    return SecondsLeft(farmState->timeStampPlant, ConfigWrapperPlant::GetPlantData(PlantId())->harvestTime);
}

void Farm::StartGrowing() {
    StopRoutine(growth);
    growth = StartRoutine(Grow());
}

Routine Farm::Grow() {
    for (ShowGrowth(); stage != ripe; ShowGrowth()) co_await RealSeconds(1);
}

void Farm::ShowGrowth() {
    const std::int64_t total = std::int64_t(ConfigWrapperPlant::GetPlantData(PlantId())->harvestTime) * 60, left = SecondsUntilRipe();
    if (plantDetailPanel->IsActive()) plantDetailPanel->Fill(PlantId(), left);
    ShowStage(left == 0 ? ripe : total - left >= total / 2 ? growing : sprouting);
}

// The plants appear one after the other.
void Farm::ShowStage(Stage newStage) {
    if (std::exchange(stage, newStage) == newStage) return;
    plants->SetActive(stage != bare);
    fxHarvest->SetActive(stage == ripe);
    if (stage == bare) return;
    if (stage == ripe) plantDetailPanel->Object().SetActive(false);
    for (SceneObject* plant : plants->Children()) {
        plant->Get<SpriteRenderer>()->SetSprite("Gameplay/" + PlantId() + "x" + std::to_string(stage) + ".png");
        Tween::StopAll(plant);
        plant->SetLocalScale(stage == sprouting ? 0 : 0.6f);
        ScaleTo(*plant, 1, 0.4f).Ease(EaseKind::OutBack).Delay(0.04f * float(plant->ChildIndex()));
    }
}

void Farm::OnClickComplete() {
    if (HasPlant() && !CanHarvest() && PayToFinish(SecondsUntilRipe(), "farm", "farm")) ForceComplete();
}

void Farm::ForceComplete() {
    if (!HasPlant()) return;
    farmState->timeStampPlant = ripeAtOnce;
    StartGrowing();
    DataController::SaveData(true);
    AudioManager::PlaySfx(finishGemClip);
}

// --- Planting and harvesting ---

void Farm::OnClick() {
    constexpr double panelStays = 4;  // seconds
    if (BuildingManager::Instance()->IsMovingState()) return;
    DataWrapperTutorialDialog::CompletePassiveTutorial(Hint::tapPlot);
    Bounce(*avatarHolder);
    AudioManager::PlaySfx(clickClip);
    if (!HasPlant()) return PlantingUI::Instance()->Show(this);
    if (CanHarvest()) return OfferHarvest();
    ShowForAWhile(plantDetailPanel->Object(), panelStays);
    ShowGrowth();
}

void Farm::TryPlanting() {
    if (!farmState || HasPlant() || !PlantingUI::IsPlanting()) return;
    const std::string plantId = PlantingUI::Instance()->CurrentPlantId();
    DataWrapperPlant::CreatePlant(plantId, farmState->index);
    StartGrowing();
    AudioManager::PlaySfx(plantClip);
    DataWrapperTutorialDialog::CompletePassiveTutorial(Hint::dragSeed);
    ++DataWrapperQuest::GetAchievement(AchievementType::StartCrafting, plantId)->count;
    MessageManager::SendMessage({QenMessageType::OnStartCrafting, plantId, 1});
    DataController::SaveData(true);
}

// If the plot's bubble is shown already, the tap counts for it: it harvests, or activates a pale bubble.
void Farm::OfferHarvest() {
    SharedHarvestMineralUI& bubble = SharedHarvestMineralUI::Get();
    if (bubble.IsShownFor(*plants)) {
        bubble.OnClick();
        if (bubble.IsShownFor(*plants)) HarvestCropUI::Instance()->Show(this);
        return;
    }
    HarvestCropUI::Instance()->Show(this);
    bubble.Show({.target = plants,
                 .place = middle->Position() + Vector3{0, 0.55f},
                 .sourceCollider = fxHarvest->Get<Collider>(),
                 .cost = {ConfigWrapperPlant::GetPlantData(PlantId())->reward.id, 0},
                 .isReducible = false,
                 .onClick = [this] { TryHarvest(true); }});
}

void Farm::TryHarvest(bool isClicking) {
    if (!CanHarvest() || !(isClicking || HarvestCropUI::IsHarvesting())) return;
    const std::string plantId = PlantId();
    const CountObject crop = ConfigWrapperPlant::GetPlantData(plantId)->reward;
    const bool isKept = HasRoomInStorehouse(crop.id);
    if (!isKept && !SpawnItemToGround({{crop.id, 1}})) return Notify::Instance()->Show(GameUtils::GetTranslateText("Not enough space"));
    DataWrapperPlant::HarvestPlant(farmState->index);
    ShowStage(bare);
    PlayParticleEffect(fxCut, middle->Position() + Vector3{0, 0.3f});
    AudioManager::PlaySfx(harvestClip);
    if (isKept) Rewards::Grant({{crop}, plantId}, *middle);
    DataController::SaveData(true);
}

bool Farm::SpawnItemToGround(const std::vector<CountObject>& items) const {
    constexpr int range = 10;
    Vector2Int cell;
    if (!IsometricPathFinding::Instance()->FindEmptyPosition(CurrentCellPos(), {1, 1}, range, cell)) return false;
    Loot::Throw(Constants::ID::LOOT_CROP, cell, items);
    return true;
}

// --- Hint at the first plot ---

void Farm::HandleMessage(const Message& message) {
    constexpr double nextPlotComes = 0.5;  // seconds
    if (message.type == QenMessageType::OnEnterMovingState) FarmObject::HandleMessage(message);
    else DelayInvoke([this] { CheckSpawnPassiveTutorial(); }, nextPlotComes);
}

void Farm::CheckSpawnPassiveTutorial() {
    if (!passiveTutObject && !BuildingManager::Instance()->IsMovingState())
        passiveTutObject = PassiveTutorialObject::Spawn(Hint::tapPlot, *middle, passiveTutTemplate);
}
