/*
 * Exercises the backend client from a test scene. Login success starts a fixed batch of calls
 * through Sample, while OnFrame turns key presses into score updates, event queries, reward claims
 * and a timer. SendEvent and CheckJsonSerializer do not depend on a key or on the login event.
 * Answers arrive in callbacks and mostly end up in the log; the login, API error and serializer
 * results go to text fields.
 */
#include "debug/samples/backend/VyrSample.h"

#include "backend/DurationTrackers.h"
#include "backend/FileTime.h"
#include "backend/PartnerInfo.h"
#include "backend/VyrAnalytics.h"
#include "backend/VyrCore.h"
#include "backend/player/VyrNotificationData.h"
#include "backend/rankings/RankingEvents.h"
#include "runtime/base/Device.h"
#include "runtime/base/Ticks.h"

REGISTER(VyrSample)

namespace {
constexpr const char* sampleGroup = "A";
constexpr const char* sampleUserType = "2";
constexpr const char* sampleMap = "map_1";

// A template because the event classes are passed as types with a static ClaimReward. The
// callbacks capture nothing, so they can run after the component is gone.
template<class Events> void ClaimAndLog(const std::string& eventId) {
    Events::ClaimReward(
        eventId, [] { LogInfo("Claim reward succeeded"); }, [](std::int64_t, const std::string&) { LogInfo("Claim reward failed"); });
}
}

void VyrSample::OnCreated() {
    // OnFrame dereferences `keys` without a check, so it has to be filled before the first frame.
    keys.emplace();
    VyrClient::onLoginSuccess->Add(this, &VyrSample::OnLoginSuccess);
    VyrClient::onApiError->Add(this, [this](std::string, std::int64_t, std::string message) { txtErrorMessage->SetText(message); });
    VyrClient::onMaintain->Add(this, [](std::string message) { LogInfo("Main tain: " + message); });
    LogInfo("Platform: " + Device::OperatingSystemFamily());
}

void VyrSample::OnFirstFrame() {
    const auto settings = VyrSettings::LoadSettings();
    // Without settings there is nothing to log. A missing banner below skips only its own line.
    if (!settings) return;
    if (const AdUnit* unit = settings->GetMAXAdUnit("banner1")) LogInfo("maxBannerUnit: " + unit->adUnitId);
    if (const AdUnit* unit = settings->GetMAXAdUnit("banner2")) LogInfo("maxBannerUnit2: " + unit->adUnitId);
}

void VyrSample::OnLoginSuccess() {
    txtStatus->SetText("Login Success: " + VyrCore::Instance().GetLoginInfo().deviceId);
    // The install date is optional; the calls in Sample follow with or without it.
    if (const auto installed = VyrCore::Instance().Login().GetInstallDate())
        LogInfo("installDate: " + FileTime::Name(TimeOfTicks(*installed)));
    Sample();
}

void VyrSample::Sample() {
    VyrNotificationData::ClaimNotificationData("68d5fcaf7f2bbe1dccbb4fb2", {});
    VyrNotificationData::ClaimNotificationDatas({"68d60cbd7f2bbe1dccbd7147", "68d60cbd7f2bbe1dccbd7149", "68d5fcaf7f2bbe1dccbb4fb2"}, {});
    // Sends four entries: start and win for "1_1_1", then start and win for "1_2_1".
    for (const char* level : {"1_1_1", "1_2_1"})
        for (const auto status : {LevelTrackingStatus::start, LevelTrackingStatus::win})
            VyrAnalytics::LevelLog(level, status, sampleGroup, sampleUserType, "");
}

