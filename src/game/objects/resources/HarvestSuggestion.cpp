#include "game/objects/resources/HarvestSuggestion.h"

#include "game/core/Constants.h"
#include "game/island/Cloud.h"
#include "game/island/IsometricPathFinding.h"
#include "game/island/MapManager.h"
#include "game/island/TouchGridController.h"
#include "game/objects/moving/BuildingManager.h"
#include "game/objects/resources/SharedHarvestMineralUI.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/shell/RunningTutorial.h"
#include "game/story/ArrowFind.h"

namespace {
constexpr int firstLevel = 4;
constexpr int mostInARow = 5;
constexpr int range = 5;

struct State {
    std::vector<Handle<Mineral>> harvestingMinerals;
    int suggestCount = 0;
};
PerRun<State> state;

// Offsets of the cells around a resource, nearest first.
const std::vector<Vector2Int>& CheckNearestRange() {
    static const std::vector<Vector2Int> offsets = [] {
        std::vector<Vector2Int> all;
        for (int x = -range; x <= range; ++x)
            for (int y = -range; y <= range; ++y) all.push_back({x, y});
        return IsometricPathFinding::SortBoundByCenterDistance(all, {0, 0});
    }();
    return offsets;
}

bool IsFree(const Mineral& mineral) { return mineral.Data()->cost == CountObject::Zero(); }
bool CostsEnergy(const Mineral& mineral) { return mineral.Data()->cost.id == Constants::ID::ENERGY_ID; }
bool IsUnderCloud(const Mineral& mineral) {
    constexpr Vector2 middle{0, 0.5f};
    return std::ranges::any_of(Collider::At(mineral.Object().Position().XY() + middle), [](const auto& hit) {
        const Handle<Cloud> cloud = hit->template Get<Cloud>();
        return cloud && cloud->IsCovering();
    });
}
// True while the player's find arrow is shown, or a bubble or card that the player has opened.
bool IsPlayerLookingElsewhere() {
    if (ArrowFind::HasInstance() && ArrowFind::Instance()->IsActive()) return true;
    return TouchGridController::LatestClickedObject() && !SharedHarvestMineralUI::Get().IsSuggestion();
}
// True if the maximum number of suggestions in a row has been reached. Then also resets their count.
bool EndFullRow() {
    if (state->suggestCount < mostInARow) return false;
    state->suggestCount = 0;
    return true;
}
}

void HarvestSuggestion::MarkAsTaken(Mineral& mineral) { state->harvestingMinerals.emplace_back(&mineral); }
void HarvestSuggestion::MarkAsFree(const Mineral& mineral) {
    std::erase_if(state->harvestingMinerals, [&](const auto& other) { return !other || other.Peek() == &mineral; });
}

void HarvestSuggestion::MarkAllAsFree() { state->harvestingMinerals.clear(); }

std::vector<Handle<Mineral>> HarvestSuggestion::Taken() {
    std::erase_if(state->harvestingMinerals, [](const auto& mineral) { return !mineral; });
    return state->harvestingMinerals;
}

bool HarvestSuggestion::ShouldSuggest(const Mineral& mineral) {
    return DataWrapperInfo::Level() >= firstLevel && !RunningTutorial::Any() && mineral.Data()->costs.empty();
}

void HarvestSuggestion::SuggestAfter(Mineral& mineral) {
    if (EndFullRow()) return;
    if (!mineral.Data()->spawn.empty() || !ShouldSuggest(mineral) || !mineral.harvestor) return;
    // Path finding is expensive. So sort the candidates first, and then check one after the other.
    std::vector<Handle<Mineral>> candidates = Candidates(mineral);
    std::ranges::stable_partition(candidates, [](const auto& candidate) { return IsFree(*candidate); });
    for (const auto& candidate : candidates)
        if (!IsUnderCloud(*candidate) && mineral.harvestor->CanMoveTo(*candidate)) return Open(*candidate);
    state->suggestCount = 0;
}

std::vector<Handle<Mineral>> HarvestSuggestion::Candidates(const Mineral& mineral) {
    const auto map = MapManager::Instance();
    const Vector2Int helper = mineral.harvestor->CellPos();
    std::vector<Handle<Mineral>> candidates;
    for (const Vector2Int offset : CheckNearestRange()) {
        const Vector2Int cell = mineral.CurrentCellPos() + offset;
        if (!map->IsZoneUnlock(cell) || (cell.x > helper.x && cell.y > helper.y)) continue;
        const Handle<Mineral> other = map->GetMineral(cell);
        const auto& taken = state->harvestingMinerals;
        if (!other || other.Peek() == &mineral) continue;
        if (!other->canHarvest || !other->IsUnlocked() || !other->Data()->costs.empty()) continue;
        if (std::ranges::find(taken, other) != taken.end() || !(IsFree(*other) || CostsEnergy(*other))) continue;
        candidates.push_back(other);
    }
    return candidates;
}

void HarvestSuggestion::Offer(Mineral& successor) {
    if (!successor.canHarvest) return;
    if (EndFullRow()) return;
    Routines::DelayInvoke(IfAlive(&successor, [&successor] {
        // The sickle also cuts what no helper can reach.
        const Handle<Harvester> helper = FindHarvester(successor.mainCharacter);
        if (helper && helper->CanMoveTo(successor)) Open(successor);
    }));
}

void HarvestSuggestion::Open(Mineral& mineral) {
    // Opening a price bubble would cancel the move, or close what the player has opened.
    if (BuildingManager::Instance()->IsMovingState() || IsPlayerLookingElsewhere()) return;
    auto& bubble = SharedHarvestMineralUI::Get();
    if (bubble.IsShownFor(mineral.Object())) return;  // another tap would confirm the price
    mineral.ForceClick();
    if (bubble.IsShownFor(mineral.Object())) bubble.ActivateAsSuggestion();
    ++state->suggestCount;
}
