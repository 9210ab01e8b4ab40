#include "game/objects/resources/DeactivateMineralInArea.h"

#include "game/island/GridBuildSystem.h"

namespace {
constexpr double delaySeconds = 0.05;
}

void DeactivateMineralsInArea(const std::vector<Vector2Int>& cells) {
    for (const Vector2Int cell : cells)
        for (const auto& object : GridBuildSystem::Instance()->GetAllObjectAtTile(cell).All())
            if (const auto mineral = object->Get<IClearable>())
                Routines::DelayInvoke(
                    [mineral] {
                        if (mineral) mineral->DeactivateMineral();
                    },
                    delaySeconds);
}
