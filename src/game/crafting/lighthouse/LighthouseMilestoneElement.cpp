#include "game/crafting/lighthouse/LighthouseMilestoneElement.h"

REGISTER(LighthouseMilestoneElement)

void LighthouseMilestoneElement::InitData(int threshold, std::function<void()> onClick) {
    point = threshold;
    onShowInfo = std::move(onClick);
}

void LighthouseMilestoneElement::UpdateStatus(const LighthouseProgress& progress, bool isNext) {
    const bool isClosed = progress.lastMilestoneRewarded < point;
    boxClose->SetActive(isClosed);
    boxOpen->SetActive(!isClosed);
    pointText->SetText((isNext ? std::to_string(progress.points) + "/" : "") + std::to_string(point));
}

void LighthouseMilestoneElement::OnClickShowInfo() { onShowInfo(); }
