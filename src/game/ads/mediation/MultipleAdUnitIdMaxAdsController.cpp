/*
 * Adds the choice among several units to the loading cycle of MaxUnitsController. An
 * AdUnitSelection per format proposes the unit and keeps a status for each, which the Mark methods
 * update as the SDK answers. This status can lag behind, since a loaded ad may expire, so the SDK
 * is asked through Holds before an ad counts as ready. SetMaxConfig has to come before
 * SetAdUnitIds, which reads the settings for automatic retries.
 */
#include "game/ads/mediation/MultipleAdUnitIdMaxAdsController.h"

#include "game/ads/mediation/MaxAdsRouterEvents.h"
#include "game/ads/mediation/MaxAdsRouterTracking.h"

namespace {
using Multiple = MultipleAdUnitIdMaxAdsController;

// Applies to units without an entry in adUnitConfig. An entry that leaves out loadFailMax gets the
// default of MaxAdUnitConfig, 10, instead.
constexpr int usualLoadFailMax = 2;

void CounterLogAdStateInconsistent(const std::string& unit) { VyrAnalytics::CounterLog({{unit, 1}}, "MaxAdStateInconsistent"); }
}

void Multiple::SetAdUnitIds(AdFormat format, const std::vector<std::string>& units) {
    selections[format].SetUnits(units);
    for (const std::string& unit : selections[format].Units())
        if (ShouldDisableAutoRetries(unit)) DisableAutoRetries(unit);
    // Both formats go into one value, so that setting the units of one does not lose those of the
    // other.
    std::vector<std::string> all = selections.rewarded.Units();
    std::ranges::copy(selections.interstitial.Units(), std::back_inserter(all));
    ApplyDisableB2BAdUnitIds(all);
}

bool Multiple::ShouldDisableAutoRetries(Unit unit) const {
    const auto own = maxConfig.adUnitConfig.find(unit);
    // The unit's own setting wins, even if it is false while the general one is true. An entry
    // without the setting falls back to the general one.
    return own == maxConfig.adUnitConfig.end() ? maxConfig.disableAutoRetry
                                               : own->second.disableAutoRetry.value_or(maxConfig.disableAutoRetry);
}

std::vector<std::string> Multiple::UnitsOf(AdFormat format) const {
    const AdUnitSelection& selection = selections[format];
    // Without any listed unit, the result still has one entry, which is empty if no default is
    // set; Holds rejects that one. The list is a copy, so callers can change the selection while
    // they loop over it.
    return selection.Units().empty() ? std::vector{selection.Default()} : selection.Units();
}

// --- Loading ---

std::string Multiple::TakeUnitToLoad(AdFormat format) {
    AdUnitSelection& selection = selections[format];
    const std::string unit = selection.Next(maxConfig, [format](Unit id) { return Holds(format, id); });
    if (unit.empty()) return "";
    if (const auto revenue = selection.RevenueOf(unit); revenue && maxConfig.selectIdMode == MaxAdSelectionMode::Price)
        MaxFormat::Of(format).Log(FormatValues("RevenueBased: Selected({0}) revenue={1}", unit, *revenue));
    MaxLoadStatus& status = selection.Status(unit);
    // Refreshed from the SDK, so an expired ad does not block a new load.
    status.loaded = Holds(format, unit);
    // An empty answer makes Load return, which prevents two loads of one unit at the same time.
    if (status.loaded || status.isLoading) return "";
    status.isLoading = true;
    return unit;
}

bool Multiple::IsLoading(AdFormat format) {
    return std::ranges::any_of(UnitsOf(format), [&](Unit unit) { return selections[format].Status(unit).isLoading; });
}

void Multiple::MarkLoaded(AdFormat format, Unit unit) {
    MaxLoadStatus& status = selections[format].Status(unit);
    status.loadFailCount = 0;
    status.isLoading = false;
    status.loaded = true;
}

