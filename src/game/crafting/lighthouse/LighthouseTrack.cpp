#include "game/crafting/lighthouse/LighthouseTrack.h"

#include "game/catalog/items/ConfigWrapperLighthouse.h"
#include "game/rewards/ItemProp.h"
#include "game/save/player/DataWrapperLighthouse.h"

REGISTER(LighthouseTrack)

void LighthouseTrack::InitMilestones() {
    constexpr float spacing = 175, margin = 60;
    const auto& milestones = ConfigWrapperLighthouse::GetLighthouseMilestones();
    SceneObject &content = *scrollRect->Content(), &bar = progressBarSlider->Object();
    const float length = spacing * float(milestones.size());
    bar.SetSize({length, bar.Size().y});
    content.SetSize({length + margin, content.Size().y});
    for (std::size_t i = 0; i < milestones.size(); ++i) {
        const auto box = Instantiate(rewardBox, &content)->Get<LighthouseMilestoneElement>();
        box->Object().SetAnchoredPosition({spacing * float(i + 1), 0});
        box->InitData(milestones[i].point, [this, i] { OnClickRewardBox(i); });
        milestoneElements.push_back(box);
    }
}

void LighthouseTrack::Show(const LighthouseProgress& progress) {
    sliding.Stop();
    progressBarSlider->SetValue(GetSliderValue(progress.points));
    ScrollTo(progressBarSlider->Value(), 1);
    UpdateBoxes(progress);
    popupGiftInfo->Object().SetActive(false);
}

void LighthouseTrack::UpdateBoxes(const LighthouseProgress& progress) {
    const int next = DataWrapperLighthouse::GetNextMilestoneIndex(progress.lastMilestoneRewarded);
    for (std::size_t i = 0; i < milestoneElements.size(); ++i) milestoneElements[i]->UpdateStatus(progress, int(i) == next);
}

Routine LighthouseTrack::Advance(LighthouseStep step, Vector3 from) {
    const int amount = step.after.points - step.before.points;
    const float seconds = std::clamp(float(amount) * 0.1f, 0.0f, 1.0f);
    Show(step.before);
    ItemProp::SpawnTo(*startPointProgress, {"lighthouse", amount}, from, true);
    co_await Seconds(1);
    sliding = progressBarSlider->MoveTo(GetSliderValue(step.after.points), seconds);
    co_await Seconds(seconds);
    ScrollTo(GetSliderValue(step.after.points), 0.1f);
    UpdateBoxes({step.after.points, step.before.lastMilestoneRewarded});
}

float LighthouseTrack::GetSliderValue(int points) {
    const auto& milestones = ConfigWrapperLighthouse::GetLighthouseMilestones();
    const std::size_t current = std::size_t(DataWrapperLighthouse::GetCurrentMilestoneIndex(points));
    if (current >= milestones.size()) return 1;
    const int from = current == 0 ? 0 : milestones[current - 1].point;
    return (float(points - from) / float(std::max(milestones[current].point - from, 1)) + float(current)) / float(milestones.size());
}

void LighthouseTrack::ScrollTo(float value, float seconds) {
    scrolling.Stop();
    scrolling = Tween::Value(this, scrollRect->NormalizedPosition().x, value, seconds,
                             [this](float x) { scrollRect->SetNormalizedPosition({x, 1}); });
}

void LighthouseTrack::OnClickRewardBox(std::size_t index) {
    popupGiftInfo->ShowAt(milestoneElements[index]->Object(), ConfigWrapperLighthouse::GetLighthouseMilestones()[index].rewards);
}
