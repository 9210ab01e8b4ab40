/*
 * Builds the analytics events and puts them into EventQueue. The functions for levels, tasks,
 * advertisements, resources, funnels and counters turn their arguments into named parameters and
 * end in `LogEvent`, which checks the names, adds session and time, and queues the event. Where a
 * function has overloads, the simpler ones work out a duration or a name and pass it on to the
 * fullest one. Durations come from the trackers in DurationTrackers, so the start of a level or
 * task has to be logged before its end.
 */
#include "backend/VyrAnalytics.h"

#include "backend/DurationTrackers.h"
#include "backend/EventQueue.h"
#include "backend/VyrAdTracking.h"
#include "backend/VyrClient.h"
#include "backend/VyrUtils.h"
#include "runtime/base/Text.h"

namespace {

// Brackets and bars are allowed, because the backend has counters such as "buy_flashenergy(gem)_1" and "Display_Failed_Reward|unit".
bool IsHarmless(std::string_view name) {
    // The test for values below 128 comes before `isalnum`, so that the locale cannot let in
    // letters beyond ASCII.
    return std::ranges::all_of(
        name, [](unsigned char letter) { return (letter < 128 && std::isalnum(letter)) || std::strchr("_.-()| \t\n\v\f\r", letter); });
}

// Reports a doubtful name but does not stop the event, which is still queued under that name.
void CheckName(std::string_view kind, const std::string& name) {
    if (!IsHarmless(name))
        LogError("[VyrAnalytics] " + std::string(kind) + " name '" + name +
                 "' contains potentially dangerous characters! Allowed: letters, numbers, underscores, dots, hyphens and spaces.");
}

// Makes the event's `sessionId` member and its parameter agree. An id among the caller's
// parameters wins over the current session, so this has to run after those parameters have been
// added.
void AddSession(EventItem& event) {
    if (const std::string* given = event.Find("sessionId"); given && !given->empty()) {
        event.sessionId = *given;
        return;
    }
    event.sessionId = VyrSession::GetCurrentSessionId();
    event.AddParameter({"sessionId", event.sessionId});
}

// Takes `utcTime` from the client's server clock if there is a client, and from the device
// otherwise, so events can be logged before a client exists. `clientTicks` keeps the device's time
// in both cases, and `isTimeSynced` tells whether the server's time was known at that moment.
void AddTime(EventItem& event) {
    VyrClient* client = VyrClient::GetInstance();
    event.realtimeSinceStartup = VyrServerTime::SecondsSinceStart();
    event.clientTicks = TicksOf(Clock::UtcNow());
    event.isTimeSynced = client && client->ServerTime().IsServerTimeSynced();
    event.AddParameter({"utcTime", client ? TicksOf(client->GetServerUtcTime()) : event.clientTicks});
    // The remaining values are added only if there is a client, so the earliest events can lack
    // them.
    if (!client) return;
    // Seconds become whole milliseconds, cut and not rounded: 12.3456 gives 12345.
    event.AddParameter({"timeSinceLaunchMs", std::int64_t(event.realtimeSinceStartup * 1000)});
    event.AddParameter({"activeSessionTimeMs", std::int64_t(client->GetActiveSessionTimeSeconds() * 1000)});
    event.AddParameter({"totalTimePlay", VyrClient::GetTotalTimePlay()});
}

}  // namespace

// Queues one event. A blank name drops the whole event, while a parameter without a name is
// skipped and the others are kept. The SDK version goes in first, then the caller's parameters,
// then session and time.
void VyrAnalytics::LogEvent(const std::string& eventName, const std::vector<Parameter>& parameters) {
    if (Trim(eventName).empty()) return LogError("eventName is null or empty!!");
    CheckName("Event", eventName);
    EventItem event;
    event.eventName = eventName;
    event.AddParameter({"sdkVersion", VyrUtils::GetVyrSDKVersion()});
    for (const Parameter& parameter : parameters) {
        if (parameter.name.empty()) {
            LogError("Parameter name is null or empty!!");
            continue;
        }
        CheckName("Parameter", parameter.name);
        event.AddParameter(parameter);
    }
    AddSession(event);
    AddTime(event);
    EventQueue::AddLogRequestToQueue(std::move(event));
}

