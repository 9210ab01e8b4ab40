// For designing the initial board of the merge games ("ConfigBoardStart"): shows pieces on the open board without changing the player's
// record. Used from a script:
//
//     call Board/Field Choose Gem_4
//     call Board/Field Cover true
//     call Board/Field SetPosition 2,3
//     picture board.png
#pragma once

#include "minigames/merge/MergeConfig.h"
#include "runtime/scene/Component.h"

class EntityTool : public Component {
public:
    // These two choose what the next pieces look like.
    void Choose(std::string name);
    void Cover(bool isCovered) { state = isCovered ? Merge::EntityState::Hide : Merge::EntityState::None; }

    void SetPosition(Vector2Int cell);

private:
    Merge::EntityEnum type = Merge::EntityEnum::Main;
    int level = 1;
    Merge::EntityState state = Merge::EntityState::None;
    DESCRIBE(EntityTool, Component, Choose, Cover, SetPosition)
};
