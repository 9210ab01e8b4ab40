// An edition whose tools, such as hammers, are earned by spending energy on the island. The stock of tools is stored as an amount of
// energy, so that every unit counts towards the next tool.
#pragma once

#include "minigames/kit/Edition.h"

struct ToolPrices {
    int energyPerTool = 60;
    int gemPerTool = 10;
    int toolsForGems = 5;   // per purchase
    int toolsForVideo = 1;  // per video
};

class EnergyEdition : public Edition {
public:
    using Edition::Edition;

    const ToolPrices& Prices() const { return prices; }
    int Tools() const { return Energy() / prices.energyPerTool; }
    void CheatSetTools(int count) override;
    // Both need `Changed` afterwards. `UseTool` returns false if there is no tool.
    bool UseTool();
    void AddTools(int count);

    // --- Buying tools ---
    int GemPrice() const { return prices.gemPerTool * prices.toolsForGems; }
    bool BuyTools();                            // false if the player has too few gems
    void OnWatched();                           // gives the tools for a video
    virtual std::string ToolId() const = 0;     // "hammer"
    virtual std::string VideoName() const = 0;  // the ad placement of that video

    bool StartsOnlyAtHome() const override { return true; }
    void OnEnergySpent(int amount) override;
    int ReadyCount() const override { return Tools(); }
    std::vector<CountObject> LostAtEnd() const override;
    std::pair<int, int> Progress() const override { return {Energy() % prices.energyPerTool, prices.energyPerTool}; }

protected:
    virtual int& Energy() = 0;
    int Energy() const { return const_cast<EnergyEdition*>(this)->Energy(); }
    // Invalid prices (a negative number, or no energy per tool) are logged, and the previous ones stay.
    void SetPrices(const ToolPrices& newPrices);
    bool AddOwnItem(const RewardAny& reward) override;
    // Counters for the report of the end: the progress reached, and daily averages.
    std::vector<CounterItem> CountersPerDay(std::int64_t days, int point, const std::string& toolsEarnedCounter);

private:
    void AddEnergy(int amount);

    ToolPrices prices;
};