void VyrSample::SendEvent() {
    // Fills in the map, group and user type that the six entries below share, so that each call
    // lists only what differs.
    const auto logResource = [](const char* level, FlowType flow, const char* currency, const char* detail, int amount) {
        VyrAnalytics::ResourceLog(level, flow, currency, sampleMap, detail, amount, sampleGroup, sampleUserType, "");
    };
    logResource("1_1_1", FlowType::spend, "gem", "buy_item_t_01", 5);
    logResource("1_2_1", FlowType::earn, "gem", "ads_relax", 5);
    logResource("1_3_1", FlowType::spend, "energy", "r_21", 6);
    logResource("1_4_1", FlowType::earn, "energy", "r_23", 50);
    logResource("1_5_1", FlowType::spend, "coin", "decoration_d_03", 200);
    logResource("1_6_1", FlowType::earn, "coin", "b_02", 20);

    LogInfo("Write AdsLog");
    VyrAnalytics::AdImpressionLog("1_1_1", AdPlatform::Ironsource, "facebook", "rewarded_video", 0.018829, "A", "2", "", "", "");
    // The first element names std::pair and so fixes the type of the list; the others can be plain
    // braces.
    for (const auto& [level, action] :
         {std::pair{"1_1_1", AdActionType::show}, {"1_2_1", AdActionType::click}, {"1_3_1", AdActionType::view}})
        VyrAnalytics::AdsLog(level, AdType::videoReward, "pearl_gem", sampleGroup, sampleUserType, action, "");
}

void VyrSample::CheckJsonSerializer() {
    try {
        const AppInfo info{.adjustInfo = AdjustInfo("placeholder", "production", "")};
        // An empty result counts as a failure too, so the text tells it apart from an exception,
        // which ends in the handler below.
        txtJsonSerializerStatus->SetText(ToJson(info).empty() ? "Parser fail" : "Parser success");
    } catch (...) {
        LogException("CheckJsonSerializer");
        txtJsonSerializerStatus->SetText("Parser fail exception");
    }
}

void VyrSample::OnFrame() {
    using enum Keyboard::Key;
    using Key = SampleKeys::Key;
    // `key` holds a single value, so at most one of the branches below runs in a frame.
    const auto key = keys->TakeFirstOf({Escape, Backspace, Enter, 's', 'e'});
    // Sends the current score and then raises it: starting from 700, the first press sends 700 and
    // the second 701.
    if (key == Key(Escape)) VyrEventProgress::UpdateScore("64acb5dec17ff6e545ff099b", score++);
    if (key == Key(Backspace)) AskForRunningEvents();
    if (key == Key(Enter)) {
        ClaimFinishedEvents<VyrEventProgress>();
        ClaimFinishedEvents<VyrEventTimeline>();
    }
    // Start and stop must use the same name, here "map_1", to refer to the same watch.
    if (key == Key('s')) DurationWatcher::StartWatch(sampleMap);
    if (key == Key('e')) LogInfo("Duration: " + std::to_string(DurationWatcher::StopWatch(sampleMap)));
}

void VyrSample::AskForRunningEvents() {
    // This method is static and its callbacks capture nothing, so a late answer does not need the
    // component.
    VyrEventProgress::GetEventData("level7", [](EventData event) { LogInfo("Event Progress " + ToJson(event)); });
    VyrEventTimeline::GetActiveEventsData(20, [](std::vector<EventData> events) {
        for (const EventData& event : events) {
            LogInfo(ToJson(event));
            // Every active event in the answer gets the score 250, and each one's leaderboard is
            // logged separately.
            VyrEventTimeline::UpdateScoreAndGetLeaderBoard(event.id, 250, [](std::vector<UserData> rows) { LogInfo(ToJson(rows)); });
        }
    });
}

// Claims each reward twice, to see the backend refuse the second time.
template<class Events> void VyrSample::ClaimFinishedEvents() {
    // The template can be defined in this source file because its uses, in OnFrame, are here as
    // well. The answer may come after the component was destroyed, so the callback holds a handle
    // instead of a bare `this`.
    Events::GetFinishEvents([self = Handle(this)](std::vector<typename Events::EventFinishedData> finished) {
        for (const auto& event : finished) {
            LogInfo(ToJson(event));
            ClaimAndLog<Events>(event.id);
            // The second claim follows three seconds later and needs a living component to run the
            // routine; the first does not. The ID is copied because `event` refers into a vector
            // that is gone by then.
            if (self) self->StartRoutine(self->DelayRun(3, [id = event.id] { ClaimAndLog<Events>(id); }));
        }
    });
}

// The parameters are taken by value so that the coroutine keeps its own copies during the wait; a
// reference could dangle. An empty action is skipped.
Routine VyrSample::DelayRun(double seconds, std::function<void()> action) {
    co_await Seconds(seconds);
    if (action) action();
}
