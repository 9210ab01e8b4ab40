// The reports that VyrController sends to the backend.
#include "game/core/RemoteSettings.h"
#include "game/online/VyrController.h"
#include "game/save/PlayerPrefController.h"
#include "runtime/base/Log.h"
#include "runtime/base/Preferences.h"

// Read again for every report, so a report carries the test group that RemoteSettings returns when
// it is sent.
static std::string Group() { return RemoteSettings::GetABTestGroup(); }

// The level is read through Level() at the moment of the call, here as in the win report below, so
// a call made after that number has changed reports the new number.
void VyrController::TrackLevel() { VyrAnalytics::LevelLog(Level(), LevelTrackingStatus::start, Group(), GetUserType(), ""); }
void VyrController::TrackLevelComplete() { VyrAnalytics::LevelLog(Level(), LevelTrackingStatus::win, Group(), GetUserType(), ""); }
void VyrController::TrackTask(const std::string& taskName, int taskPriority, TaskQuestStatus status) {
    VyrAnalytics::TaskQuestLog(Level(), taskName, taskPriority, status, Group(), GetUserType(), "");
}

// --- Earning and spending ---

void VyrController::LogResource(FlowType flow, const std::string& currency, int mapId, const std::string& source, int value,
                                const std::string& subGroup) {
    // The map id is sent as text. The value goes out as given and is not negated for spending: 50
    // gems spent are reported as flow spend with value 50, so the flow alone tells the direction.
    VyrAnalytics::ResourceLog(Level(), flow, currency, std::to_string(mapId), source, value, Group(), GetUserType(), subGroup);
}

// The spending methods pass an empty subgroup, while the earning methods for gems, energy, coins
// and tickets let the caller add one. The currency text must stay the same in both directions, or
// earned and spent amounts would no longer match up in the reports.
void VyrController::LogSpendGem(int mapId, const std::string& source, int value) {
    LogResource(FlowType::spend, "gem", mapId, source, value, "");
}
void VyrController::LogEarnGem(int mapId, const std::string& source, int value, const std::string& subGroup) {
    LogResource(FlowType::earn, "gem", mapId, source, value, subGroup);
}
void VyrController::LogSpendEnergy(int mapId, const std::string& source, int value) {
    LogResource(FlowType::spend, "energy", mapId, source, value, "");
}
void VyrController::LogEarnEnergy(int mapId, const std::string& source, int value, const std::string& subGroup) {
    LogResource(FlowType::earn, "energy", mapId, source, value, subGroup);
}
void VyrController::LogSpendCoin(int mapId, const std::string& source, int value) {
    LogResource(FlowType::spend, "coin", mapId, source, value, "");
}
void VyrController::LogEarnCoin(int mapId, const std::string& source, int value, const std::string& subGroup) {
    LogResource(FlowType::earn, "coin", mapId, source, value, subGroup);
}
void VyrController::LogSpendTicket(int mapId, const std::string& source, int value) {
    LogResource(FlowType::spend, "ticket", mapId, source, value, "");
}
void VyrController::LogEarnTicket(int mapId, const std::string& source, int value, const std::string& subGroup) {
    LogResource(FlowType::earn, "ticket", mapId, source, value, subGroup);
}
// The booster's name takes the place of the source, and the value is fixed at 1, so these reports
// count grants and not their duration. The map is the one that PlayerPrefController holds at the
// time of the call.
void VyrController::LogEarnBoosterTime(const std::string& boosterName) {
    LogResource(FlowType::earn, "boostertime", int(PlayerPrefController::CurrentMap), boosterName, 1, "");
}
void VyrController::LogSpendBoosterTime(const std::string& boosterName) {
    LogResource(FlowType::spend, "boostertime", int(PlayerPrefController::CurrentMap), boosterName, 1, "");
}

// --- Counters ---

void VyrController::LogCounter(const std::string& name, int value, const std::string& type, const std::string& group,
                               const std::string& subGroup) {
    // Adds the user type and level to a single pair of name and value. The test group is not added
    // here, so a caller that wants it must pass Group() itself.
    VyrAnalytics::CounterLog({{name, value}}, type, group, subGroup, GetUserType(), Level());
}

