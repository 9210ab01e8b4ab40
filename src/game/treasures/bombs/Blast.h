// What a bomb does: it harvests the resources around it, the nearest first, as far as the energy of its pack pays for
// them. What is left of that energy is the player's.
#pragma once

#include "game/catalog/offers/GemToEnergy.h"
#include "game/objects/resources/Mineral.h"
#include "game/save/player/DataWrapperReward.h"

class Blast {
public:
    Blast() = default;
    // `source` names the bomb in the books.
    Blast(GemToEnergy pack, std::string source) : pack(std::move(pack)), source(std::move(source)) {}
    const GemToEnergy& Pack() const { return pack; }

    // --- What it will take ---
    void Mark(Vector2Int centre);  // chooses anew, and greys them
    void Unmark() const;           // only their colours: they stay chosen
    void Dim() const;

    // It is paid. Should it never go off, the player gets all of its energy on the next island.
    void Arm();
    // `fxHit` plays on each thing that it takes.
    void Explode(const GridObject& bomb, const Template& fxHit);

private:
    int HarvestMarked(const Template& fxHit);  // the energy that they cost

    GemToEnergy pack;
    std::string source;
    std::vector<Handle<Mineral>> mineralsToExplode;
    RewardBatch wholeEnergy;
};
