#include "game/liveops/milestones/MilestoneIcon.h"

#include "game/shell/effects/AddPointEffect.h"
#include "game/shell/sprites/SpriteController.h"

REGISTER(MilestoneIcon)

void MilestoneIcon::OnCreated() {
    LineEventIcon::OnCreated();
    EventOf().onLevelUpMilestone.Add(this, &MilestoneIcon::Refresh);
}

void MilestoneIcon::Refresh() {
    const MilestoneConfig* next = EventOf().CurrentMilestone();
    if (!next) return;
    const int points = EventOf().Data()->currentPoint;
    if (showsGain && points > lastPoint && IsActive()) SpawnAddPointEffect(progress->Object().Position());
    lastPoint = points;
    progress->Show(points, next->point);
    noti->Show(EventOf().CanClaim() ? 1 : 0);
    SetHighlighted(EventOf().CanClaim());
    if (iconCurrentReward) SpriteController::ShowIcon(iconCurrentReward, next->reward.id);
    if (textMilestone) textMilestone->SetText(std::to_string(EventOf().Data()->currentMilestone + 1));
}
