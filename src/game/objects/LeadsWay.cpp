#include "game/objects/LeadsWay.h"

#include "game/save/player/DataWrapperInfo.h"

std::optional<LeadsWay> LeadsWay::To(const std::vector<Vector2Int>& cells) {
    LeadsWay way{FindHarvester(CharacterName::Peter), {}};
    if (way.lead && std::ranges::any_of(cells, [&](Vector2Int cell) { return way.lead->CanMoveTo(cell, way.path); })) return way;
    return {};
}

void LeadsWay::SetOff() const {
    if (DataWrapperInfo::IsAtHome() || lead->IsHarvesting() || path.size() < 2) return;
    lead->Move(path, [walker = lead] { walker->EndMove(); }, true, false);
}
