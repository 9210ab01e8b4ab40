#include "game/guide/finder/ObstacleFinder.h"

#include "game/catalog/island/ConfigWrapperBuilding.h"
#include "game/island/IsometricPathFinding.h"
#include "game/island/MapManager.h"
#include "game/objects/Harvester.h"
#include "game/objects/yielding/RewardObstacle.h"
#include "game/story/ArrowFind.h"

namespace {
// Lower is better.
int RankOf(const Obstacle& copy, Harvester& lead) {
    const auto* yielding = dynamic_cast<const RewardObstacle*>(&copy);
    const bool isFresh = copy.Level() == 0 || (yielding && yielding->CanHarvest());
    if (!isFresh && copy.Level() >= ConfigWrapperBuilding::GetBuildingMaxLevel(copy.ID())) return 3;
    if (!lead.CanMoveTo(copy)) return 2;
    return isFresh ? 0 : 1;
}
}

void ObstacleFinder::HandleObstacle(const Obstacle& anyOfTheKind) {
    std::vector<Handle<Obstacle>> copies = MapManager::Instance()->GetAllBuildingOnMap<Obstacle>();
    std::erase_if(copies, [&](const auto& copy) {
        return !copy->IsActive() || !copy->IsBuildingVariant() || copy->MessageId() != anyOfTheKind.MessageId();
    });
    if (copies.empty()) return;
    Harvester& lead = *FindHarvester(CharacterName::Peter);
    ArrowFind::Instance()->Show(*std::ranges::min_element(copies, {}, [&](const auto& copy) {
        return std::pair(RankOf(*copy, lead), IsometricPathFinding::GetDistance(lead.CellPos(), copy->CurrentCellPos()));
    }));
}
