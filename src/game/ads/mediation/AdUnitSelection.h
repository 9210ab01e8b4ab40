// Selects which of several ad units of one format is loaded next, by their failures and revenues so far.
#pragma once

#include "game/ads/mediation/MaxConfig.h"

struct MaxLoadStatus {
    int loadFailCount = 0;  // in a row
    bool isLoading = false;
    bool loaded = false;
    bool disabled = false;  // skipped until an ad is closed or no other unit is left
};

class AdUnitSelection {
public:
    // Returns whether an ad of the unit is loaded.
    using IsReady = std::function<bool(const std::string&)>;

    void SetDefault(std::string unit) { defaultUnit = std::move(unit); }
    const std::string& Default() const { return defaultUnit; }
    // Also adds the default unit, at the end, unless it is listed.
    void SetUnits(std::vector<std::string> ids);
    const std::vector<std::string>& Units() const { return units; }
    MaxLoadStatus& Status(const std::string& unit) { return statuses[unit]; }

    // Returns the unit to load; empty if nothing should be loaded now.
    std::string Next(const MaxConfig& config, const IsReady& isReady);

    void OnRevenuePaid(const std::string& unit, double revenue);
    int PaidCount() const { return showSuccessCount; }
    int EarningUnits() const { return int(revenues.size()); }
    std::optional<double> RevenueOf(const std::string& unit) const;
    void Drop(const std::string& unit);
    void EnableAll();

private:
    std::string HighFloor(const IsReady& isReady);
    std::string RoundRobin(const IsReady& isReady);
    std::string BestRevenue(const IsReady& isReady);
    std::string Scan(const IsReady& isReady);
    bool HasEnoughRevenues();
    bool CanLoad(const std::string& unit, const IsReady& isReady);

    std::string defaultUnit;
    std::vector<std::string> units;  // in the backend's order
    std::map<std::string, MaxLoadStatus> statuses;
    std::vector<std::pair<std::string, double>> revenues;  // latest revenue of each unit, in the order of their first payment
    int showSuccessCount = 0;
    bool isFirstLoad = true;
    int roundRobinIndex = -1;
};
