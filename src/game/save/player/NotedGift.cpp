#include "game/save/player/NotedGift.h"

#include "game/core/Contains.h"
#include "game/save/DataController.h"

void NotedGift::Note(const std::vector<std::string>& notes, std::function<void(bool)> then) {
    const auto add = [&](GameData& data) {
        for (const std::string& note : notes)
            if (!Contains(data.flags, note)) data.flags.push_back(note);
    };
    DataController::ChangeAndTell(add, std::move(then));
}

bool NotedGift::IsNoted(std::string_view note) { return Contains(DataController::Data().flags, note); }

std::vector<std::string> NotedGift::AllThatBegin(std::string_view with) {
    std::vector<std::string> notes = DataController::Data().flags;
    std::erase_if(notes, [with](const std::string& flag) { return !flag.starts_with(with); });
    return notes;
}

RewardBatch NotedGift::Settle(std::string_view note, const Reward& gift, bool waitsForTap) {
    if (!IsNoted(note)) return {};
    const auto putInPlace = [&, settled = std::string(note)](GameData& data) {
        std::erase(data.flags, settled);
        return data.pendingRewards.emplace_back(std::make_shared<PendingReward>(PendingReward{gift, waitsForTap}));
    };
    const RewardBatch owed = putInPlace(DataController::Data());
    DataController::ChangeBackUp([&](GameData& before) { putInPlace(before); });
    DataController::SaveData(true);
    DataController::CheckSaveData(true);
    return owed;
}
