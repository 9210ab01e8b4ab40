// A bomb that lies on the island, cheaper than one from the menu. A tap greys out the resources in its range. When it
// is paid in its bubble, it explodes and never comes back.
#pragma once

#include "game/treasures/bombs/Blast.h"
#include "game/treasures/bombs/Fuse.h"
#include "game/treasures/instant/MineralInstant.h"

class MineralBomb : public MineralInstant {
public:
    void Init(Vector2Int cell) override;
    void OnClick() override;
    void SetOutline(bool active) override { MineralInstant::SetOutline(active && !hasActivate); }

    // Called when the bomb is paid. The countdown starts when its bubble has closed.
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
    Handle<Text> textEnergy;
    Handle<Text> textGemOrigin, textGemReal;  // price in the menu, and price of this bomb
    Blast blast;
    bool hasActivate = false;
    bool isCountingDown = false;
    DESCRIBE(MineralBomb, MineralInstant, packId, fuse, textEnergy, textGemOrigin, textGemReal, CheckActivateExplode, HideExplodeRange)
};
