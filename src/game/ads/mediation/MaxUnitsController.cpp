/*
 * Runs the cycle of an ad for both formats: load, wait for the answer, show, close, load again.
 * The choice of unit and its status belong to the derived class, which is asked through the
 * virtual methods, while the failures, timeouts and callbacks are kept here in one FormatState per
 * format. The SDK's events drive the cycle, and IsReady revives it when it has come to rest.
 * EndShow is the common end of each show, whether the ad was closed or failed.
 */
#include "game/ads/mediation/MaxUnitsController.h"

#include "backend/VyrAdTracking.h"
#include "game/ads/mediation/MaxAdsRouterEvents.h"
#include "game/ads/mediation/MaxAdsRouterTracking.h"
#include "game/core/Utils.h"
#include "services/Service.h"

namespace {
// The wait grows by one retryDelay per failure up to this many: with a delay of 5, the third
// failure waits 15 seconds, and the sixth and later ones wait 30.
constexpr int longestRetrySteps = 6;
constexpr double secondsBetweenRestarts = 30;

// Looked up on each use, and throws without a mediation, so callers that must finish their work
// wrap the call.
Mediation& Sdk() {
    Mediation* mediation = Service<Mediation>::Find();
    return mediation ? *mediation : throw GameError("there is no mediation");
}

void CallAndLogErrors(const AdAction& action) {
    if (action) TryOrLog("MaxSdk", action);
}
}

bool MaxUnitsController::Holds(AdFormat format, Unit unit) { return !unit.empty() && Sdk().IsReady(format, unit); }

void MaxUnitsController::DisableAutoRetries(Unit unit) { Sdk().SetExtraParameter(unit, "disable_auto_retries", "true"); }

void MaxUnitsController::ApplyDisableB2BAdUnitIds(const std::vector<std::string>& units) {
    // Starting with the empty name skips empty units as well as duplicates: "a", "", "a", "b"
    // become "a,b".
    std::set<std::string> seen{""};
    std::string joined;
    for (const std::string& unit : units)
        if (seen.insert(unit).second) joined += (joined.empty() ? "" : ",") + unit;
    if (!joined.empty()) Sdk().SetExtraParameter("", "disable_b2b_ad_unit_ids", joined);
}

// --- Loading ---

void MaxUnitsController::Load(AdFormat format) {
    const MaxFormat& kind = MaxFormat::Of(format);
    // Set even if no unit is found below, so that RestartLoading may try again later.
    formatStates[format].hasStarted = true;
    // This also marks the unit as loading, so each path from here on must end in MarkLoaded or
    // MarkIdle before the unit can load again.
    const std::string unit = TakeUnitToLoad(format);
    if (unit.empty()) return;
    kind.Log("Load(" + unit + ")");
    kind.countFirstLoad();
    VyrAdTracking::LoadAd(AdPlatform::Applovin, kind.adType, unit);
    MaxAdsRouterEvents::Of(format).onStartLoad(unit);
    // Started before loading, which may answer at once.
    RoutineHandle& timeout = formatStates[format].timeouts[unit];
    // An older timeout for the same unit would otherwise mark the new load as idle too early.
    StopRoutine(timeout);
    if (const int seconds = maxConfig.*kind.timeoutSeconds; seconds > 0) timeout = StartRoutine(CheckLoadTimeout(format, unit, seconds));
    Sdk().Load(format, unit);
}

Routine MaxUnitsController::LoadAfter(AdFormat format, int seconds) {
    // Counting the wait as a planned load keeps RestartLoading from starting a second one
    // meanwhile.
    ++formatStates[format].plannedLoads;
    co_await Seconds(seconds);
    --formatStates[format].plannedLoads;
    Load(format);
}

// Takes the unit by value, because the routine outlives the caller's string.
Routine MaxUnitsController::CheckLoadTimeout(AdFormat format, std::string unit, int seconds) {
    co_await Seconds(seconds);
    if (Holds(format, unit)) co_return;
    MaxAdsRouterTracking::LoadTimeout(format, unit);
    MaxFormat::Of(format).Log("LoadTimeout(" + unit + ")");
    // Not counted as a failure. If the ad still arrives later, OnLoaded marks the unit as loaded.
    MarkIdle(format, unit);
}

void MaxUnitsController::OnLoaded(AdFormat format, Unit unit) {
    MaxFormat::Of(format).Log("LoadSuccess(" + unit + ")");
    MaxAdsRouterEvents::Of(format).onLoaded(unit);
    FormatState& state = formatStates[format];
    // One success ends the row of failures for the whole format, so the next failure waits a
    // single step again.
    state.failures = 0;
    state.hasGivenUp = false;
    StopRoutine(state.timeouts[unit]);
    MarkLoaded(format, unit);
}

