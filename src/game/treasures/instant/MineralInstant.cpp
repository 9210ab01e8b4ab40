#include "game/treasures/instant/MineralInstant.h"

#include "game/catalog/island/ConfigWrapperResource.h"
#include "game/island/CloudManager.h"
#include "game/island/GridBuildSystem.h"
#include "game/island/IsometricPathFinding.h"
#include "game/island/MapManager.h"
#include "game/island/TouchGridController.h"
#include "game/objects/Bounce.h"
#include "game/objects/resources/HarvestReward.h"
#include "game/save/TimeManager.h"
#include "game/save/island/DataWrapperResource.h"
#include "game/shell/effects/PlayParticleEffect.h"
#include "game/shell/sounds/AudioManager.h"
#include "game/story/ArrowFind.h"
#include "game/treasures/TreasureReach.h"

REGISTER(MineralInstant)

void MineralInstant::OnEnabled() { Init(GridBuildSystem::WorldToCell(Object().Position())); }

// Occupies the cell even if the treasure was taken today, so that nothing is built there. Right after a harvest, the cell is free until
// the island is loaded again.
void MineralInstant::Init(Vector2Int cell) {
    GridObject::Init(cell);
    const std::int64_t harvested = DataWrapperResource::GetResourceState(cell)->timeStampHarvest;
    if (!TimeManager::IsToday(harvested)) return StandReady();
    UnsubscribeObstacle();
    Object().SetActive(false);
}

void MineralInstant::StandReady() {
    MapManager::Instance()->Registry().Subscribe<MineralInstant>(*this);
    harvestUI->Setup(ConfigWrapperResource::GetResourceAdsData(id), CurrentCellPos());
    harvestUI->Hide();
}

void MineralInstant::OnClick() {
    ArrowFind::HideAll();
    Bounce(avatar->Object());
    TouchGridController::Select(this);
    if (CheckReachable(*this)) harvestUI->Show();
}

void MineralInstant::OnHarvest() {
    AudioManager::PlaySfx(finishHarvestClip);
    PlayParticleEffect(fxHarvest, avatar->Bounds().Center());
    CloudManager::Instance()->CheckCloudActive(CurrentCellPos(), clearedRange);
    RecordHarvest();
}

void MineralInstant::RecordHarvest() {
    DataWrapperResource::SetResourceHarvestTimestamp(CurrentCellPos());
    AnnounceHarvest(id, CurrentCellPos());
}

void MineralInstant::DeactivateMineral() {
    MapManager::Instance()->Registry().Unsubscribe<MineralInstant>(*this);
    TouchGridController::Deselect(this);
    UnsubscribeObstacle();
    UnsubscribeOccupiedTiles();
    Object().SetActive(false);
}

void MineralInstant::SubscribeObstacle() { IsometricPathFinding::Instance()->SubscribeObstacle(area.AllPositionsWithin(), Object()); }
void MineralInstant::UnsubscribeObstacle() { IsometricPathFinding::Instance()->UnsubscribeObstacle(area.AllPositionsWithin(), Object()); }
