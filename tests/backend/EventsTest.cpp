#include "backend/FileTime.h"
#include "backend/VyrAnalytics.h"
#include "backend/WriteFileService.h"
#include "tests/backend/BackendTest.h"

class EventsTest : public BackendTest {
protected:
    void Log(int from, int to) {
        for (int i = from; i <= to; ++i) VyrAnalytics::LogEvent("step", {{"number", i}});
    }
    // Numbers of the "step" events that reached the service, in order of arrival.
    std::vector<int> Arrived() {
        std::vector<int> numbers;
        for (const Json& event : service.Events("step")) numbers.push_back(int(event["parameters"]["number"].AsInt()));
        return numbers;
    }
    static std::vector<int> Numbers(int from, int to) {
        std::vector<int> numbers;
        for (int i = from; i <= to; ++i) numbers.push_back(i);
        return numbers;
    }
    std::vector<std::size_t> Pages() {
        std::vector<std::size_t> sizes;
        for (const Json& request : service.Requests("/backend/api/analytic/log/event/batch"))
            sizes.push_back(request["body"].Items().size());
        return sizes;
    }
    std::size_t Files() {
        std::error_code none;
        return std::size_t(
            std::distance(std::filesystem::directory_iterator(WriteFileService::Folder(), none), std::filesystem::directory_iterator()));
    }
    // Logs in, waits until the events of the start itself are sent, and clears the service's list of requests.
    void StartQuietly() {
        LogIn();
        Play(15s);
        service.Operate("forget", "request");
    }
};

TEST_F(EventsTest, UnsafeParameterNameIsReportedButNotBracketsOrBars) {
    StartQuietly();
    VyrAnalytics::LogEvent("step", {{"buy_flashenergy(gem)_1", 1}, {"Display_Failed_Rewarded|unit-1", 1}, {"<script>", 1}});
    EXPECT_THAT(errors, testing::ElementsAre(testing::HasSubstr("'<script>' contains potentially dangerous")));
}

TEST_F(EventsTest, OfflineEventsArriveOnceAndInOrderAfterReconnect) {
    service.Stop();
    Log(1, 25);
    Play(30s);
    EXPECT_GE(Files(), 3u);
    RestartService();
    LogIn();
    Play(30s);
    EXPECT_EQ(Arrived(), Numbers(1, 25));
    EXPECT_EQ(Files(), 0u);
}

TEST_F(EventsTest, RejectedBatchIsSentAgainInOrder) {
    service.Operate("answer", "login", R"({"logBatchSize":3})");
    StartQuietly();
    Log(1, 7);
    service.Operate("delay", "1", "1", "/backend/api/analytic/log/event");
    service.Operate("reply", "/backend/api/analytic/log/event", "503", "busy");
    Play(6s);
    EXPECT_EQ(Pages(), (std::vector<std::size_t>{3, 3, 3, 1}));
    EXPECT_EQ(Arrived(), Numbers(1, 7));
    EXPECT_EQ(Files(), 0u);
}

TEST_F(EventsTest, QuittingDuringUploadLosesNoEvents) {
    StartQuietly();
    Log(1, 25);
    service.Operate("delay", "60000", "1", "/backend/api/analytic/log/event");
    PlayUntil([&] { return !Pages().empty(); });
    RestartGame();
    LogIn();
    Play(15s);
    EXPECT_EQ(Arrived(), Numbers(1, 25));
}

TEST_F(EventsTest, KilledGameKeepsEventsLoggedBeforePauseAndIsReportedOnce) {
    StartQuietly();
    Log(1, 12);
    Frame::Pause(true);
    Kill();
    StartClient();
    LogIn();
    Play(15s);
    EXPECT_EQ(Arrived(), Numbers(1, 12));
    ASSERT_EQ(service.Events("on_app_killed").size(), 1u);
    EXPECT_EQ(service.Events("on_app_killed")[0]["parameters"]["killedReason"].AsText(), "swipe_or_oom_killed");
    RestartGame();
    LogIn();
    Play(15s);
    EXPECT_EQ(service.Events("on_app_killed").size(), 1u);
}

