#include "game/events/boards/LiveopsDiceController.h"

RewardBatch LiveopsDiceController::AddPoint(int amount) {
    LiveopsDiceData& data = *Data();
    data.currentPoint = std::min(data.currentPoint + amount, CountObject::largest);
    RewardBatch prize;
    const bool isReached = !IsLadderDone() && data.currentPoint >= Config()->milestones[std::size_t(data.currentMilestone)].point;
    if (isReached) prize = AddPending(Config()->milestones[std::size_t(data.currentMilestone++)].reward);
    SaveData();
    onUpdatePoint();
    if (isReached) onLevelUpMilestone();
    return prize;
}

float LiveopsDiceController::PartOfLadder() const {
    if (IsLadderDone()) return 1;
    const auto& ladder = Config()->milestones;
    const int next = Data()->currentMilestone;
    const int before = next > 0 ? ladder[std::size_t(next) - 1].point : 0;
    const float way = float(Data()->currentPoint - before) / float(std::max(ladder[std::size_t(next)].point - before, 1));
    return (float(next) + std::clamp(way, 0.0f, 1.0f)) / float(ladder.size());
}