void Multiple::MarkIdle(AdFormat format, Unit unit) {
    // Leaves loadFailCount alone, since only a successful load ends the row of failures.
    MaxLoadStatus& status = selections[format].Status(unit);
    status.isLoading = status.loaded = false;
}

bool Multiple::MayRetry(AdFormat format, Unit unit, int) {
    // Compares the unit's own count and ignores the format's. With a retryMax of 10 and a
    // loadFailMax of 20, the first ten failures of a unit are retried and the eleventh is not. A
    // limit of 0 or less turns the check off.
    const int limit = maxConfig.*MaxFormat::Of(format).retryMax;
    if (limit > 0 && selections[format].Status(unit).loadFailCount >= limit) return false;
    CheckLoadFail(format, unit);
    return true;
}

void Multiple::CheckLoadFail(AdFormat format, Unit unit) {
    AdUnitSelection& selection = selections[format];
    // The default unit is neither disabled nor counted here, so there is still one to fall back
    // on, and the limit in MayRetry does not stop it.
    if (unit.empty() || unit == selection.Default()) return;
    // Excludes the unit until an ad is closed, when OnAdClosed enables all units again.
    selection.Status(unit).disabled = true;
    const int failures = ++selection.Status(unit).loadFailCount;
    const auto own = maxConfig.adUnitConfig.find(unit);
    const int limit = own == maxConfig.adUnitConfig.end() ? usualLoadFailMax : own->second.loadFailMax;
    // With the usual limit of 2, the first failure just disables the unit, and the second in a row
    // drops it.
    if (failures < limit) return;
    selection.Drop(unit);
    MaxAdsRouterTracking::AdUnitDisabled(format, unit);
    MaxFormat::Of(format).Log(FormatValues("Disabled({0}) after {1} fails (max={2})", unit, failures, limit));
}

// --- Showing ---

bool Multiple::HasExpired(AdFormat format, Unit unit) { return selections[format].Status(unit).loaded && !Holds(format, unit); }

void Multiple::ForgetExpired(AdFormat format) {
    // Clears the mismatches that ReadyUnit and UnitToShow merely report.
    for (const std::string& unit : UnitsOf(format))
        if (HasExpired(format, unit)) MarkIdle(format, unit);
}

std::string Multiple::ReadyUnit(AdFormat format) {
    for (const std::string& unit : UnitsOf(format)) {
        // The first unit in list order that holds an ad wins; its revenue is not compared here.
        if (Holds(format, unit)) return unit;
        // For videos, a mismatch is reported when one is about to be shown, not at each check.
        if (format != AdFormat::Interstitial || !HasExpired(format, unit)) continue;
        CounterLogAdStateInconsistent(unit);
        MaxAdsRouterTracking::StateInconsistent(format, unit);
    }
    return "";
}

std::string Multiple::UnitToShow(AdFormat format) {
    for (const std::string& unit : UnitsOf(format)) {
        if (!HasExpired(format, unit)) continue;
        CounterLogAdStateInconsistent(unit);
        // ReadyUnit, called below, sends this event for the interstitials it passes.
        if (format == AdFormat::Rewarded) MaxAdsRouterTracking::StateInconsistent(format, unit);
    }
    const std::string unit = ReadyUnit(format);
    if (unit.empty()) LogNotReady(format, "");
    else MaxAdsRouterEvents::Of(format).onStartShow(unit);
    return unit;
}

void Multiple::OnRevenuePaid(AdFormat format, Unit unit, double revenue) {
    if (unit.empty()) return;
    AdUnitSelection& selection = selections[format];
    // Feeds the selection that TakeUnitToLoad asks for the next unit.
    selection.OnRevenuePaid(unit, revenue);
    MaxFormat::Of(format).Log(FormatValues("RevenuePaid({0}) revenue={1} showCount={2} dictCount={3}", unit, revenue, selection.PaidCount(),
                                           selection.EarningUnits()));
}
