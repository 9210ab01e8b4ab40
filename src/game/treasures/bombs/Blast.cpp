/*
 * Chooses the resources that a bomb can pay for with its energy, harvests them and settles the
 * rest. Mark can run again and again while the bomb moves; the last list it leaves is what Unmark,
 * Dim and Explode work on. Arm has to come before Explode, which stops at once if it can't take
 * back the pending reward.
 */
#include "game/treasures/bombs/Blast.h"

#include "game/core/MessageManager.h"
#include "game/island/CloudManager.h"
#include "game/island/IsometricPathFinding.h"
#include "game/island/MapManager.h"
#include "game/rewards/ItemProp.h"
#include "game/rewards/Rewards.h"
#include "game/save/DataController.h"
#include "game/save/GameUtils.h"
#include "game/save/player/DataWrapperItem.h"
#include "game/shell/effects/PlayParticleEffect.h"

using Constants::ID::ENERGY_ID;

void Blast::Mark(Vector2Int centre) {
    // The old choice must get its colours back before the list is cleared, because afterwards
    // nothing here refers to it.
    Unmark();
    MessageManager::SendMessage({QenMessageType::OnClickMineral});  // restores the resources that are grey because they block a path
    mineralsToExplode.clear();
    const MapManager& island = *MapManager::Instance();
    // A range of 2 gives a square of 5 by 5 cells that starts two cells before the centre on both
    // axes.
    const GridBound square{centre - Vector2Int{pack.range, pack.range}, {2 * pack.range + 1, 2 * pack.range + 1}};
    int sumEnergy = 0;
    for (const Vector2Int cell : IsometricPathFinding::SortBoundByCenterDistance(square.AllPositionsWithin(), centre)) {
        const Handle<Mineral> mineral = island.GetMineral(cell);
        if (!mineral || !island.IsZoneUnlock(cell) || !mineral->IsUnlocked()) continue;
        const CountObject& cost = mineral->Data()->cost;
        // Skips a resource that is too expensive but goes on searching, so a cheaper one farther
        // away can still fit. With 10 energy and costs of 6, 5 and 4 from the centre outwards, the
        // first and the third are chosen. Resources that cost something other than energy are left
        // out.
        if (cost.id != ENERGY_ID || sumEnergy + cost.count > pack.energy) continue;
        mineral->MarkAsExplode();
        mineralsToExplode.push_back(mineral);
        sumEnergy += cost.count;
    }
}

void Blast::Unmark() const {
    for (const Handle<Mineral>& mineral : mineralsToExplode)
        if (mineral) mineral->OnGetOutOfExplodeRange();
}

void Blast::Dim() const {
    for (const Handle<Mineral>& mineral : mineralsToExplode)
        if (mineral) mineral->SetTransparent(true);
}

void Blast::Arm() { wholeEnergy = Rewards::AddPending({{{ENERGY_ID, pack.energy}}, source}); }

void Blast::Explode(const GridObject& bomb, const Template& fxHit) {
    constexpr int cloudsBeyondRange = 4;
    // Takes the pending reward back before anything is harvested, so that the energy isn't paid
    // out a second time on the next island.
    if (!DataWrapperReward::Take(wholeEnergy)) return;
    const int sumEnergy = HarvestMarked(fxHit);
    // Resources that were skipped at the harvest don't count as spent, so their energy goes to the
    // player. If a pack of 50 harvests resources worth 42, 8 are left.
    const int left = pack.energy - sumEnergy;
    DataWrapperItem::SetEnergy(DataWrapperItem::Energy() + left);
    MessageManager::SendMessage({QenMessageType::OnReceiveItem, ENERGY_ID, left});
    MessageManager::SendMessage({QenMessageType::OnConsumeItem, ENERGY_ID, sumEnergy});
    ItemProp::Spawn({{ENERGY_ID, left}}, ItemProp::OnScreen(bomb.Object()), true);
    // The whole pack is reported as earned and the used part as spent, so the difference matches
    // what the player really gets.
    GameUtils::LogCurrencyEarn(ENERGY_ID, source, pack.energy, Constants::GroupVyr::INGAME);
    GameUtils::LogCurrencySpend(ENERGY_ID, source, sumEnergy);
    CloudManager::Instance()->CheckCloudActive(bomb.CurrentCellPos(), pack.range + cloudsBeyondRange);
    DataController::SaveData(true);
}

// Skips resources that were harvested in the meantime.
int Blast::HarvestMarked(const Template& fxHit) {
    int sumEnergy = 0;
    // Empties the member before the loop, so a later Unmark finds nothing to restore. The loop
    // therefore restores the colours of the harvested resources itself.
    for (const Handle<Mineral>& mineral : std::exchange(mineralsToExplode, {})) {
        if (!mineral || !mineral->Object().IsActive()) continue;
        sumEnergy += mineral->Data()->cost.count;
        PlayParticleEffect(fxHit, mineral->Object().Position());
        mineral->CompleteHarvestResource(Mineral::Means::Explosion);
        mineral->OnGetOutOfExplodeRange();
    }
    return sumEnergy;
}