void MaxUnitsController::OnLoadFailed(AdFormat format, Unit unit) {
    const MaxFormat& kind = MaxFormat::Of(format);
    kind.Log("LoadFail(" + unit + ")");
    MaxAdsRouterEvents::Of(format).onLoadFail(unit);
    FormatState& state = formatStates[format];
    StopRoutine(state.timeouts[unit]);
    // Must come before the retry, since a unit still marked as loading would not be taken again.
    MarkIdle(format, unit);
    // The count is raised first, so MayRetry sees this failure too. Giving up also blocks
    // RestartLoading until an ad loads.
    state.hasGivenUp = !MayRetry(format, unit, ++state.failures);
    if (state.hasGivenUp) kind.Log(FormatValues("LoadFail({0}) - Reached max retry ({1})", unit, maxConfig.*kind.retryMax));
    else {
        // The clamp turns a negative delay into 0 and keeps the product below from overflowing.
        const int step = std::clamp(maxConfig.retryDelay, 0, int(Utils::secondsADay));
        StartRoutine(LoadAfter(format, step * std::min(longestRetrySteps, state.failures)));
    }
}

bool MaxUnitsController::IsReady(AdFormat format) {
    if (!ReadyUnit(format).empty()) return true;
    RestartLoading(format);
    return false;
}

// Loads again if loading has stopped. After a timeout, or if a loaded ad expires before it is shown, nothing else would do so.
void MaxUnitsController::RestartLoading(AdFormat format) {
    FormatState& state = formatStates[format];
    const bool isIdle = state.hasStarted && !state.isShowing && state.plannedLoads == 0 && !IsLoading(format);
    if (!isIdle || state.hasGivenUp || Clock::RealSeconds() < state.nextRestart) return;
    // Set before loading, so an attempt that finds no unit also uses up the interval.
    state.nextRestart = Clock::RealSeconds() + secondsBetweenRestarts;
    ForgetExpired(format);
    Load(format);
}

// --- Showing ---

void MaxUnitsController::LogNotReady(AdFormat format, const std::string& detail) {
    MaxAdsRouterTracking::ShowNotReady(format);
    MaxFormat::Of(format).Log(MaxFormat::Of(format).showName + " called but NOT READY" + detail);
}

void MaxUnitsController::Show(AdFormat format, AdAction onUserEarnedReward, AdAction onAdClosed, AdAction onShowFail) {
    const MaxFormat& kind = MaxFormat::Of(format);
    kind.countFirstShow();
    const std::string unit = UnitToShow(format);
    // Nothing has been stored yet, so the callbacks of an earlier show stay as they are.
    if (unit.empty()) return CallIfGiven(onShowFail);

    VyrAdTracking::OnAdShow(AdPlatform::Applovin, kind.adType, unit);
    kind.Log("Show(" + unit + ")");
    kind.countFirstShowSuccess();
    FormatState& state = formatStates[format];
    // The state is complete before the SDK is called, because its events may arrive during the
    // call and need these callbacks.
    state.isShowing = true;
    state.onUserEarnedReward = std::move(onUserEarnedReward);
    state.onAdClosed = std::move(onAdClosed);
    state.onShowFail = std::move(onShowFail);
    VyrClient::PauseTimeTrackers();
    try {
        Sdk().Show(format, unit);
    } catch (const std::exception&) {
        LogException("MaxSdk");
        MaxAdsRouterTracking::ShowException(format, unit);
        // An exception ends the show like a reported failure, so the caller gets its answer and
        // the time trackers resume.
        EndShow(format, &FormatState::onShowFail);
    }
}

void MaxUnitsController::OnRewardReceived(Unit unit) {
    MaxFormat::Of(AdFormat::Rewarded).Log("EarnReward(" + unit + ")");
    // Taking the callback out before calling it means that a second report for the same show gives
    // no second reward.
    CallAndLogErrors(std::exchange(formatStates.rewarded.onUserEarnedReward, nullptr));
}

void MaxUnitsController::OnHidden(AdFormat format, Unit unit) {
    MaxFormat::Of(format).Log("Closed(" + unit + ")");
    // The unit becomes idle and OnAdClosed runs before loading, so this unit and those excluded
    // earlier can be chosen again. Errors in an immediate load are caught so that EndShow still
    // runs.
    MarkIdle(format, unit);
    OnAdClosed(format);
    if (maxConfig.delayLoadAfterHiddenSeconds < 1) CallAndLogErrors([&] { Load(format); });
    else StartRoutine(LoadAfter(format, maxConfig.delayLoadAfterHiddenSeconds));
    EndShow(format, &FormatState::onAdClosed);
}

void MaxUnitsController::OnFailedToDisplay(AdFormat format, Unit unit) {
    MaxFormat::Of(format).Log("ShowFail(" + unit + ")");
    MaxAdsRouterTracking::DisplayFailed(format, unit);
    MarkIdle(format, unit);
    // Unlike OnHidden, this loads without the configured delay and does not bring back excluded
    // units.
    CallAndLogErrors([&] { Load(format); });
    EndShow(format, &FormatState::onShowFail);
}

// Keeps `onUserEarnedReward`, because some networks report the reward only after the ad was closed.
void MaxUnitsController::EndShow(AdFormat format, AdAction FormatState::* how) {
    FormatState& state = formatStates[format];
    // Copied before the fields are cleared, because the callback may start the next show, which
    // fills them again.
    const AdAction end = state.*how;
    state.onAdClosed = state.onShowFail = nullptr;
    // The exchange resumes the trackers once per show, even if its end is reported twice.
    if (std::exchange(state.isShowing, false)) VyrClient::ResumeTimeTrackers();
    CallAndLogErrors(end);
}
