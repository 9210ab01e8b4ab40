#include "runtime/base/Clock.h"

#include <ctime>

#include "runtime/base/LocalTime.h"
#include "runtime/base/Run.h"

namespace {
double MachineSteadySeconds() {
    timespec now{};
    clock_gettime(CLOCK_BOOTTIME, &now);
    return double(now.tv_sec) + double(now.tv_nsec) * 1e-9;
}

UtcTime MachineUtc() { return std::chrono::time_point_cast<std::chrono::microseconds>(std::chrono::system_clock::now()); }

std::chrono::microseconds Microseconds(double seconds) { return std::chrono::microseconds(std::llround(seconds * 1e6)); }

struct ClockState {
    double gameSeconds = 0;
    double realSeconds = 0;
    float frame = 0;
    float realFrame = 0;
    float scale = 1;
    std::uint64_t number = 0;
    bool stepped = false;
    double steady = 0;                  // live: added to the machine's steady clock
    UtcTime utc{};                      // stepped only
    std::chrono::microseconds ahead{};  // live only: added to the machine's time
    std::optional<std::chrono::seconds> localOffset;
};
PerRun<ClockState> times;
}

double Clock::GameSeconds() { return times->gameSeconds; }
double Clock::RealSeconds() { return times->realSeconds; }
float Clock::FrameSeconds() { return times->frame; }
float Clock::RealFrameSeconds() { return times->realFrame; }
std::uint64_t Clock::FrameNumber() { return times->number; }
float Clock::TimeScale() { return times->scale; }
void Clock::SetTimeScale(float scale) { times->scale = std::max(0.0f, scale); }

UtcTime Clock::UtcNow() { return times->stepped ? times->utc : MachineUtc() + times->ahead; }

std::int64_t Clock::UnixNow() { return std::chrono::floor<std::chrono::seconds>(UtcNow()).time_since_epoch().count(); }

std::chrono::seconds Clock::LocalOffset() { return LocalOffsetAt(UtcNow()); }

std::chrono::seconds LocalOffsetAt(UtcTime time) {
    if (times->localOffset) return *times->localOffset;
    if (times->stepped) return std::chrono::seconds(0);
    const std::time_t moment = std::chrono::floor<std::chrono::seconds>(time).time_since_epoch().count();
    std::tm local{};
    localtime_r(&moment, &local);
    return std::chrono::seconds(local.tm_gmtoff);
}

double Clock::SteadySeconds() { return times->steady + (times->stepped ? 0 : MachineSteadySeconds()); }

bool Clock::IsStepped() { return times->stepped; }

void Clock::StartStepped(UtcTime utc) {
    times->stepped = true;
    times->utc = utc;
}

void Clock::BeginFrame(double realSeconds) {
    ClockState& now = *times;
    now.realFrame = float(realSeconds);
    now.frame = float(realSeconds * double(now.scale));
    now.realSeconds += realSeconds;
    now.gameSeconds += realSeconds * double(now.scale);
    ++now.number;
    if (now.stepped) Sleep(realSeconds);
}

void Clock::SetUtc(UtcTime utc) {
    if (times->stepped) times->utc = utc;
    else times->ahead = utc - MachineUtc();
}

void Clock::Sleep(double seconds) {
    times->steady += seconds;
    if (times->stepped) times->utc += Microseconds(seconds);
    else times->ahead += Microseconds(seconds);
}

void Clock::SetLocalOffset(std::chrono::seconds offset) { times->localOffset = offset; }

std::optional<UtcTime> ParseUtc(std::string_view text) {
    std::tm parts{};
    const std::string copy(text);
    const char* end = strptime(copy.c_str(), "%Y-%m-%dT%H:%M:%SZ", &parts);
    if (!end || *end) return {};
    return UtcTime(std::chrono::seconds(timegm(&parts)));
}
