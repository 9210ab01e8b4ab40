#include "game/guide/finder/ResourceFinder.h"

#include "game/catalog/island/ConfigWrapperResource.h"
#include "game/core/Constants.h"
#include "game/guide/finder/FarmFinder.h"
#include "game/island/CameraController.h"
#include "game/island/IsometricPathFinding.h"
#include "game/island/MapManager.h"
#include "game/objects/resources/Mineral.h"
#include "game/save/player/DataWrapperItem.h"
#include "game/story/ArrowFind.h"
#include "game/treasures/instant/MineralInstant.h"

namespace {
using Minerals = ResourceFinder::Minerals;

Minerals FindByIds(const std::vector<std::string>& ids) {
    Minerals all;
    for (const std::string& id : ids) std::ranges::copy(MapManager::Instance()->GetMineralsById(id), std::back_inserter(all));
    return all;
}

Minerals AllForEnergy() {
    Minerals all = MapManager::Instance()->Registry().GetAll<Mineral>();
    std::erase_if(all, [](const auto& mineral) { return mineral->Data()->cost.id != Constants::ID::ENERGY_ID; });
    return all;
}

// Leaves out resources that need a missing tool, so that others with the same yield are shown first.
Minerals WithoutMissingTools(Minerals minerals) {
    std::erase_if(minerals, [](const auto& mineral) {
        const CountObject& cost = mineral->Data()->cost;
        return cost.id != Constants::ID::ENERGY_ID && DataWrapperItem::GetItem(cost.id) < cost.count;
    });
    return minerals;
}

Harvester& HelperOf(const Mineral& mineral) { return *FindHarvester(mineral.MainCharacter()); }
float SquaredDistance(const Mineral& mineral, const Harvester& helper) {
    const Vector2 way = (mineral.Object().Position() - helper.Position()).XY();
    return way.x * way.x + way.y * way.y;
}

bool PointAt(const Handle<Mineral>& mineral) {
    if (mineral) ArrowFind::Instance()->Show(mineral);
    return bool(mineral);
}

template<class Measure> Handle<Mineral> Least(const Minerals& minerals, Measure measure) {
    return minerals.empty() ? Handle<Mineral>() : *std::ranges::min_element(minerals, {}, measure);
}
}

bool ResourceFinder::HandleResource(const std::string& id) {
    if (id == "r_any") return ShowNearestMineral(MapManager::Instance()->Registry().GetAll<Mineral>());
    if (HandleResourceInstant(id)) return true;
    const Minerals standing = id == "r_energy" ? AllForEnergy() : FindByIds({id});
    ByZone zones = SortIntoZones(standing);
    return ShowMineralWithPath(zones) || ShowNearestMineralProducingResource(id) || ShowMineralWithoutPath(zones) ||
           ShowNearestMineral(standing);
}

// Prefers one in the lead character's zone, then the nearest one to the camera.
bool ResourceFinder::HandleResourceInstant(const std::string& id) {
    MapManager& map = *MapManager::Instance();
    const std::vector<Handle<MineralInstant>> standing = map.Registry().GetAllById<MineralInstant>(id);
    if (standing.empty()) return false;
    const ZoneData* current = GetCurrentZone();
    const Vector3 camera = CameraController::Instance()->Object().Position();
    const auto best = std::ranges::min_element(standing, {}, [&](const Handle<MineralInstant>& treasure) {
        return std::pair(map.GetZoneData(treasure->CurrentCellPos()) != current, (treasure->Object().Position() - camera).XY().Length());
    });
    ArrowFind::Instance()->Show((*best)->Object(), 1);
    return true;
}

bool ResourceFinder::HandleMineralResources(const std::vector<std::string>& ids) {
    ByZone ready = SortIntoZones(WithoutMissingTools(FindByIds(ids))), zones = SortIntoZones(FindByIds(ids));
    if (ShowMineralWithPath(ready) || ShowMineralWithPath(zones) || FarmFinder::ShowPlotGrowing(ids) || ShowMineralWithoutPath(zones))
        return true;
    const auto toItsHelper = [](const auto& mineral) { return SquaredDistance(*mineral, HelperOf(*mineral)); };
    return std::ranges::any_of(ids, [&](const std::string& id) { return PointAt(Least(FindByIds({id}), toItsHelper)); }) ||
           FarmFinder::ShowEmptyPlotFor(ids);
}

bool ResourceFinder::ShowWithinReach(const std::vector<std::string>& ids) {
    ByZone zones = SortIntoZones(FindByIds(ids));
    return ShowMineralWithPath(zones);
}

Handle<Mineral> ResourceFinder::GetNearestMineral(const Minerals& minerals) {
    const Handle<Harvester> lead = FindHarvester(CharacterName::Peter);
    return Least(minerals, [&](const auto& mineral) { return SquaredDistance(*mineral, *lead); });
}

ResourceFinder::ByZone ResourceFinder::SortIntoZones(const Minerals& minerals) {
    const MapManager& map = *MapManager::Instance();
    const ZoneData* current = GetCurrentZone();
    const std::set<int> adjacent = current ? map.GetAdjacentZoneIds(*current) : std::set<int>();
    ByZone zones;
    for (const Handle<Mineral>& mineral : minerals) {
        const int zone = map.GetZone(mineral->CurrentCellPos());
        if (current && zone == current->zoneId) zones[0].push_back(mineral);
        else if (map.IsZoneUnlock(mineral->CurrentCellPos())) zones[adjacent.contains(zone) ? 1 : 2].push_back(mineral);
    }
    return zones;
}

bool ResourceFinder::ShowMineralWithPath(ByZone& zones) {
    Handle<Mineral> underButton;
    for (Minerals& minerals : zones) {
        std::ranges::stable_sort(minerals, {}, [](const auto& mineral) {
            return IsometricPathFinding::GetDistance(mineral->CurrentCellPos(), HelperOf(*mineral).CellPos());
        });
        Handle<Mineral> hidden;  // behind another object
        for (const Handle<Mineral>& mineral : minerals) {
            if (!mineral->IsUnlocked() || !HelperOf(*mineral).CanMoveTo(*mineral)) continue;
            const bool isUnderButton = ArrowFind::IsUnderButton(mineral->Object());
            if (!isUnderButton && ArrowFind::CanPointAt(mineral->Object())) return PointAt(mineral);
            if (Handle<Mineral>& later = isUnderButton ? underButton : hidden; !later) later = mineral;
        }
        if (hidden) return PointAt(hidden);
    }
    return PointAt(underButton);
}

bool ResourceFinder::ShowMineralWithoutPath(const ByZone& zones) {
    return std::ranges::any_of(zones, [](const Minerals& minerals) { return !minerals.empty() && PointAt(minerals.front()); });
}

bool ResourceFinder::ShowNearestMineral(const Minerals& minerals) { return PointAt(GetNearestMineral(minerals)); }

bool ResourceFinder::ShowNearestMineralProducingResource(const std::string& id) {
    const auto data = ConfigWrapperResource::GetResourceData(id);
    return data && ShowNearestMineral(FindByIds(data->createFrom));
}
