// The effect of a bomb: harvests the resources around it, the nearest first, as long as the energy of its pack is
// sufficient. The player gets the remaining energy.
#pragma once

#include "game/catalog/offers/GemToEnergy.h"
#include "game/objects/resources/Mineral.h"
#include "game/save/player/DataWrapperReward.h"

class Blast {
public:
    Blast() = default;
    // `source` is the name of the bomb in reports.
    Blast(GemToEnergy pack, std::string source) : pack(std::move(pack)), source(std::move(source)) {}
    const GemToEnergy& Pack() const { return pack; }

    // --- Choosing the resources ---
    void Mark(Vector2Int centre);  // chooses the resources again, and greys them out
    void Unmark() const;           // only restores their colours; they stay chosen
    void Dim() const;              // makes them transparent

    // Called when the bomb is paid. Saves its energy as a pending reward, so that the next island pays it if the bomb never explodes.
    void Arm();
    // `fxHit` is played on each harvested resource.
    void Explode(const GridObject& bomb, const Template& fxHit);

private:
    int HarvestMarked(const Template& fxHit);  // returns the energy that they cost

    GemToEnergy pack;
    std::string source;
    std::vector<Handle<Mineral>> mineralsToExplode;
    RewardBatch wholeEnergy;
};
