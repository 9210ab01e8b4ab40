// Chooses the next brick as an attentive player does: one that hides the rest of a visible egg. Without one, it continues with the same
// brick until that is broken, then picks a random one.
#pragma once

#include "minigames/brickbreak/BrickEdition.h"
#include "runtime/base/Random.h"

struct BrickChoice {
    // With `looks` set to false, visible eggs are ignored.
    static Vector2Int Choose(const BrickEdition& game, bool looks) {
        static Vector2Int last;
        const BrickBreak::BrickLevelInfo& wall = game.Record().currentLevelState;
        const BrickBreak::LevelBrickConfig& text = game.LevelOf(wall.level);
        for (const BrickBreak::EggInfo& egg : wall.eggsInLevel)
            if (looks && !egg.isCollected &&
                egg.bricksOverlay.size() < std::ranges::find(text.eggs, egg.id, &BrickBreak::EggEntityConfig::id)->bricks.size())
                return egg.bricksOverlay.front();
        std::vector<Vector2Int> standing;
        for (const BrickBreak::BrickInfo& brick : wall.bricksInBoard)
            if (brick.state > 0) standing.push_back(brick.position);
        if (std::ranges::find(standing, last) == standing.end()) last = Random::Pick(standing);
        return last;
    }
};
