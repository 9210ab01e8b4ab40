/*
 * Compares the end time with the game's clock in each frame, but rewrites the text only when the
 * number of seconds has changed.
 */
#include "game/offers/OfferCountdown.h"

#include "game/core/Utils.h"
#include "game/save/TimeManager.h"

REGISTER(OfferCountdown)

void OfferCountdown::CountDownTo(std::int64_t unixTime, std::function<void()> onEnd) {
    endTime = unixTime;
    onTimeUp = std::move(onEnd);
    Write();
}

void OfferCountdown::Write() {
    shownSeconds = std::max<std::int64_t>(0, *endTime - TimeManager::UnixTimeNow());
    text->SetText(Utils::FormatTimeDay(shownSeconds));
}

void OfferCountdown::OnFrame() {
    if (!endTime) return;
    if (*endTime - TimeManager::UnixTimeNow() != shownSeconds) Write();
    if (shownSeconds > 0) return;
    // Cleared before the callback, so that `onEnd` can start the next countdown without losing its
    // end time.
    endTime.reset();
    if (const auto onEnd = std::exchange(onTimeUp, nullptr)) onEnd();
}
