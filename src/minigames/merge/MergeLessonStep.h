// A hand shows how to merge two pieces, until the player has made a piece of this type and level, and has seen its rewards.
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
