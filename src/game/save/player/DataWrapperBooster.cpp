#include "game/save/player/DataWrapperBooster.h"

#include "game/core/MessageManager.h"
#include "game/save/DataController.h"

namespace {
const DataWrapperRegistration<DataWrapperBooster> boosterRegistration(WrapperOrder::Rest);

constexpr int maxAfterRemoval = 9999;

RecordList<CountObject>& Boosters() { return DataController::Data().booster; }

void Announce(QenMessageType type, std::string_view id, int amount) {
    MessageManager::SendMessage({type, id, amount});
    MessageManager::SendMessage({QenMessageType::OnDataChange});
}
}

// Merges duplicate records of a booster and keeps the largest amount.
void DataWrapperBooster::Initialize(GameData& gameData) {
    RecordList<CountObject> unique;
    for (const auto& record : gameData.booster) {
        if (const auto known = FindById(unique, record->id)) known->count = std::max(known->count, record->count);
        else unique.push_back(record);
    }
    gameData.booster = std::move(unique);
}

int DataWrapperBooster::GetBoosterCount(std::string_view id) {
    const auto booster = FindById(Boosters(), id);
    return booster ? booster->count : 0;
}

void DataWrapperBooster::AddBooster(std::string_view id, int amount) {
    CounterIn(Boosters(), id)->count += amount;
    Announce(QenMessageType::OnReceiveItem, id, amount);
}

void DataWrapperBooster::RemoveBooster(std::string_view id, int amount) {
    if (const auto booster = FindById(Boosters(), id)) booster->count = std::clamp(booster->count - amount, 0, maxAfterRemoval);
    Announce(QenMessageType::OnConsumeItem, id, amount);
}
