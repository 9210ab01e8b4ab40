#include "game/save/player/OneTimeGift.h"

#include "game/core/Contains.h"
#include "game/save/DataController.h"

namespace {
// Adds the gift to the pending rewards and changes its note in the same write.
RewardBatch AddPending(const PendingReward& gift, const std::function<void(GameData&)>& changeNote) {
    const auto change = [&](GameData& data) {
        changeNote(data);
        return data.pendingRewards.emplace_back(std::make_shared<PendingReward>(gift));
    };
    const RewardBatch pending = change(DataController::Data());
    DataController::ChangeBackUp([&](GameData& before) { change(before); });
    DataController::SaveData(true);
    DataController::CheckSaveData(true);
    return pending;
}
}

void OneTimeGift::Note(const std::vector<std::string>& notes, std::function<void(bool)> then) {
    const auto add = [&](GameData& data) {
        for (const std::string& note : notes)
            if (!Contains(data.flags, note)) data.flags.push_back(note);
    };
    add(DataController::Data());
    DataController::ChangeBackUp(add);
    DataController::SaveWithCallback(std::move(then));
}

bool OneTimeGift::IsNoted(std::string_view note) { return Contains(DataController::Data().flags, note); }

std::vector<std::string> OneTimeGift::FindByPrefix(std::string_view with) {
    std::vector<std::string> notes = DataController::Data().flags;
    std::erase_if(notes, [with](const std::string& flag) { return !flag.starts_with(with); });
    return notes;
}

RewardBatch OneTimeGift::Claim(std::string_view note, const Reward& gift, bool waitsForTap) {
    if (!IsNoted(note)) return {};
    return AddPending({gift, waitsForTap}, [settled = std::string(note)](GameData& data) { std::erase(data.flags, settled); });
}

RewardBatch OneTimeGift::ClaimOnce(std::string_view note, const Reward& gift) {
    if (IsNoted(note)) return {};
    return AddPending({gift}, [note](GameData& data) { data.flags.emplace_back(note); });
}
