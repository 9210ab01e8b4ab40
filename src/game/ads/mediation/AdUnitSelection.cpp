/*
 * Picks the next ad unit to load from the listed units, their load statuses and their latest
 * revenues. Next usually starts with the default unit, then asks the strategy of the configured
 * mode, and turns to Scan if that yields nothing. The code here only reads isLoading and loaded,
 * so the caller has to keep them current through Status().
 */
#include "game/ads/mediation/AdUnitSelection.h"

void AdUnitSelection::SetUnits(std::vector<std::string> ids) {
    units = std::move(ids);
    // The strategies pick only listed units, so the default unit has to be in the list to be
    // chosen again after the first load.
    if (std::ranges::find(units, defaultUnit) == units.end()) units.push_back(defaultUnit);
    std::erase(units, "");
}

std::string AdUnitSelection::Next(const MaxConfig& config, const IsReady& isReady) {
    if (units.empty()) return defaultUnit;
    const MaxAdSelectionMode mode = config.selectIdMode;
    // The exchange stands first in the condition, so this call uses up the flag even if the
    // default unit is not returned.
    if (std::exchange(isFirstLoad, false) && (mode != MaxAdSelectionMode::HighFloor || config.highFloorLoadDefaultFirst))
        return defaultUnit;

    std::string chosen;
    if (mode == MaxAdSelectionMode::HighFloor) chosen = HighFloor(isReady);
    else if (mode == MaxAdSelectionMode::RoundRobin) chosen = RoundRobin(isReady);
    else if (HasEnoughRevenues()) chosen = BestRevenue(isReady);
    // An empty choice means that a unit is loading or that none qualifies. Scan covers both: it
    // gives up as well when it meets a loading unit.
    return chosen.empty() ? Scan(isReady) : chosen;
}

bool AdUnitSelection::CanLoad(const std::string& unit, const IsReady& isReady) {
    return !isReady(unit) && !Status(unit).loaded && !Status(unit).disabled;
}

std::string AdUnitSelection::HighFloor(const IsReady& isReady) {
    for (const std::string& unit : units) {
        if (Status(unit).isLoading) break;
        if (CanLoad(unit, isReady)) return unit;
    }
    return "";
}

std::string AdUnitSelection::RoundRobin(const IsReady& isReady) {
    for (std::size_t tried = 0; tried < units.size(); ++tried) {
        // Starts at -1, so the first pick is index 0; with three units, index 2 is followed by 0.
        // The modulo also brings the index back into range after Drop has shortened the list.
        roundRobinIndex = (roundRobinIndex + 1) % int(units.size());
        const std::string& unit = units[std::size_t(roundRobinIndex)];
        if (Status(unit).isLoading) break;
        if (CanLoad(unit, isReady)) return unit;
    }
    return "";
}

// True if the revenue of every unit is known, or if at least as many ads were paid as there are units that can be loaded.
bool AdUnitSelection::HasEnoughRevenues() {
    // If one of three units has paid and one of the others has failed, couldPay is 2, so two paid
    // ads are enough, even from the same unit.
    const auto couldPay =
        std::ranges::count_if(units, [this](const std::string& unit) { return RevenueOf(unit) || Status(unit).loadFailCount == 0; });
    return !revenues.empty() && (revenues.size() >= units.size() || (couldPay >= 1 && showSuccessCount >= couldPay));
}

std::string AdUnitSelection::BestRevenue(const IsReady& isReady) {
    std::string best;
    double bestRevenue = -1;
    for (const auto& [unit, revenue] : revenues) {
        if (std::ranges::find(units, unit) == units.end()) continue;
        if (Status(unit).isLoading) return "";
        // Starting from -1 lets a revenue of 0 win, and on a tie the unit that paid first is kept.
        if (revenue > bestRevenue && CanLoad(unit, isReady)) best = unit, bestRevenue = revenue;
    }
    return best;
}

// Prefers units that have never paid, then units that have, and last the disabled ones, which are all enabled again.
std::string AdUnitSelection::Scan(const IsReady& isReady) {
    std::string fresh, earned, enabledAgain;
    for (const std::string& unit : units) {
        MaxLoadStatus& status = Status(unit);
        if (status.isLoading) return "";
        if (isReady(unit) || status.loaded) continue;
        std::string& first = std::exchange(status.disabled, false) ? enabledAgain : RevenueOf(unit) ? earned : fresh;
        if (first.empty()) first = unit;
    }
    return !fresh.empty() ? fresh : !earned.empty() ? earned : enabledAgain;
}

std::optional<double> AdUnitSelection::RevenueOf(const std::string& unit) const {
    for (const auto& [id, revenue] : revenues)
        if (id == unit) return revenue;
    return std::nullopt;
}

void AdUnitSelection::OnRevenuePaid(const std::string& unit, double revenue) {
    ++showSuccessCount;
    const auto known = std::ranges::find(revenues, unit, &decltype(revenues)::value_type::first);
    if (known != revenues.end()) known->second = revenue;
    else revenues.emplace_back(unit, revenue);
}

void AdUnitSelection::Drop(const std::string& unit) {
    statuses.erase(unit);
    std::erase(units, unit);
    std::erase_if(revenues, [&](const auto& entry) { return entry.first == unit; });
}

void AdUnitSelection::EnableAll() {
    for (auto& [unit, status] : statuses) status.disabled = false;
}