// Maps event names to the way they are sent: "level_log" is SendBatch, "funnel_log" is SendNow.
// The names have to match those given to `LogEvent` exactly. Some events, such as "user_data_log"
// and "ads_tracking", have no entry, so code that looks up a name has to allow for that.
std::map<std::string, EventType> VyrAnalytics::InitEventType() {
    std::map<std::string, EventType> types;
    for (const char* name :
         {"level_log", "level_log_for_mini_game", "task_quest_log", "ad_impression_log", "ads_log", "resource_log", "session_time_log"})
        types[name] = EventType::SendBatch;
    for (const char* name : {"funnel_log", "counter_log", "notification_local_click", "on_app_launch", "on_app_pause", "on_app_resume",
                             "on_app_quit", "on_app_killed", "login_log", "on_app_login"})
        types[name] = EventType::SendNow;
    return types;
}

// --- The backend's names of enum values ---

template<std::size_t count> static std::string NameIn(const std::array<const char*, count>& names, int value) {
    // Falls back to the number as text for a negative value, one past the end or a place that
    // holds null. The sign is tested first, because a negative value would turn into a huge index.
    return value >= 0 && std::size_t(value) < count && names[std::size_t(value)] ? names[std::size_t(value)] : std::to_string(value);
}
// The position in the array is the enumerator's number, so the order here has to follow the enum.
static std::string NameOf(LevelTrackingStatus status) { return NameIn(std::array{"start", "win", "lose", "quit"}, int(status)); }
static std::string NameOf(TaskQuestStatus status) { return NameIn(std::array{"start", "candone", "done"}, int(status)); }
// Value 0 has no name, so its place is null and it gives "0"; 2 gives "Applovin", and 9 gives "9".
std::string NameOf(AdPlatform platform) {
    return NameIn(std::array<const char*, 5>{nullptr, "Ironsource", "Applovin", "GoogleMobileAds", "FbInstant"}, int(platform));
}
// Place 0 is null here as well, so "interstitial" is 1 and "banner300x250" is 10. A further name
// also needs a larger array size.
std::string NameOf(AdType type) {
    return NameIn(std::array<const char*, 11>{nullptr, "interstitial", "videoReward", "banner", "interstitialReward", "native", "appOpenAd",
                                              "collapsibleBanner", "MREC", "offerWall", "banner300x250"},
                  int(type));
}

// --- Levels and tasks ---

void VyrAnalytics::LevelLog(const std::string& currentLevel, LevelTrackingStatus status, const std::string& group,
                            const std::string& userType, const std::string& subGroup) {
    // Measures the duration itself: a start begins the measurement and is logged with 0, and the
    // other statuses end it and log the result.
    int duration = 0;
    if (status == LevelTrackingStatus::start) VyrLevelDuration::StartLevel(currentLevel);
    else duration = VyrLevelDuration::EndLevel(currentLevel);
    // The int in fourth place selects the overload below, which does not touch the tracker.
    LevelLog(currentLevel, status, duration, group, userType, subGroup);
}

void VyrAnalytics::LevelLog(const std::string& currentLevel, LevelTrackingStatus status, int duration, const std::string& group,
                            const std::string& userType, const std::string& subGroup) {
    // Listeners are told here and not in the overload above, so they hear of a level once,
    // whichever overload is called.
    onMainLevelLog->Invoke(currentLevel, status);
    LogEvent("level_log", {{"currentLevel", currentLevel},
                           {"levelStatus", NameOf(status)},
                           {"duration", duration},
                           {"group", group},
                           {"subGroup", subGroup},
                           {"userType", userType}});
}

void VyrAnalytics::LevelLogForMiniGame(const std::string& gameName, const std::string& levelName, LevelTrackingStatus status,
                                       const std::string& group, const std::string& userType, const std::string& subGroup,
                                       const std::string& mainLevel) {
    // Works as for main levels, but the tracker gets the game's name too, so levels of the same
    // name in two mini games can be told apart.
    int duration = 0;
    if (status == LevelTrackingStatus::start) VyrLevelMiniGameDuration::StartLevel(gameName, levelName);
    else duration = VyrLevelMiniGameDuration::EndLevel(gameName, levelName);
    LevelLogForMiniGame(gameName, levelName, status, duration, group, userType, subGroup, mainLevel);
}

