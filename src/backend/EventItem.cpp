#include "backend/EventItem.h"

#include <charconv>

#include "backend/VyrServerTime.h"
#include "runtime/base/Text.h"

Parameter::Parameter(std::string name, double value) : name(std::move(name)) {
    std::array<char, 32> text;
    const auto end = std::to_chars(text.data(), text.data() + text.size(), value, std::chars_format::general, 15).ptr;
    this->value.assign(text.data(), end);
}

void EventItem::AddParameter(Parameter parameter) {
    const auto same = std::ranges::find(parameters, parameter.name, &Parameter::name);
    if (same != parameters.end()) parameters.erase(same);
    parameters.push_back(std::move(parameter));
}

const std::string* EventItem::Find(std::string_view name) const {
    const auto found = std::ranges::find(parameters, name, &Parameter::name);
    return found == parameters.end() ? nullptr : &found->value;
}

void EventItem::CorrectTime(const VyrServerTime& server, std::string_view currentSession) {
    if (isTimeSynced || !server.IsServerTimeSynced()) return;
    if (!sessionId.empty() && sessionId == currentSession && realtimeSinceStartup > 0)
        AdjustUtcTimeMonotonic(TicksOf(server.ServerSyncBaseUtcTime()), server.ServerSyncBaseRealtime());
    else AdjustUtcTimeFallback(std::int64_t(server.DiffSecondWithServer() * ticksPerSecond), TicksOf(server.GetServerUtcTime()));
}

void EventItem::AdjustUtcTimeMonotonic(std::int64_t baseTicks, double baseSeconds) {
    constexpr double month = 30 * 24 * 3600;
    double lead = baseSeconds - realtimeSinceStartup;
    if (lead < 0 || lead > month) lead = 0;
    SetServerTime(baseTicks - std::int64_t(lead * ticksPerSecond));
}

void EventItem::AdjustUtcTimeFallback(std::int64_t difference, std::int64_t serverNow) {
    const std::int64_t device = clientTicks > 0 ? clientTicks : GetCurrentUtcTicksParam();
    SetServerTime(std::min(device + difference, serverNow));
}

std::int64_t EventItem::GetCurrentUtcTicksParam() const {
    const std::string* text = Find("utcTime");
    const auto ticks = text ? ParseInt(*text) : std::nullopt;
    return ticks ? *ticks : TicksOf(Clock::UtcNow());
}

void EventItem::SetServerTime(std::int64_t ticks) {
    if (ticks < earliestTicks) return;
    AddParameter({"utcTime", ticks});
    isTimeSynced = true;
}
