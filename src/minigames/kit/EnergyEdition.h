// An edition whose tools, such as hammers, come from the energy that the player spends on the island. What is in store is
// counted in energy, so every unit brings the next tool a little closer.
#pragma once

#include "minigames/kit/Edition.h"

struct ToolPrices {
    int energyPerTool = 60;
    int gemPerTool = 10;
    int toolsForGems = 5;   // one purchase
    int toolsForVideo = 1;  // one video
};

class EnergyEdition : public Edition {
public:
    using Edition::Edition;

    const ToolPrices& Prices() const { return prices; }
    int Tools() const { return Energy() / prices.energyPerTool; }
    void CheatSetTools(int count) override;
    // Takes one; false when there is none. The caller ends with `Changed`.
    bool UseTool();
    // Won, bought or given.
    void AddTools(int count);

    // --- When none is left ---
    int GemPrice() const { return prices.gemPerTool * prices.toolsForGems; }
    bool BuyTools();  // false, and nothing happens, when the player has too few gems
    void OnWatched();
    virtual std::string ToolId() const = 0;     // "hammer"
    virtual std::string VideoName() const = 0;  // the placement that pays for tools

    bool StartsOnlyAtHome() const override { return true; }
    void OnEnergySpent(int amount) override;
    int Waiting() const override { return Tools(); }
    std::vector<CountObject> LostAtEnd() const override;
    std::pair<int, int> Progress() const override { return {Energy() % prices.energyPerTool, prices.energyPerTool}; }

protected:
    virtual int& Energy() = 0;
    int Energy() const { return const_cast<EnergyEdition*>(this)->Energy(); }
    // A price that is not positive is a mistake of the configuration, and the one before stays.
    void SetPrices(const ToolPrices& newPrices);
    bool TakeOwn(const RewardAny& reward) override;
    // Reports of the end: how far the run came, and what a day of it took and brought.
    std::vector<CounterItem> CountersPerDay(std::int64_t days, int point, const std::string& toolsEarnedCounter);

private:
    void AddEnergy(int amount);

    ToolPrices prices;
};
