#include "game/shell/kit/HudIcon.h"

#include "game/save/TimeManager.h"
#include "game/shell/kit/HudPlace.h"
#include "runtime/base/Strings.h"

REGISTER(HudIcon)

namespace {
// There is room for the two largest units.
std::string ShortTime(std::int64_t seconds) {
    constexpr std::int64_t minute = 60, hour = 60 * minute, day = 24 * hour;
    const auto two = [&](std::string_view form, std::int64_t large, std::int64_t small) {
        return Format(form, {std::to_string(seconds / large), std::to_string(seconds % large / small)});
    };
    if (seconds >= day) return two("{0}d {1:D2}h", day, hour);
    if (seconds >= hour) return two("{0}h {1:D2}m", hour, minute);
    return two("{0}m {1:D2}s", minute, 1);
}
}

void HudIcon::ShowLabel(std::string words) {
    StopAllRoutines();
    endTime.reset();
    WriteLabel(std::move(words));
}

void HudIcon::WriteLabel(std::string words) {
    label->Object().Parent()->SetActive(!words.empty());
    label->SetText(std::move(words));
}

void HudIcon::CountDownTo(std::int64_t unixTime, std::function<void()> onEnd) {
    StopAllRoutines();
    endTime = unixTime;
    onTimeUp = std::move(onEnd);
    if (IsActive()) StartRoutine(CountDown());
}

void HudIcon::BringIntoView() {
    if (const auto place = Object().GetInParents<HudPlace>()) place->BringIntoView(Object());
}

void HudIcon::OnEnabled() {
    if (endTime) StartRoutine(CountDown());
}

Routine HudIcon::CountDown() {
    do {
        WriteLabel(ShortTime(std::max<std::int64_t>(0, *endTime - TimeManager::UnixTimeNow())));
        co_await RealSeconds(1);
    } while (TimeManager::UnixTimeNow() < *endTime);
    WriteLabel(ShortTime(0));
    endTime.reset();
    if (const auto onEnd = std::exchange(onTimeUp, nullptr)) onEnd();
}
