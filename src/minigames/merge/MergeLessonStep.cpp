#include "minigames/merge/MergeLessonStep.h"

#include "minigames/merge/MergeBoard.h"

REGISTER(MergeLessonStep)

void MergeLessonStep::Activate() {
    LessonStep::Activate();
    Scenes::FindFirst<MergeField>()->onLevelUp.Add(this, &MergeLessonStep::OnMerge);
    StartRoutine(ShowDrag());
    StartRoutine(Speak());
}

Routine MergeLessonStep::ShowDrag() {
    constexpr double untilPiecesLie = 0.7;
    co_await Seconds(untilPiecesLie);
    const auto pair = dynamic_cast<const MergeBoard&>(*MinigameBoard::Current()).GetMerge().Board().FindHint();
    if (!pair) co_return;
    const auto field = Scenes::FindFirst<MergeField>();
    hand->Object().SetActive(true);
    hand->Show(*field->PieceAt(pair->first), *field->PieceAt(pair->second));
}

// The speech is hidden while rewards are shown, because they appear in the same place.
Routine MergeLessonStep::Speak() {
    for (;; co_await NextFrame()) speech->SetActive(MinigameBoard::Current()->IsAtRest());
}

void MergeLessonStep::OnMerge(const Merge::EntityInfo& piece) {
    if (piece.Type() != type || piece.level < level) return;
    Scenes::FindFirst<MergeField>()->onLevelUp.Remove(this, &MergeLessonStep::OnMerge);
    SaveProgress(Object().ChildIndex() + 1);  // the pair is gone, so this step cannot be resumed
    StopAllRoutines();
    for (SceneObject* part : Object().Children()) part->SetActive(false);  // hides the hand and the speech
    StartRoutine(GoOn());
}

Routine MergeLessonStep::GoOn() {
    co_await Until([] { return MinigameBoard::Current()->IsAtRest(); });
    AdvanceNextStep();
}
