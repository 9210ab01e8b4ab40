#include "game/liveops/milestones/LiveopsExploreProgressElement.h"

REGISTER(LiveopsExploreProgressElement)

std::vector<SceneObject*> LiveopsExploreProgressElement::Steps() const {
    std::vector<SceneObject*> steps = Object().Children();
    steps.push_back(&Object());
    return steps;
}

std::size_t LiveopsExploreProgressElement::StepsIn(float part) const {
    const float steps = std::clamp(part, 0.0f, 1.0f) * float(Object().Children().size() + 1);
    return std::size_t(std::floor(steps));
}

void LiveopsExploreProgressElement::SetPercentage(float part) {
    const std::size_t walked = StepsIn(part);
    const std::vector<SceneObject*> steps = Steps();
    for (std::size_t i = 0; i + 1 < steps.size(); ++i) steps[i]->Get<Image>()->SetSprite(i < walked ? dotCompleted : dotIncompleted);
    Get<Image>()->SetSprite(walked == steps.size() ? xCompleted : xIncompleted);
}

SceneObject& LiveopsExploreProgressElement::GetDotByPercentage(float part) const {
    const std::size_t walked = StepsIn(part);
    return walked == 0 ? *PreviousMilestone : *Steps()[walked - 1];
}

std::vector<SceneObject*> LiveopsExploreProgressElement::GetDotsByPercentage(float from, float to) const {
    std::vector<SceneObject*> way{&GetDotByPercentage(from)};
    const std::vector<SceneObject*> steps = Steps();
    for (std::size_t i = StepsIn(from); i < StepsIn(to); ++i) way.push_back(steps[i]);
    return way;
}
