/*
 * Runs the store's review as a routine: request it, launch the window, wait for it to end, then
 * report through the callback. The store tells only about errors and not whether a window
 * appeared, so the time between launch and answer decides. Each path through the routine calls the
 * callback exactly once, provided that the launch is answered.
 */
#include "game/settings/rating/NativeReviewManager.h"

#include "runtime/base/Clock.h"
#include "runtime/base/Routine.h"
#include "runtime/base/Text.h"
#include "services/Service.h"
#include "services/StoreReview.h"

PerRun<NativeReviewManager::Threshold> NativeReviewManager::threshold;

namespace {
constexpr double longestRequest = 3;

using Outcome = std::shared_ptr<std::optional<std::string>>;  // set at the end of a step: the error, or an empty text
// The store's callback shares ownership of the outcome, so an answer that comes after the wait has
// timed out still has a valid place to write to.
StoreReview::Done StoreResultIn(const Outcome& outcome) {
    return [outcome](const std::string& error) { *outcome = error; };
}

bool HasFailed(const Outcome& outcome, const std::string& step) {
    // An outcome that is not set yet counts as no failure, just like an empty text. A request that
    // merely timed out therefore does not end the routine here.
    if (outcome->value_or("").empty()) return false;
    LogError("[AndroidNativeReview] Error " + step + " review flow: " + **outcome);
    return true;
}

Routine Review(StoreReview* shop, float shortest, std::function<void(bool)> callback) {
    LogInfo("[AndroidNativeReview] IEShowReview started");
    if (!shop) {
        LogError("[AndroidNativeReview] ReviewManager is null, aborting review flow");
        co_return callback(false);
    }
    const Outcome requested = std::make_shared<Outcome::element_type>(), launched = std::make_shared<Outcome::element_type>();
    LogInfo("[AndroidNativeReview] Requesting review flow...");
    shop->Request(StoreResultIn(requested));
    LogInfo("[AndroidNativeReview] Waiting for review flow request (timeout: " + ToText(longestRequest) + "s)");
    co_await Until([requested, end = Clock::RealSeconds() + longestRequest] { return *requested || Clock::RealSeconds() > end; });
    if (!*requested) LogWarning("[AndroidNativeReview] Request review flow timeout exceeded");
    if (HasFailed(requested, "requesting")) co_return callback(false);
    LogInfo("[AndroidNativeReview] Review flow request successful, getting review info");

    const double start = Clock::GameSeconds();
    LogInfo("[AndroidNativeReview] Launching review flow popup...");
    shop->Launch(StoreResultIn(launched));
    // No time limit here, since the player may keep the window open for long. A caller who wants
    // one sets it itself, as Rating::Rate does with reviewTimeout.
    co_await Until([launched] { return launched->has_value(); });
    if (HasFailed(launched, "launching")) co_return callback(false);
    const double elapsed = Clock::GameSeconds() - start;
    const std::string taken = ToText(float(elapsed)) + "s", threshold = ToText(shortest) + "s";
    LogInfo("[AndroidNativeReview] Rate In App Time: " + taken + " (timeout threshold: " + threshold + ")");
    // With the default threshold of 1.5 seconds, an answer after 0.4 seconds reports false and one
    // after 4 seconds true.
    const bool wasShown = elapsed >= shortest;
    if (wasShown) LogInfo("[AndroidNativeReview] Review flow completed successfully, callback returning true");
    else
        LogWarning("[AndroidNativeReview] Review flow completed too quickly (" + taken + " < " + threshold + "), likely not shown to user");
    callback(wasShown);
}
}

void NativeReviewManager::ShowReview(std::function<void(bool)> callback) {
    // The threshold is passed by value, so SetTimeout affects the next review and not one already
    // running.
    Routines::PersistentHolder().StartRoutine(Review(Service<StoreReview>::Find(), threshold->seconds, std::move(callback)));
}
