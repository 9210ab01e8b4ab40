// A bomb that lies on the island, cheaper than one from the menu. A tap greys what it would take; once its bubble is
// paid it goes off, and never comes back.
#pragma once

#include "game/treasures/bombs/Blast.h"
#include "game/treasures/bombs/Fuse.h"
#include "game/treasures/instant/MineralInstant.h"

class MineralBomb : public MineralInstant {
public:
    void Init(Vector2Int cell) override;
    void OnClick() override;
    void SetOutline(bool active) override { MineralInstant::SetOutline(active && !hasActivate); }

    // It is paid, and starts to count when its bubble has collapsed.
    void OnHarvest() override;
    void CheckActivateExplode();
    void DrawMineralRange();
    void HideExplodeRange();

private:
    GemToEnergy FindPack() const;
    int OwnPrice() const;
    Routine CountDown();

    std::string packId;
    Handle<Fuse> fuse;
    Handle<Text> textGemOrigin, textGemReal;  // what the menu takes for such a bomb, and what this one costs
    Blast blast;
    bool hasActivate = false;
    bool isCountingDown = false;
    DESCRIBE(MineralBomb, MineralInstant, packId, fuse, textGemOrigin, textGemReal, CheckActivateExplode, HideExplodeRange)
};
