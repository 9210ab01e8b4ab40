#include "minigames/merge/MergeLessonStep.h"

#include "minigames/merge/MergeBoard.h"

REGISTER(MergeLessonStep)

void MergeLessonStep::Activate() {
    LessonStep::Activate();
    Scenes::FindFirst<MergeField>()->onLevelUp.Add(this, &MergeLessonStep::OnMerge);
}

void MergeLessonStep::OnMerge(const Merge::EntityInfo& piece) {
    if (piece.Type() != type || piece.level < level) return;
    Scenes::FindFirst<MergeField>()->onLevelUp.Remove(this, &MergeLessonStep::OnMerge);
    StartRoutine(GoOn());
}

Routine MergeLessonStep::GoOn() {
    co_await Until([] { return MinigameBoard::Current()->IsAtRest(); });
    AdvanceNextStep();
}
