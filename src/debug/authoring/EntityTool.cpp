/*
 * Puts the chosen kind of piece on the board's field.
 */
#include "debug/authoring/EntityTool.h"

#include "minigames/merge/MergeField.h"

REGISTER(EntityTool)

void EntityTool::Choose(std::string name) {
    // The choice changes only after this check, so an unknown name keeps the former piece.
    const auto piece = Merge::MergeableReward::From({name, 1});
    if (!piece) throw WrongValueError("there is no piece '" + name + "'");
    type = piece->type;
    level = piece->level;
}

void EntityTool::SetPosition(Vector2Int cell) { Object().Get<MergeField>()->Place(cell, Merge::EntityInfo::New(type, level, state)); }
