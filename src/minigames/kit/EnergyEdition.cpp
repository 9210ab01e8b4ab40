#include "minigames/kit/EnergyEdition.h"

#include "game/core/Constants.h"
#include "game/save/DataController.h"
#include "game/save/GameUtils.h"
#include "game/save/player/DataWrapperItem.h"

void EnergyEdition::SetPrices(const ToolPrices& newPrices) {
    const auto& [energyPerTool, gemPerTool, toolsForGems, toolsForVideo] = newPrices;
    if (energyPerTool > 0 && gemPerTool >= 0 && toolsForGems >= 0 && toolsForVideo >= 0) prices = newPrices;
    else LogError("[" + Row().eventName + "] invalid prices, so the previous ones stay in use");
}

void EnergyEdition::CheatSetTools(int count) {
    Energy() = std::min(count, CountObject::largest / prices.energyPerTool) * prices.energyPerTool;
    Changed();
}

bool EnergyEdition::UseTool() {
    if (Tools() < 1) return false;
    Energy() -= prices.energyPerTool;
    return true;
}

// The sum is limited, so that it cannot overflow.
void EnergyEdition::AddEnergy(int amount) {
    Energy() = std::min(Energy() + std::max(amount, 0), CountObject::largest);
    Record().Value("energy_earn") += amount;
}

void EnergyEdition::AddTools(int count) { AddEnergy(std::min(count, CountObject::largest / prices.energyPerTool) * prices.energyPerTool); }

void EnergyEdition::OnEnergySpent(int amount) {
    AddEnergy(amount);
    Changed();
}

std::vector<CountObject> EnergyEdition::LostAtEnd() const {
    return Tools() > 0 ? std::vector<CountObject>{{ToolId(), Tools()}} : std::vector<CountObject>();
}

bool EnergyEdition::AddOwnItem(const RewardAny& reward) {
    if (reward.id != ToolId()) return false;
    AddTools(reward.count);
    return true;
}

bool EnergyEdition::BuyTools() {
    if (DataWrapperItem::Gem() < GemPrice()) return false;
    AddTools(prices.toolsForGems);
    DataWrapperItem::SetGem(DataWrapperItem::Gem() - GemPrice());
    GameUtils::LogCurrencySpend(Constants::ID::GEM_ID, Row().source, GemPrice());
    Changed();
    return true;
}

void EnergyEdition::OnWatched() {
    AddTools(prices.toolsForVideo);
    Changed();
}

std::vector<CounterItem> EnergyEdition::CountersPerDay(std::int64_t days, int point, const std::string& toolsEarnedCounter) {
    const EditionRow::Baselines& before = Row().baselines;
    return {{"Point", point},
            {"time_played_per_day", MinutesPlayedSinceStart() / days},
            {"Spend_gem_per_day", SpentSinceStart(Constants::ID::GEM_ID, before.gemsSpent) / days},
            {"Spend_energy_per_day", SpentSinceStart(Constants::ID::ENERGY_ID, before.energySpent) / days},
            {toolsEarnedCounter, Record().Value("energy_earn") / prices.energyPerTool / days},
            {"time_in_event_per_day", Record().Value(before.secondsInGame) / 60 / days}};
}
