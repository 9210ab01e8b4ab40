/*
 * Tracks the session's id, its foreground time and a saved state. The state stays other than
 * "quit" if the game is killed, which is what the next run looks for. That check must come before
 * this run first marks its own state, which overwrites the saved values.
 */
#include "backend/VyrSession.h"

#include "backend/VyrServerTime.h"
#include "backend/VyrUtils.h"
#include "runtime/base/Preferences.h"
#include "runtime/base/Run.h"
#include "runtime/base/Text.h"

static constexpr const char* stateKey = "Vyr_SessionState";
static constexpr const char* idKey = "Vyr_SessionId";
static constexpr const char* durationKey = "Vyr_SessionDuration";
static constexpr const char* lastActiveKey = "Vyr_LastActiveTime";

static PerRun<std::string> currentId;

const std::string& VyrSession::GetCurrentSessionId() { return currentId->empty() ? RenewSessionId() : *currentId; }
const std::string& VyrSession::RenewSessionId() { return *currentId = VyrUtils::NewGuid(); }

std::optional<VyrSession::Killed> VyrSession::CheckPreviousSessionKilled() {
    const std::string state = Preferences::GetText(stateKey);
    if (state.empty() || state == "quit") return {};
    const Killed killed{Preferences::GetText(idKey), state, int(Preferences::GetInt(durationKey)),
                        ParseInt(Preferences::GetText(lastActiveKey)).value_or(0)};
    // Makes a second call return nothing.
    Preferences::SetText(stateKey, "quit");
    Preferences::Save();
    // A state saved under the current id belongs to this run, not to an earlier one.
    if (killed.id.empty() || killed.id == GetCurrentSessionId()) return {};
    return killed;
}

void VyrSession::MarkSessionState(std::string_view state) {
    Preferences::SetText(stateKey, state);
    Preferences::SetText(idKey, GetCurrentSessionId());
    Heartbeat();
    Preferences::Save();
}

// Does not call Save itself; MarkSessionState does so after it.
void VyrSession::Heartbeat() {
    Preferences::SetInt(durationKey, std::int64_t(VyrServerTime::SecondsSinceStart()));
    Preferences::SetText(lastActiveKey, std::to_string(TicksOf(Clock::UtcNow())));
}

void VyrSession::Pause() {
    // Must come before paused is set, because the getter leaves out the current stretch once
    // paused.
    activeSeconds = GetActiveSessionTimeSeconds();
    paused = true;
    pausedAt = Clock::UtcNow();
    pausedAtSteady = VyrServerTime::SecondsSinceStart();
}

// Expects a preceding Pause, whose two clock readings it compares. If the device's clock advanced
// 3600 seconds but the steady clock 60, the clock was changed. A clock set back gives 0 seconds,
// not a negative absence.
VyrSession::Absence VyrSession::Resume() {
    paused = false;
    stretchStart = VyrServerTime::SecondsSinceStart();
    const double byDevice = std::chrono::duration<double>(Clock::UtcNow() - pausedAt).count();
    const double bySteady = stretchStart - pausedAtSteady;
    return {std::max(0, int(byDevice)), std::abs(byDevice - bySteady) > 10};
}

double VyrSession::GetActiveSessionTimeSeconds() const {
    return paused ? activeSeconds : activeSeconds + VyrServerTime::SecondsSinceStart() - stretchStart;
}
