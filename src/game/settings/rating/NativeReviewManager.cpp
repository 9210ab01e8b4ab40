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
StoreReview::Done StoreResultIn(const Outcome& outcome) {
    return [outcome](const std::string& error) { *outcome = error; };
}

bool HasFailed(const Outcome& outcome, const std::string& step) {
    if (outcome->value_or("").empty()) return false;
    LogError("[AndroidNativeReview] Error " + step + " review flow: " + **outcome);
    return true;
}

Routine Review(StoreReview* shop, float shortest, std::function<void(bool)> callback) {
    const Outcome requested = std::make_shared<Outcome::element_type>(), launched = std::make_shared<Outcome::element_type>();
    shop->Request(StoreResultIn(requested));
    co_await Until([requested, end = Clock::RealSeconds() + longestRequest] { return *requested || Clock::RealSeconds() > end; });
    if (!*requested) LogWarning("[AndroidNativeReview] Request review flow timeout exceeded");
    if (HasFailed(requested, "requesting")) co_return callback(false);

    const double start = Clock::GameSeconds();
    shop->Launch(StoreResultIn(launched));
    co_await Until([launched] { return launched->has_value(); });
    if (HasFailed(launched, "launching")) co_return callback(false);
    const double elapsed = Clock::GameSeconds() - start;
    LogInfo("[AndroidNativeReview] Rate In App Time: " + ToText(float(elapsed)) + "s (timeout threshold: " + ToText(shortest) + "s)");
    callback(elapsed >= shortest);
}
}

void NativeReviewManager::ShowReview(std::function<void(bool)> callback) {
    if (StoreReview* shop = Service<StoreReview>::Find())
        Routines::PersistentHolder().StartRoutine(Review(shop, threshold->seconds, std::move(callback)));
    else callback(false);
}
