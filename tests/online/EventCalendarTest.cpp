#include "game/catalog/events/ConfigEventSetting.h"
#include "localservice/services/MinigameDays.h"
#include "runtime/base/Http.h"
#include "tests/online/OnlineTest.h"

namespace {
using testing::AllOf;
using testing::Contains;

struct EventCalendarTest : OnlineTest {
    // Returns the calendar that a game gets when it starts at this moment. One line for each event: "smash 04-01 to 04-07".
    std::vector<std::string> At(const std::string& moment) {
        Clock::StartStepped(*ParseUtc(moment));
        std::optional<std::string> answer;
        Http::Send({.url = service.Address() + "/remoteconfig/values"},
                   [&](const HttpAnswer& reply) { answer = Json::Parse(reply.body)["config_event_setting"].AsText(); });
        while (!answer) Step();
        windows = FromJson<std::vector<ConfigEventSetting>>(*answer);
        std::vector<std::string> lines;
        for (const auto& window : windows) {
            const auto day = [](std::time_t stamp) {
                char text[8];
                std::strftime(text, sizeof text, "%m-%d", std::gmtime(&stamp));
                return std::string(text);
            };
            lines.push_back(window.eventName + " " + day(window.timeStart) + " to " + day(window.timeEnd));
            EXPECT_EQ(window.timeStart % 86400, 0);
            EXPECT_EQ(window.timeEnd % 86400, 86399);
        }
        return lines;
    }
    std::vector<ConfigEventSetting> windows;
};

TEST_F(EventCalendarTest, ListsCurrentOrNextWindowOfEachMinigame) {
    const std::pair<const char*, std::vector<std::string>> cases[] = {
        {"2027-04-01T00:00:00Z", {"smash 04-01 to 04-07", "merge_valentine 04-02 to 04-10", "brick_break 04-22 to 04-30"}},
        {"2027-04-07T23:59:59Z", {"smash 04-01 to 04-07", "egg_miner 04-08 to 04-14", "Merge_Farm 04-11 to 04-19"}},
        {"2027-04-08T00:00:00Z", {"smash 05-01 to 05-07", "egg_miner 04-08 to 04-14", "FindGame_Pearl 04-15 to 04-21"}},
        {"2027-02-28T23:59:59Z", {"brick_break 02-22 to 02-28", "Merge_Beach 02-20 to 02-28", "smash 03-01 to 03-07"}},
        {"2028-02-29T12:00:00Z", {"brick_break 02-22 to 02-29", "Merge_Beach 02-20 to 02-29"}},
        {"2027-12-31T23:59:59Z", {"brick_break 12-22 to 12-31", "smash 01-01 to 01-07", "merge_valentine 01-02 to 01-10"}},
    };
    for (const auto& [moment, expected] : cases) EXPECT_THAT(At(moment), testing::IsSupersetOf(expected)) << moment;
    constexpr std::size_t albums = 2;
    EXPECT_EQ(windows.size(), std::size(minigameDays) + albums);
    EXPECT_EQ(windows[0].unlockQuest, "q7_03");
    EXPECT_EQ(windows[0].timeOffset, 1440);
}

TEST_F(EventCalendarTest, ListsAlbumsOfCurrentAndPreviousMonth) {
    EXPECT_THAT(At("2027-01-02T12:00:00Z"),
                testing::IsSupersetOf({"Album_Easter_2026_12 12-03 to 12-31", "Album_Easter_2027_01 01-03 to 01-31"}));
    EXPECT_THAT(At("2028-02-29T12:00:00Z"), Contains("Album_Easter_2028_02 02-03 to 02-29"));
}

TEST_F(EventCalendarTest, MinigameStartedByOperatorLastsOneWeekWithinMonth) {
    service.Operate("minigame", "smash");
    EXPECT_THAT(At("2027-04-20T15:00:00Z"), AllOf(Contains("smash 04-20 to 04-26"), Contains("FindGame_Pearl 04-15 to 04-21")));
    EXPECT_EQ(windows[0].unlockQuest, "");
    EXPECT_EQ(windows[0].timeOffset, 0);
    EXPECT_THAT(At("2027-04-23T15:00:00Z"), Contains("smash 04-20 to 04-26"));
    EXPECT_THAT(At("2027-04-27T00:00:00Z"), Contains("smash 05-01 to 05-07"));
    service.Operate("minigame", "brick_break");
    EXPECT_THAT(At("2027-04-28T15:00:00Z"), Contains("brick_break 04-28 to 04-30"));
    service.Operate("minigame", "off");
    EXPECT_THAT(At("2027-04-28T15:00:00Z"), Contains("brick_break 04-22 to 04-30"));
    EXPECT_THAT(service.Refusal("minigame", "chess"), testing::HasSubstr("egg_miner"));
}

TEST_F(EventCalendarTest, ValueSetByOperatorReplacesCalendar) {
    service.Operate("set", "config_event_setting", R"([{"eventName":"smash"}])");
    Clock::StartStepped(*ParseUtc("2027-04-01T00:00:00Z"));
    Start();
    Play(3s);
    EXPECT_EQ(RemoteSettings::GetConfigEventSettings<ConfigEventSetting>().size(), 1u);
}

TEST_F(EventCalendarTest, RunningGameFetchesCalendarAgainWhenWindowEnds) {
    const auto beginningOfSmash = [] {
        const auto windows = RemoteSettings::GetConfigEventSettings<ConfigEventSetting>();
        return std::ranges::find(windows, "smash", &ConfigEventSetting::eventName)->timeStart;
    };
    const auto stamp = [](const char* time) {
        return std::chrono::floor<std::chrono::seconds>(*ParseUtc(time)).time_since_epoch().count();
    };
    const auto timesAsked = [this] { return service.Requests("/remoteconfig/values").size(); };
    Clock::StartStepped(*ParseUtc("2027-04-07T21:00:00Z"));
    Start();
    Play(3s);
    EXPECT_EQ(beginningOfSmash(), stamp("2027-04-01T00:00:00Z"));
    Clock::Sleep(2 * 3600);
    Play(65s);
    EXPECT_EQ(timesAsked(), 1u);
    Clock::Sleep(3600);  // the window of smash is over
    Play(65s);
    EXPECT_EQ(beginningOfSmash(), stamp("2027-05-01T00:00:00Z"));
    EXPECT_EQ(RemoteSettings::Revision(), 2);
    Clock::Sleep(86400);
    Play(65s);
    EXPECT_EQ(timesAsked(), 3u);
}
}