void VyrAnalytics::LevelLogForMiniGame(const std::string& gameName, const std::string& levelName, LevelTrackingStatus status, int duration,
                                       const std::string& group, const std::string& userType, const std::string& subGroup,
                                       const std::string& mainLevel) {
    // As with main levels, the listeners are told in this overload alone, before the event is
    // queued.
    onMiniGameLevelLog->Invoke(gameName, levelName, status);
    LogEvent("level_log_for_mini_game", {{"gameName", gameName},
                                         {"mainLevel", mainLevel},
                                         {"levelName", levelName},
                                         {"levelStatus", NameOf(status)},
                                         {"duration", duration},
                                         {"group", group},
                                         {"subGroup", subGroup},
                                         {"userType", userType}});
}

// Refuses a blank task name and logs why, so that callers need only return.
static bool IsTask(const std::string& taskName) {
    if (!Trim(taskName).empty()) return true;
    LogError("taskName is null or empty!!");
    return false;
}

void VyrAnalytics::TaskQuestLog(const std::string& targetLevel, const std::string& taskName, int taskPriority, TaskQuestStatus status,
                                const std::string& group, const std::string& userType, const std::string& subGroup) {
    // Checked before the tracker is used, so that a blank name does not start or remove a
    // measurement.
    if (!IsTask(taskName)) return;
    // A start is registered before the duration is read, so that the reading below already refers
    // to this task.
    if (status == TaskQuestStatus::start) VyrTaskQuestDuration::StartTask(taskName);
    const int duration = VyrTaskQuestDuration::GetTaskDuration(taskName);
    // The duration has been read by now; removing the task earlier would lose its start. Other
    // statuses leave the task in place, so "candone" and a later "done" are both measured from the
    // same start.
    if (status == TaskQuestStatus::done) VyrTaskQuestDuration::RemoveTask(taskName);
    TaskQuestLog(targetLevel, taskName, taskPriority, status, duration, group, userType, subGroup);
}

void VyrAnalytics::TaskQuestLog(const std::string& targetLevel, const std::string& taskName, int taskPriority, TaskQuestStatus status,
                                int duration, const std::string& group, const std::string& userType, const std::string& subGroup) {
    // Repeated for callers that bring their own duration and so do not pass the check above.
    if (!IsTask(taskName)) return;
    LogEvent("task_quest_log", {{"targetLevel", targetLevel},
                                {"taskName", taskName},
                                {"taskPriority", taskPriority},
                                {"status", NameOf(status)},
                                {"duration", duration},
                                {"group", group},
                                {"subGroup", subGroup},
                                {"userType", userType}});
}

// --- Advertisements ---

void VyrAnalytics::AdImpressionLog(const std::string& targetLevel, const std::string& adPlatform, const std::string& adSource,
                                   const std::string& adType, double value, const std::string& adUnitId, const std::string& placement,
                                   const std::string& group, const std::string& userType, const std::string& subGroup) {
    // The overloads with enums end here, so listeners are told once for each impression and get
    // the type as text.
    onAdimpressionLog->Invoke(targetLevel, adType);
    LogEvent("ad_impression_log", {{"targetLevel", targetLevel},
                                   {"adPlatform", adPlatform},
                                   {"adSource", adSource},
                                   {"adType", adType},
                                   {"value", value},
                                   {"group", group},
                                   {"subGroup", subGroup},
                                   {"userType", userType},
                                   {"adUnitId", adUnitId},
                                   {"placement", placement}});
}

void VyrAnalytics::AdImpressionLog(const std::string& targetLevel, AdPlatform adPlatform, const std::string& adSource,
                                   const std::string& adType, double value, const std::string& adUnitId, const std::string& placement,
                                   const std::string& group, const std::string& userType, const std::string& subGroup) {
    // The platform becomes text, which selects the overload above; with the enum, the call would
    // come back to this one.
    AdImpressionLog(targetLevel, NameOf(adPlatform), adSource, adType, value, adUnitId, placement, group, userType, subGroup);
}

