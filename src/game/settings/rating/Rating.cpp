/*
 * Chooses between the review window and the store page, and counts the attempt and its outcome
 * separately. Counter names are prefix plus trigger, such as "rate_manual".
 */
#include "game/settings/rating/Rating.h"

#include "backend/VyrAnalytics.h"
#include "game/core/Constants.h"
#include "game/core/RemoteSettings.h"
#include "game/settings/Contact.h"
#include "game/settings/rating/NativeReviewManager.h"
#include "runtime/base/Preferences.h"
#include "runtime/base/Routine.h"

void Rating::Count(const std::string& prefix, const std::string& trigger) {
    VyrAnalytics::CounterLog({{prefix + trigger, 1}}, "in_app_review");
}

void Rating::Rate(const std::string& trigger, const std::string& tryCounter, std::optional<double> reviewTimeout) {
    // Set on the tap, before any result is known, so even a failed review ends the automatic
    // questions.
    Preferences::SetInt(Constants::Rate::RATE_US, 1);
    if (!RemoteSettings::ShouldShowRateInApp()) {
        Contact::OpenStorePage();
        return Count("rate_", trigger);
    }
    Count(tryCounter, trigger);
    // Shared by both callbacks below, which run after this function has returned. The timeout
    // reads it to see whether the review has answered.
    const auto isWaiting = std::make_shared<bool>(true);
    NativeReviewManager::ShowReview([isWaiting, trigger](bool wasShown) {
        *isWaiting = false;
        // Also covers a missing review service, for which ShowReview reports false.
        if (!wasShown) Contact::OpenStorePage();
        Count(wasShown ? "success_" : "fail_", trigger);
    });
    if (!reviewTimeout) return;
    Routines::DelayInvoke(
        [isWaiting, trigger] {
            if (!*isWaiting) return;
            Contact::OpenStorePage();
            Count("timeout_", trigger);
        },
        *reviewTimeout);
}
