// Builds the sprites of a bridge of any length and width, cell by cell, in two versions: broken, and whole with railings.
#pragma once

#include "game/island/GridBound.h"
#include "runtime/scene/Component.h"
#include "runtime/scene/Template.h"

class BridgeLook : public Component {
public:
    // The sign stands at the end that is nearest to `entrance`.
    void Build(const GridBound& deckArea, Vector2Int entrance);
    void Show(bool isWhole);
    // Hides the broken version and lets the new parts fall into place, from the entrance to the other end.
    void PlayRepair();
    void SetOutline(bool active);
    SceneObject& Sign() const { return *sign; }

private:
    void BuildCell(const GridBound& deckArea, Vector2Int cell);
    void AddPart(SceneObject& parent, const Template& part, Vector2 cellPoint) const;

    Handle<SceneObject> lockedSprite, unlockedSprite, sign;
    Template deck, rail, brokenDeck, wreckage, brokenRail;  // drawn for a bridge along the x axis
    bool isMirrored = false;
    DESCRIBE(BridgeLook, Component, lockedSprite, unlockedSprite, sign, deck, rail, brokenDeck, wreckage, brokenRail)
};
