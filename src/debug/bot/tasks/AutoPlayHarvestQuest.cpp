#include "debug/bot/tasks/AutoPlayHarvestQuest.h"

#include "debug/bot/AutoPlayFindPathToObject.h"
#include "debug/bot/AutoPlaySteps.h"
#include "debug/bot/AutoPlayUnlockZone.h"
#include "debug/bot/AutoPlayUtils.h"
#include "game/catalog/island/ConfigWrapperBuilding.h"
#include "game/catalog/island/ConfigWrapperResource.h"
#include "game/catalog/island/ResourceData.h"
#include "game/characters/Character.h"
#include "game/characters/CharacterController.h"
#include "game/core/Constants.h"
#include "game/island/CameraController.h"
#include "game/island/IsometricPathFinding.h"
#include "game/island/MapManager.h"
#include "game/objects/bridges/Bridge.h"
#include "game/objects/obstacles/Obstacle.h"
#include "game/objects/resources/HarvestSuggestion.h"
#include "game/objects/resources/Mineral.h"
#include "game/objects/yielding/EnergyBuilding.h"
#include "game/save/island/DataWrapperBuilding.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/save/quests/DataWrapperQuest.h"
#include "runtime/base/Strings.h"

REGISTER(AutoPlayHarvestQuest)

namespace {
Character& HelperOf(const Mineral& mineral) { return *CharacterController::Instance()->GetCharacter(mineral.MainCharacter()); }

// A helper who cannot reach the place is brought there if the lead character can reach it.
bool IsWithinReach(const Mineral& mineral) { return HelperOf(mineral).CanMoveTo(mineral) || AutoPlaySteps::Lead().CanMoveTo(mineral); }

Handle<Mineral> NearestSourceOf(const std::string& resourceId) {
    std::vector<Handle<Mineral>> sources;
    for (const std::string& id : ConfigWrapperResource::GetResourceData(resourceId)->createFrom)
        std::ranges::copy(MapManager::Instance()->GetMineralsById(id), std::back_inserter(sources));
    if (sources.empty()) return {};
    const Vector3 helper = HelperOf(*sources.front()).Position();
    return std::ranges::min(sources, {}, [&](const auto& source) { return (source->Object().Position() - helper).XY().Length(); });
}
}

void AutoPlayHarvestQuest::Activate(Found<QuestData> data, Record<QuestState> state) {
    AutoPlayQuest::Activate(data, state);
    currentMineral = {};
}

void AutoPlayHarvestQuest::Work() {
    const std::string id = Requirement().id;
    if (id == Constants::ID::POOL_ID || id == "b_403") CollectEnergy(id);
    else if (id.starts_with('b')) BuildObstacle(id);
    else if ((currentMineral && currentMineral->IsActive()) || ChooseMineral()) HarvestMineral();
}

bool AutoPlayHarvestQuest::ChooseMineral() {
    currentMineral = GetMineralForHarvest(Requirement().id);
    if (!currentMineral || !currentMineral->IsActive()) return false;
    const ResourceData& data = *currentMineral->Data();
    return !data.costs.empty() || AutoPlaySteps::IsOwned(data.cost) || AutoPlaySteps::Procure(data.cost);
}

void AutoPlayHarvestQuest::HarvestMineral() {
    if (!DataWrapperQuest::IsQuestCompleted(currentMineral->Data()->unlockQuest)) return;
    if (std::ranges::any_of(HarvestSuggestion::Taken(), [this](const auto& taken) { return taken != currentMineral; }))
        return HarvestSuggestion::MarkAllAsFree();

    CameraController::Instance()->MoveTo(&currentMineral->Object(), {}, 1);
    if (!AutoPlaySteps::PayInPopupOf(*currentMineral)) currentMineral->OnClick();
}

Handle<Mineral> AutoPlayHarvestQuest::GetMineralForHarvest(const std::string& resourceId) {
    const MapManager& island = *MapManager::Instance();
    std::vector<Handle<Mineral>> minerals = island.GetMineralsById(resourceId);
    if (minerals.empty()) {
        AutoPlaySteps::Say("Khong co tai nguyen tren map");
        Machine().BecomeIdle();
        return {};
    }
    std::erase_if(minerals, [&](const auto& mineral) { return !island.IsZoneUnlock(mineral->CurrentCellPos()); });
    if (minerals.empty()) {
        Machine().GetState<AutoPlayUnlockZone>().Activate();
        return {};
    }

    std::ranges::stable_sort(minerals, {}, [](const auto& mineral) {
        return IsometricPathFinding::GetDistance(mineral->CurrentCellPos(), HelperOf(*mineral).CellPos());
    });
    for (const Handle<Mineral>& mineral : minerals)
        if (mineral->IsUnlocked() && IsWithinReach(*mineral)) return mineral;

    const Handle<Mineral> source = NearestSourceOf(resourceId);
    const bool hasSource = source && source->IsUnlocked() && !source->IsGrowing();
    if (hasSource && IsWithinReach(*source)) return source;
    Machine().GetState<AutoPlayFindPathToObject>().Activate(hasSource ? source : minerals.front());
    return {};
}

void AutoPlayHarvestQuest::BuildObstacle(const std::string& baseId) {
    const MapManager& island = *MapManager::Instance();
    auto obstacles = AutoPlaySteps::ObstaclesOf(baseId);
    std::erase_if(obstacles, [](const auto& obstacle) {
        return obstacle->Level() != 0 || !AutoPlayUtils::IsUnlocked(*ConfigWrapperBuilding::GetBuildingData(obstacle->ID(), 1));
    });
    for (const Handle<Obstacle>& obstacle : obstacles)
        if (island.IsZoneUnlock(obstacle->CurrentCellPos())) return AutoPlaySteps::Build(obstacle->ID(), 1);

    // Behind a bridge that can be repaired: the building task finds the obstacle out of reach, and clears the way.
    for (const Handle<Obstacle>& obstacle : obstacles) {
        const std::string bridgeId = Format(
            "br_{0}_{1}", {std::to_string(DataWrapperInfo::CurrentMap().id), std::to_string(island.GetZone(obstacle->CurrentCellPos()))});
        if (std::ranges::any_of(AutoPlayUnlockZone::BridgesToMend(),
                                [&](const Handle<Bridge>& bridge) { return bridge->ID() == bridgeId; }))
            return AutoPlaySteps::Build(obstacle->ID(), 1);
    }
}

void AutoPlayHarvestQuest::CollectEnergy(const std::string& buildingId) {
    const auto bath = MapManager::Instance()->GetBuildingById<EnergyBuilding>(buildingId);
    if (!bath) return AutoPlaySteps::Build(buildingId, 1);

    if (bath->IsBuilt() && DataWrapperBuilding::GetCurrentBuildingData(buildingId)->reward.count >= 1) {
        if (bath->IsCountingDown()) bath->OnClickComplete();
        else bath->OnClickHarvest();
    } else if (bath->CanUpgrade()) AutoPlaySteps::Build(buildingId, bath->Level() + 1);
}
