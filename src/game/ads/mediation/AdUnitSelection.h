// Which of several ad units of one format is loaded next. It remembers how each one fared, and asks nobody but `isReady`.
#pragma once

#include "game/ads/mediation/MaxConfig.h"

struct MaxLoadStatus {
    int loadFailCount = 0;  // in a row
    bool isLoading = false;
    bool loaded = false;
    bool disabled = false;  // passed over until an advertisement closes, or nothing else is left
};

class AdUnitSelection {
public:
    // Whether the mediation holds an advertisement of the unit.
    using IsReady = std::function<bool(const std::string&)>;

    void SetDefault(std::string unit) { defaultUnit = std::move(unit); }
    const std::string& Default() const { return defaultUnit; }
    // The default joins them at the end.
    void SetUnits(std::vector<std::string> ids);
    const std::vector<std::string>& Units() const { return units; }
    MaxLoadStatus& Status(const std::string& unit) { return statuses[unit]; }

    // Empty: load nothing now.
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
    bool KnowsPrices();
    bool CanLoad(const std::string& unit, const IsReady& isReady);

    std::string defaultUnit;
    std::vector<std::string> units;  // in the backend's order
    std::map<std::string, MaxLoadStatus> statuses;
    std::vector<std::pair<std::string, double>> revenues;  // the latest of each, in the order in which they first paid
    int showSuccessCount = 0;
    bool isFirstLoad = true;
    int roundRobinIndex = -1;
};
