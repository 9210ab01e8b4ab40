#include "game/shell/kit/TimeLeft.h"

#include "game/core/Utils.h"
#include "game/save/TimeManager.h"
#include "runtime/base/Strings.h"

REGISTER(TimeLeft)

void TimeLeft::CountDownTo(std::int64_t unixTime, std::int64_t totalSeconds, std::function<void()> onEnd) {
    endTime = unixTime;
    total = totalSeconds;
    onTimeUp = std::move(onEnd);
    Write();
}

void TimeLeft::CountDownToMidnight(std::function<void()> onMidnight) {
    CountDownTo(Utils::GetNextDayUnixTime(TimeManager::UnixTimeNow()), [this, onMidnight] {
        CountDownToMidnight(onMidnight);
        if (onMidnight) onMidnight();
    });
}

void TimeLeft::ShowText(std::string words) {
    endTime.reset();
    onTimeUp = nullptr;
    Label().SetText(std::move(words));
}

void TimeLeft::Write() {
    shownSeconds = std::max<std::int64_t>(0, *endTime - TimeManager::UnixTimeNow());
    if (shownSeconds == 0 && !wordAtEnd.empty()) Label().SetKey(wordAtEnd, {colorAtEnd});
    else Label().SetText(customFormat ? customFormat(shownSeconds) : Formatted());
}

std::string TimeLeft::Formatted() const {
    const auto write = [this](std::string_view form) {
        return ::Format(form,
                        {std::to_string(shownSeconds / 3600), std::to_string(shownSeconds / 60 % 60), std::to_string(shownSeconds % 60)});
    };
    switch (format) {
        case Format::Days: return Utils::FormatTimeDay(shownSeconds);
        case Format::Hours: return Utils::FormatTimeSecond(shownSeconds);
        case Format::Today: return write("{0:D2}h {1:D2}m {2:D2}s");
        case Format::Digital: return write("{0:D2}:{1:D2}:{2:D2}");
        case Format::Coloured: break;
    }
    if (shownSeconds > 0) return Utils::FormatTimeToDisplay(shownSeconds, total, color);
    return "<color=#" + colorAtEnd + ">0d00h</color>";
}

void TimeLeft::OnFrame() {
    if (!endTime) return;
    if (*endTime - TimeManager::UnixTimeNow() != shownSeconds) Write();
    if (shownSeconds > 0) return;
    endTime.reset();
    if (const auto onEnd = std::exchange(onTimeUp, nullptr)) onEnd();
}