TEST_F(EventsTest, OnlyFirstSessionAfterInstallIsReportedAsFirst) {
    for (int session = 1; session <= 3; ++session) {
        LogIn();
        Play(20s);
        RestartGame();
    }
    const auto reported = [&](const std::string& event, const std::string& parameter) {
        std::vector<std::string> values;
        for (const Json& one : service.Events(event)) values.push_back(one["parameters"][parameter].AsText());
        values.resize(2);
        return values;
    };
    using testing::ElementsAre;
    EXPECT_THAT(reported("on_app_launch", "isFirstLaunch"), ElementsAre("1", "0"));
    EXPECT_THAT(reported("session_playtime", "isFirst"), ElementsAre("true", "false"));
    EXPECT_THAT(reported("on_app_launch", "totalTimePlay"), ElementsAre("0", "20"));
    EXPECT_THAT(reported("login_log", "countryCode"), ElementsAre("VN", "VN"));
}

TEST_F(EventsTest, EventLoggedBeforeLoginGetsServerTime) {
    service.Operate("shift-clock", "7200");
    Step();
    Log(1, 1);
    Play(10s);
    const UtcTime logged = Clock::UtcNow() - 10s;
    LogIn();
    Play(20s);
    const std::int64_t ticks = service.Events("step").at(0)["parameters"]["utcTime"].AsInt();
    EXPECT_NEAR(std::chrono::duration<double>(TimeOfTicks(ticks) - logged).count(), 7200, 1);
}

TEST_F(EventsTest, ExpiredEventFilesAndBrokenLinesAreDiscarded) {
    const auto file = [](UtcTime time) { return WriteFileService::Folder() / (FileTime::Name(time) + ".jsonl"); };
    const auto line = [](const std::string& number) {
        return R"({"eventName":"step","parameters":[{"name":"number","value":")" + number + "\"}]}\n";
    };
    StartQuietly();
    Files::Write(file(Clock::UtcNow() - 24h * 15 - 1s), line("0"));
    Files::Write(file(Clock::UtcNow() - 24h * 14), "{broken\n\n" + line("1"));
    Files::Write(file(Clock::UtcNow() - 24h), line("2"));
    Play(6s);
    EXPECT_EQ(Arrived(), Numbers(1, 2));
    EXPECT_EQ(Files(), 0u);
}

TEST_F(EventsTest, FailingBackendIsRetriedAtLowRate) {
    StartQuietly();
    service.Operate("reply", "/backend/api/analytic/log/event", "503", "busy", "1000");
    for (int i = 1; i <= 60; ++i) {
        Log(i, i);
        Play(1s);
    }
    EXPECT_LE(Pages().size(), 7u);
}

TEST_F(EventsTest, EventsGetStandardParametersAndEmptyNamesAreRejected) {
    StartQuietly();
    VyrAnalytics::LogEvent("  ");
    VyrAnalytics::LogEvent("stamped", {{"utcTime", "never"}, {"value", 0.1}, {"", "nameless"}});
    Play(6s);
    std::vector<std::string> names;
    const Json event = service.Events("stamped").at(0);
    for (const auto& [name, value] : event["parameters"].Members()) names.push_back(name);
    EXPECT_THAT(names, testing::ElementsAre("sdkVersion", "value", "sessionId", "utcTime", "timeSinceLaunchMs", "activeSessionTimeMs",
                                            "totalTimePlay", "installChannel", "uaCampaign"));
    EXPECT_EQ(event["parameters"]["value"].AsText(), "0.1");
    EXPECT_THAT(errors, testing::Contains("eventName is null or empty!!"));
    EXPECT_THAT(errors, testing::Contains("Parameter name is null or empty!!"));
}

TEST_F(EventsTest, JsonAndMessagePackCarrySameEvents) {
    for (const auto type : {RequestContentType::Json, RequestContentType::MessagePack}) {
        Client().SetRequestContentType(type);
        StartQuietly();
        service.Operate("forget", "event");
        Log(1, 2);
        Play(6s);
        EXPECT_EQ(Arrived(), Numbers(1, 2));
    }
    RequestInfo request;
    EventItem event;
    event.eventName = "level_log";
    event.parameters = {{"a", "1"}};
    VyrSerializer::Write(request, {event}, RequestContentType::MessagePack);
    EXPECT_EQ(request.bodyRaw, "\x91\x92\xa9level_log\x91\x92\xa1"
                               "a\xa1"
                               "1");
}

TEST_F(EventsTest, CountersOfSameNameAreSummed) {
    StartQuietly();
    VyrAnalytics::CounterLog({{"a", 1}, {"b", 2}, {"a", 5}}, "type", "", "", "", "3");
    Play(6s);
    const Json event = service.Events("counter_log").at(0);
    EXPECT_EQ(event["parameters"]["a"].AsText(), "6");
    EXPECT_EQ(event["parameters"]["b"].AsText(), "2");
}