void VyrAnalytics::AdImpressionLog(const std::string& targetLevel, AdPlatform adPlatform, const std::string& adSource, AdType adType,
                                   double value, const std::string& group, const std::string& userType, const std::string& subGroup) {
    // This form knows no ad unit and no placement, so both parameters are sent empty.
    AdImpressionLog(targetLevel, NameOf(adPlatform), adSource, NameOf(adType), value, "", "", group, userType, subGroup);
}

void VyrAnalytics::AdsLog(const std::string& targetLevel, AdType adType, const std::string& adWhere, const std::string& group,
                          const std::string& userType, AdActionType actionType, const std::string& subGroup) {
    // Sends the type and the action as numbers, while AdImpressionLog sends names: a banner is 3
    // here and "banner" there. Renumbering the enums would change the meaning of these events.
    LogEvent("ads_log", {{"targetLevel", targetLevel},
                         {"adType", int(adType)},
                         {"adWhere", adWhere},
                         {"group", group},
                         {"subGroup", subGroup},
                         {"userType", userType},
                         {"actionType", int(actionType)}});
}

// --- Resources, funnels, counters ---

void VyrAnalytics::ResourceLog(const std::string& targetLevel, FlowType flowType, const std::string& currency, const std::string& source,
                               const std::string& sourceDetail, std::int64_t amount, const std::string& group, const std::string& userType,
                               const std::string& subGroup) {
    // `flowType` is sent as its number, so the numbers of FlowType are part of what the backend
    // receives.
    LogEvent("resource_log", {{"targetLevel", targetLevel},
                              {"flowType", int(flowType)},
                              {"currency", currency},
                              {"source", source},
                              {"sourceDetail", sourceDetail},
                              {"amount", amount},
                              {"group", group},
                              {"subGroup", subGroup},
                              {"userType", userType}});
}

// `subGroup` comes before `userType` here and in CounterLog, but after it in the functions above.
// Both are strings, so the compiler does not notice if a caller swaps them.
void VyrAnalytics::FunnelLog(const std::string& funnelName, int priority, const std::string& actionName, int finishSeconds,
                             const std::string& group, const std::string& subGroup, const std::string& userType) {
    LogEvent("funnel_log", {{"funnelName", funnelName},
                            {"actionName", actionName},
                            {"priority", priority},
                            {"group", group},
                            {"subGroup", subGroup},
                            {"userType", userType},
                            {"finishSeconds", finishSeconds}});
}

void VyrAnalytics::CounterLog(const std::vector<CounterItem>& counters, const std::string& counterType, const std::string& group,
                              const std::string& subGroup, const std::string& userType, const std::string& mainLevel) {
    // Adds up counters of the same name, so that each name is sent once: a = 1, b = 2, a = 3
    // becomes a = 4, b = 2. The order is that of first appearance, and the caller's list is not
    // changed.
    std::vector<CounterItem> sums;
    for (const CounterItem& counter : counters) {
        const auto same = std::ranges::find(sums, counter.paramterName, &CounterItem::paramterName);
        if (same == sums.end()) sums.push_back(counter);
        else same->value += counter.value;
    }
    // These five come first and are sent even if there are no counters.
    std::vector<Parameter> parameters{
        {"counterType", counterType}, {"group", group}, {"subGroup", subGroup}, {"userType", userType}, {"mainLevel", mainLevel}};
    for (const CounterItem& sum : sums) parameters.push_back(sum.ToParamter());
    LogEvent("counter_log", parameters);
}

// Sends the JSON as one text parameter and does not parse it, so broken JSON is not noticed here.
// An empty label or content is logged as an error and nothing is queued.
void VyrAnalytics::LogUserData(const std::string& label, const std::string& jsonContent) {
    if (label.empty()) return LogError("the label is Null or Empty");
    if (jsonContent.empty()) return LogError("the jsonContent is Null or Empty");
    LogEvent("user_data_log", {{"label", label}, {"content", jsonContent}});
}
