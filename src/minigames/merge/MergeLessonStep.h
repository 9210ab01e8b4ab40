// A hand shows how two pieces are merged, until the player has made such a piece, and has seen all that it brought.
#pragma once

#include "game/crafting/cards/DragHand.h"
#include "minigames/kit/Lessons.h"
#include "minigames/merge/MergeGameData.h"

class MergeLessonStep : public LessonStep {
public:
    void Activate() override;

private:
    void OnMerge(const Merge::EntityInfo& piece);
    Routine ShowDrag();
    Routine Speak();
    Routine GoOn();

    Merge::EntityEnum type{};
    int level = 2;  // or higher
    Handle<DragHand> hand;
    Handle<SceneObject> speech;
    DESCRIBE(MergeLessonStep, LessonStep, type, level, hand, speech)
};
