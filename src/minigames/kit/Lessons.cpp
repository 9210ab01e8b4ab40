#include "minigames/kit/Lessons.h"

#include "minigames/kit/MinigameBoard.h"

REGISTER(LessonController)
REGISTER(LessonStep)
REGISTER(ClickLessonStep)
REGISTER(DelayLessonStep)
REGISTER(RewardLessonStep)

namespace {
Edition& CurrentEdition() { return MinigameBoard::Current()->GetEdition(); }
}

bool LessonController::IsRunning() const {
    return std::ranges::any_of(Object().Children(), [](const SceneObject* step) { return step->IsActive(); });
}

void LessonController::OnFirstFrame() {
    for (SceneObject* step : Object().Children()) step->SetActive(false);
    StartRoutine(Begin());
}

Routine LessonController::Begin() {
    co_await Until([] { return MinigameBoard::Current() && MinigameBoard::Current()->IsReady(); });
    MinigameRecord& record = CurrentEdition().Record();
    const std::string& lesson = CurrentEdition().Row().lesson;
    if (record.IsTutorialCompleted(lesson)) co_return;
    if (MinigameBoard::Current()->IsBeyondLessons()) {
        record.SetTutorialStep(lesson, 0);
        co_return CurrentEdition().CompleteLesson();
    }
    const int last = int(Object().Children().size()) - 1;
    Object().Child(std::size_t(std::clamp(record.GetCurrentTutorialStep(), 0, last))).Get<LessonStep>()->Activate();
}

LessonController& LessonStep::Chain() const { return *Object().GetInParents<LessonController>(); }

void LessonStep::SaveProgress(int step) const {
    CurrentEdition().Record().SetTutorialStep(CurrentEdition().Row().lesson, step);
    CurrentEdition().Changed();
}

void LessonStep::Activate() {
    Object().SetActive(true);
    onActivate();
    SaveProgress(Object().ChildIndex());
}

void LessonStep::AdvanceNextStep() {
    if (!Object().IsActive()) return;
    LessonController& chain = Chain();
    const std::size_t next = std::size_t(Object().ChildIndex()) + 1;
    Object().SetActive(false);
    onAdvance();
    if (next < chain.Object().Children().size()) return chain.Object().Child(next).Get<LessonStep>()->Activate();
    CurrentEdition().CompleteLesson();
}

void ClickLessonStep::Activate() {
    content->SetActive(false);
    LessonStep::Activate();
    InvokeUnique("show", delay, [this] { content->SetActive(true); });
}

void DelayLessonStep::Activate() {
    LessonStep::Activate();
    InvokeUnique("advance", delay, [this] { AdvanceNextStep(); });
}

void RewardLessonStep::Activate() {
    LessonStep::Activate();
    RewardUI::onClosed->Add(this, &RewardLessonStep::OnClosed);
}

void RewardLessonStep::OnClosed(RewardUI::Layout layout) {
    if (onlyOfMilestone && layout != RewardUI::Layout::Milestone) return;
    RewardUI::onClosed->Remove(this, &RewardLessonStep::OnClosed);
    AdvanceNextStep();
}
