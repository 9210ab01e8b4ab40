// A bridge of any length and width, put together cell by cell: as a ruin of which only the ends and the piles are left, and
// whole, with a railing on both sides.
#pragma once

#include "game/island/GridBound.h"
#include "runtime/scene/Component.h"
#include "runtime/scene/Template.h"

class BridgeLook : public Component {
public:
    // The sign stands at the end that is nearest to `entrance`.
    void Build(const GridBound& deckArea, Vector2Int entrance);
    void Show(bool isWhole);
    // The ruin goes, and the new parts fall into place, from the entrance to the far bank.
    void PlayRepair();
    void SetOutline(bool active);
    SceneObject& Sign() const { return *sign; }

private:
    void BuildCell(const GridBound& deckArea, Vector2Int cell);
    void AddPart(SceneObject& parent, const Template& part, Vector2 cellPoint) const;

    Handle<SceneObject> lockedSprite, unlockedSprite, sign;
    Template deck, rail, brokenDeck, wreckage, brokenRail;  // drawn for a bridge that runs along x
    bool isMirrored = false;
    DESCRIBE(BridgeLook, Component, lockedSprite, unlockedSprite, sign, deck, rail, brokenDeck, wreckage, brokenRail)
};
