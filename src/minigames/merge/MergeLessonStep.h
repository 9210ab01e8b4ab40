// Waits until the player has merged such a piece, and has seen all that it brought.
#pragma once

#include "minigames/kit/Lessons.h"
#include "minigames/merge/MergeGameData.h"

class MergeLessonStep : public LessonStep {
public:
    void Activate() override;

private:
    void OnMerge(const Merge::EntityInfo& piece);
    Routine GoOn();

    Merge::EntityEnum type{};
    int level = 2;  // or higher
    DESCRIBE(MergeLessonStep, LessonStep, type, level)
};
