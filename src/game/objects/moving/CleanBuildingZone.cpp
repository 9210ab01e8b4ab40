#include "game/objects/moving/CleanBuildingZone.h"

#include "game/core/BuildVersion.h"
#include "game/core/Contains.h"
#include "game/island/GridBuildSystem.h"
#include "game/island/MapManager.h"
#include "game/save/DataController.h"
#include "runtime/base/Preferences.h"

REGISTER(CleanBuildingZone)

class Animal;
class Decoration;
class Farm;

namespace {
constexpr std::string_view cleanedVersionKey = "clean_up_version";
constexpr int firstColumn = -86, columnHeight = 33;

template<class... Kinds> std::vector<Handle<MoveableObject>> AllThatCanBeMoved() {
    std::vector<Handle<MoveableObject>> things;
    const auto add = [&](const std::vector<Handle<MoveableObject>>& kind) {
        std::ranges::copy_if(kind, std::back_inserter(things), [](const auto& thing) { return thing->CanMove(); });
    };
    (add(MapManager::Instance()->Registry().GetAll<Kinds, MoveableObject>()), ...);
    return things;
}
}

Routine CleanBuildingZone::Check() {
    if (lockZones.empty() || Preferences::GetText(cleanedVersionKey) == BuildVersion()) co_return;
    while (!MapManager::Instance()->HasLoadMap()) co_await NextFrame();
    gridObjects = AllThatCanBeMoved<BuildingObject, Decoration, Animal, Farm>();
    if (std::ranges::any_of(gridObjects, [this](const auto& thing) { return IsLocked(thing->CurrentCellPos()); })) ActivateCleaningZones();
}

bool CleanBuildingZone::IsLocked(Vector2Int cell) const { return Contains(lockZones, MapManager::Instance()->GetZone(cell)); }

void CleanBuildingZone::ActivateCleaningZones() {
    Column column{firstColumn};
    for (const Handle<MoveableObject>& thing : gridObjects)
        if (thing) Park(*thing, column);
    DataController::SaveData(true);
    DataController::CheckSaveData(true);
    Preferences::SetText(cleanedVersionKey, BuildVersion());
}

// When the columns have reached the end of the island, looks for a gap between them. If there is none, the object stays in place.
void CleanBuildingZone::Park(MoveableObject& thing, Column& column) const {
    Column gap{firstColumn};
    thing.PickUp();
    Column* place = FindRoom(thing, column) ? &column : FindRoom(thing, gap) ? &gap : nullptr;
    if (!place) return thing.PutDown();
    const Vector2Int cell{place->x, place->row - columnHeight};
    place->row += thing.Area().size.y;
    place->width = std::max(place->width, thing.Area().size.x);
    const auto park = [&] {
        thing.MoveToCell(cell);
        thing.UpdatePosition();  // before Init, since a decoration finds its saved record by its cell
        thing.Init(cell);
    };
    if (TryOrLog("parking " + thing.ID(), park)) return;
    thing.PickUp();
    thing.GridObject::Init(cell);
}

bool CleanBuildingZone::FindRoom(const MoveableObject& thing, Column& column) const {
    const GridBuildSystem& grid = *GridBuildSystem::Instance();
    const auto isOpen = [&](Vector2Int cell) { return !IsLocked(cell) && thing.IsAllowedAt(cell); };
    const Vector2Int size = thing.Area().size;
    for (; column.x <= grid.buildableTileMap->UsedBounds().max.x; column = {column.x + std::max(column.width, 1)})
        for (; column.row == 0 || column.row + size.y <= columnHeight; ++column.row) {
            const GridBound area{{column.x, column.row - columnHeight}, size};
            if (grid.CanTakeArea(area) && std::ranges::all_of(area.AllPositionsWithin(), isOpen)) return true;
        }
    return false;
}
