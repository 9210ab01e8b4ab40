/*
 * Counts down to an end time and writes what is left into a label. OnFrame rewrites the text only
 * when the number of seconds has changed, and stops counting once it reaches zero.
 */
#include "game/liveops/line/EventClock.h"

#include "game/core/Utils.h"
#include "game/save/GameUtils.h"
#include "game/save/TimeManager.h"

REGISTER(EventClock)

void EventClock::CountDownTo(std::int64_t unixTime, std::int64_t totalSeconds, std::function<void()> onEnd) {
    endTime = unixTime;
    total = totalSeconds;
    onTimeUp = std::move(onEnd);
    Write();
}

void EventClock::StandStill(const std::string& words) {
    endTime.reset();
    onTimeUp = nullptr;
    text->SetText(words);
}

void EventClock::Write() {
    // `endTime` must be set here. A time already past counts as 0, which selects the closing words
    // below.
    shownSeconds = std::max<std::int64_t>(0, *endTime - TimeManager::UnixTimeNow());
    const std::string over = wordAtEnd.empty() ? "0d00h" : GameUtils::GetTranslateText(wordAtEnd);
    text->SetText(shownSeconds > 0 ? Utils::FormatTimeToDisplay(shownSeconds, total, color)
                                   : "<color=#" + colorAtEnd + ">" + over + "</color>");
}

void EventClock::OnFrame() {
    if (!endTime) return;
    if (*endTime - TimeManager::UnixTimeNow() != shownSeconds) Write();
    if (shownSeconds > 0) return;
    endTime.reset();
    // The end time and the callback are both cleared before the call, so it runs once, and a
    // countdown that it starts itself is not wiped out.
    if (const auto onEnd = std::exchange(onTimeUp, nullptr)) onEnd();
}
