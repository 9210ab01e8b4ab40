#include "game/liveops/milestones/MilestoneElement.h"

#include "game/shell/sprites/SpriteController.h"

REGISTER(MilestoneElement)

std::string MilestoneElement::Quantity(const CountObject& reward) {
    return "x" + std::to_string(LiveopsUtils::IsToolBox(reward.id) ? 1 : reward.count);
}

void MilestoneElement::SetupData(const MilestoneConfig& config, Vector2 heights, std::function<void(MilestoneElement&)> onClick) {
    reward = config.reward;
    onTap = std::move(onClick);
    SpriteController::ShowIcon(iconReward, reward.id);
    textQuantity->SetText(Quantity(reward));

    constexpr float shortened = 74;  // keeps the line clear of the pictures at its ends
    constexpr float degrees = 180 / std::numbers::pi_v<float>;
    const Vector2 way{Object().Size().x, heights.y - heights.x};
    face->SetAnchoredPosition({0, heights.y});
    progress->SetAnchoredPosition({-way.x / 2, (heights.x + heights.y) / 2});
    progress->SetSize({std::hypot(way.x, way.y) - shortened, progress->Size().y});
    progress->SetLocalAngle(std::atan2(way.y, way.x) * degrees);
}

void MilestoneElement::Show(bool isClaimed, bool isClaimable, bool isReached) {
    tick->SetActive(isClaimed);
    lit->SetActive(isClaimed);
    highLight->SetActive(isClaimable);
    progress->SetActive(isReached);
}
