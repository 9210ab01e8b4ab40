#include "game/objects/LeadCharacterPath.h"

#include "game/save/player/DataWrapperInfo.h"

std::optional<LeadCharacterPath> LeadCharacterPath::To(const std::vector<Vector2Int>& cells) {
    LeadCharacterPath way{FindHarvester(CharacterName::Peter), {}};
    if (way.lead && std::ranges::any_of(cells, [&](Vector2Int cell) { return way.lead->CanMoveTo(cell, way.path); })) return way;
    return {};
}

void LeadCharacterPath::StartWalking() const {
    if (DataWrapperInfo::IsAtHome() || lead->IsHarvesting() || path.size() < 2) return;
    lead->Move(path, [walker = lead] { walker->EndMove(); }, true, false);
}