// The parameter becomes part of the counter's name: "maps" gives start_pad_maps here, and
// failed_pad_maps or success_pad_maps in the two methods below.
void VyrController::LogCounterPADStart(const std::string& parameter) { LogCounter("start_pad_" + parameter, 1, "download_pad", "", ""); }
void VyrController::LogCounterPADFail(const std::string& parameter) { LogCounter("failed_pad_" + parameter, 1, "download_pad", "", ""); }
void VyrController::LogCounterPADSuccess(const std::string& parameter) {
    LogCounter("success_pad_" + parameter, 1, "download_pad", "", "");
}
// Unlike the download counters, the parameter is the whole name of the counter, and the type tells
// which feature it belongs to.
void VyrController::LogCounterAdsFull(const std::string& parameter, int value) {
    LogCounter(parameter, value, "interstitial ads", Group(), "ads");
}
void VyrController::LogCounterRemoveAdsFull(const std::string& parameter, int value) {
    LogCounter(parameter, value, "remove ads popup", Group(), "ads");
}
void VyrController::LogCounterPushNoti(const std::string& parameter, int value) {
    LogCounter(parameter, value, "notify", Group(), "notify");
}
void VyrController::LogCounterPushNotiPermission(const std::string& parameter, int value) {
    LogCounter(parameter, value, "notify_permission", Group(), "notify");
}

void VyrController::LogAdViewed(const std::string& source) {
    VyrAnalytics::AdsLog(Level(), AdType::videoReward, source, Group(), GetUserType(), AdActionType::view, "");
}
void VyrController::LogAdFullViewed(const std::string& source) {
    VyrAnalytics::AdsLog(Level(), AdType::interstitial, source, Group(), GetUserType(), AdActionType::view, "");
}

// Uses the counter's fields in its own way: the popup's name is sent as the type, "auto" or
// "manual" as the group, and the pack as the subgroup. The test group is therefore not part of
// this report.
void VyrController::LogCounterIAP(const std::string& popupName, const std::string& pack, IAPStep step, bool isAuto) {
    // Indexed by the numeric value of the step, so the order must match IAPStep. A step beyond the
    // last name makes at() throw std::out_of_range instead of sending a wrong name.
    static constexpr std::array names{"0.Show", "1.Quit", "2.ClickBuy", "3.Success", "4.Failed"};
    LogCounter(names.at(std::size_t(step)), 1, popupName, isAuto ? "auto" : "manual", pack);
}

// --- Funnels ---

void VyrController::LogFunnel(const std::string& funnelName, int priority, const std::string& actionName) {
    // Nothing filters repeats here: each call sends a report, unlike the two funnels below.
    VyrAnalytics::FunnelLog(funnelName, priority, actionName, 0, "", Group(), GetUserType());
}

// Reports a known step once per device, using a flag in the preferences. The priority is the
// step's index in funnelOrder, so the third entry is sent with priority 2, and inserting a step
// renumbers those after it.
void VyrController::LogFunnelFTUE(const std::string& action) {
    const auto found = std::ranges::find(funnelOrder, action);
    const std::string key = "funnel_new3_" + action;
    // A step that is not in funnelOrder is dropped without a log entry.
    if (found == funnelOrder.end() || Preferences::GetInt(key) != 0) return;
    const int priority = int(found - funnelOrder.begin());
    VyrAnalytics::FunnelLog("FTUE_new3", priority, action, 0, "", Group(), "");
    // Set after the report, so a step whose report throws is not marked as sent.
    Preferences::SetInt(key, 1);
    LogInfo("FTUE: " + action + " at priority " + std::to_string(priority));
}

// Reports an action once for as long as the instance keeps its set of logged actions; a repeat is
// ignored even if its priority differs.
void VyrController::LogFunnelLoading(const std::string& action, int priority) {
    VyrController& self = *Instance();
    if (!self.funnelLogged.insert(action).second) return;
    // The first report on a device reads the default "first_open" and stores "open" for later
    // runs. The value is kept in openType because a second read in the same run would return
    // "open", and the steps of one loading would then be split between two types.
    if (self.openType.empty()) {
        self.openType = Preferences::GetText("open_type", "first_open");
        Preferences::SetText("open_type", "open");
    }
    VyrAnalytics::FunnelLog("loading_v2", priority, action, 0, self.openType, "", "");
}

void VyrController::LogTutorialComplete(int index) { VyrAnalytics::LogEvent("tutorial_progress", {{"tutorial", index}}); }

// The source is sent as a pair of parameters: pName holds the fixed word "source" and pValue the
// source itself.
void VyrController::LogCustomEvent(const std::string& eventName, const std::string& source, std::int64_t value) {
    VyrAnalytics::LogEvent(eventName, {{"pName", "source"}, {"pValue", source}, {"amount", value}});
}
