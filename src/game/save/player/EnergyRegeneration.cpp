#include "game/save/player/EnergyRegeneration.h"

#include "game/core/Constants.h"
#include "game/core/MessageManager.h"
#include "game/save/DataController.h"
#include "game/save/GameUtils.h"
#include "game/save/TimeManager.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/save/player/DataWrapperItem.h"

namespace {
constexpr int refillTime = Constants::Value::ENERGY_REFILL_TIME;

// The time from which the next unit is counted.
std::int64_t& CountedFrom() { return TimeManager::ClampToNow(DataController::Data().energyAddTimeStamp); }

// Returns the units restored since then, up to the player's maximum.
int UnitsDue() {
    const std::int64_t room = std::max(0, DataWrapperInfo::MaxEnergy() - DataWrapperItem::Energy());
    return int(std::min((TimeManager::UnixTimeNow() - CountedFrom()) / refillTime, room));
}

void Grant(int units) {
    if (units < 1) return;
    DataWrapperItem::SetEnergy(DataWrapperItem::Energy() + units);
    std::int64_t& stamp = DataController::Data().energyAddTimeStamp;
    stamp = std::clamp<std::int64_t>(stamp + std::int64_t(refillTime) * units, 0, TimeManager::UnixTimeNow());
    GameUtils::LogCurrencyEarn(Constants::ID::ENERGY_ID, "auto_replenish", units, Constants::GroupVyr::INGAME);
    DataController::SaveData(false);
}

void Tick() {
    if (DataWrapperItem::Energy() >= DataWrapperInfo::MaxEnergy()) {
        DataController::Data().energyAddTimeStamp = TimeManager::UnixTimeNow();
        return;
    }
    const int units = UnitsDue();
    Grant(units);
    DataWrapperInfo::EnergyCoolDown() = int(CountedFrom() + refillTime - TimeManager::UnixTimeNow());
    if (units > 1) MessageManager::SendMessage({QenMessageType::OnDataChange, true});
}
}

Routine RegenerateEnergy() {
    co_await Until(&TimeManager::HasInit);
    Grant(UnitsDue());
    // No time accumulates while the energy is full. Otherwise, a building that raises the maximum would bring many units at once.
    if (DataWrapperItem::Energy() >= DataWrapperInfo::MaxEnergy()) CountedFrom() = TimeManager::UnixTimeNow();
    DataWrapperInfo::EnergyCoolDown() = refillTime;
    while (true) {
        co_await RealSeconds(1);
        Tick();
    }
}
