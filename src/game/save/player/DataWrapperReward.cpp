#include "game/save/player/DataWrapperReward.h"

#include "game/save/DataController.h"

namespace {
RewardBatch AddBatch(GameData& data, const Reward& reward) {
    return data.pendingRewards.emplace_back(std::make_shared<PendingReward>(PendingReward{reward}));
}
}

RewardBatch DataWrapperReward::AddPending(const Reward& reward) {
    const RewardBatch batch = AddBatch(DataController::Data(), reward);
    DataController::SaveData(true);
    AddToTutorialSnapshot(reward);
    return batch;
}

bool DataWrapperReward::Take(const RewardBatch& batch) {
    return std::erase_if(DataController::Data().pendingRewards,
                         [paid = batch.get()](const auto& pending) { return pending.get() == paid; }) > 0;
}

RecordList<PendingReward> DataWrapperReward::GetAllPending() { return DataController::Data().pendingRewards; }

RewardBatch DataWrapperReward::GetLatest(std::string_view source) {
    const RecordList<PendingReward>& pending = DataController::Data().pendingRewards;
    const auto found = std::find_if(pending.rbegin(), pending.rend(), [&](const auto& batch) { return batch->source == source; });
    return found == pending.rend() ? RewardBatch() : *found;
}

void DataWrapperReward::AddToTutorialSnapshot(const Reward& reward) {
    if (!reward.isFromOutside && reward.group == Constants::GroupVyr::INGAME) return;
    DataController::ChangeBackUp([&](GameData& before) { AddBatch(before, reward); });
}
