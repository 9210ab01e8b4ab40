#include <thread>

#include "game/catalog/events/ConfigEventSetting.h"
#include "game/core/MessageManager.h"
#include "game/gifts/calendar/DailyRewardCalendar.h"
#include "game/liveops/milestones/LiveopsExplore.h"
#include "game/quests/daily/DailyQuestPanel.h"
#include "game/reminders/PushNotificationController.h"
#include "game/reminders/permission/PushNotificationPermissionRequestController.h"
#include "game/save/DataController.h"
#include "game/save/TimeManager.h"
#include "game/save/events/DataWrapperLiveops.h"
#include "game/save/events/DataWrapperMinigame.h"
#include "game/save/island/DataWrapperTool.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/save/player/DataWrapperTutorialDialog.h"
#include "game/save/quests/DataWrapperQuest.h"
#include "runtime/base/LocalTime.h"
#include "services/LocalAnalytics.h"
#include "services/LocalMessaging.h"
#include "services/LocalNotifications.h"
#include "services/LocalPermission.h"
#include "services/Service.h"
#include "tests/support/WithAlbum.h"
#include "tests/support/WithBackend.h"
#include "tests/support/WithLiveops.h"

namespace {
using testing::Contains;
using testing::ElementsAre;
using testing::IsEmpty;
using Lines = std::vector<std::string>;
using Asker = PushNotificationPermissionRequestController;

struct RemindersTest : WithBackend<GameTest> {
    RemindersTest() { Connect(); }
    void TearDown() override { EXPECT_THAT(errors, IsEmpty()); }

    void Connect() {
        Service<Notifications>::Use(std::make_unique<LocalNotifications>(backend.Address() + "/notifications"));
        Service<Messaging>::Use(std::make_unique<LocalMessaging>(backend.Address() + "/messaging"));
        Service<Permission>::Use(std::make_unique<LocalPermission>(folder / "backend/permission.json"));
    }
    void Start(const Progress& progress = {}) {
        StartGameAt(progress);
        Play(2500ms);
        LackEnergy(0);
    }
    static std::int64_t Stamp(const char* time) {
        return std::chrono::floor<std::chrono::seconds>(*ParseUtc(time)).time_since_epoch().count();
    }
    static ConfigEventSetting Window(const char* name, const char* start, const char* end, const char* unlockQuest = "") {
        return {.eventName = name, .timeStart = Stamp(start), .timeEnd = Stamp(end), .unlockQuest = unlockQuest};
    }
    // Starts on the day before these events; none of their tutorials has been played.
    void StartOnTheEveOf(const std::vector<ConfigEventSetting>& windows) {
        ChangeContent("texts/Config/ConfigEventSetting.json", "[]", ToJson(windows));
        Clock::StartStepped(*ParseUtc("2027-03-31T12:00:00Z"));
        Start();
        std::erase_if(DataController::Data().tutorials, [](const std::string& id) { return id.starts_with("tut_"); });
    }
    static void LackEnergy(int missing) { DataWrapperItem::SetItem("ss_000", DataWrapperInfo::MaxEnergy() - missing); }
    static void Pause(bool paused) {
        Frame::Pause(paused);
        Http::Finish(10s);
    }
    // Returns lines like "Notis_Day0_4 06 08:00": the reminder, and its day and time in local time.
    Lines Listed(const std::string& list) {
        Lines lines;
        for (const Json& reminder : backend.List(list)) {
            const std::time_t time =
                std::chrono::floor<std::chrono::seconds>(ToLocal(TimeOfTicks(reminder["at"].AsInt()))).time_since_epoch().count();
            char text[16];
            std::strftime(text, sizeof text, " %d %H:%M", std::gmtime(&time));
            lines.push_back(reminder["data"].AsText() + text);
        }
        return lines;
    }
    Lines PendingWhileAway() {
        Pause(true);
        const Lines pending = Listed("reminders");
        bodies.clear();
        for (const Json& reminder : backend.List("reminders")) bodies[reminder["data"].AsText()] = reminder["body"].AsText();
        Pause(false);
        EXPECT_THAT(Listed("reminders"), IsEmpty());
        return pending;
    }
    Lines Reported(const std::string& event, const std::string& parameter) {
        Lines values;
        for (const Json& record : backend.Events(event)) values.push_back(record["parameters"][parameter].AsText());
        return values;
    }

    void CloseDailyQuests(const std::string& claimed = "") {
        Press("LowerStrip/DailyQuests");
        if (!claimed.empty()) Press(claimed + "/Claim");
        Press("DailyQuestPanel/Panel/Close");
        Play(1500ms);
    }
    void StartWithDailyQuests() {
        Start({.level = 5, .quests = {"q5_07"}});
        DailyQuestPanel::hasBeenShown = true;
        MessageManager::SendMessage({QenMessageType::OnReceiveItem, "m_21", 20});
        MessageManager::SendMessage({QenMessageType::OnConsumeItem, "ss_000", 60});
    }
    bool IsAskedAfterAnEvent() {
        Asker::Instance()->TryShowFromLiveops();
        Play(1s);
        return Exists(prompt);
    }

    const std::string prompt = "PushNotificationPermissionRequestUI";
    std::map<std::string, std::string> bodies;
};

TEST_F(RemindersTest, RemindersUseLocalTimeAndAvoidNight) {
    Start();
    Clock::SetLocalOffset(7h);
    const std::pair<const char*, Lines> cases[] = {
        {"2026-01-06T02:30:00Z", {"Notis_Day0_4 06 08:00", "Notis_Day0_5 06 20:00"}},
        {"2026-01-06T06:00:00Z", {"Notis_Day0_3 06 10:00", "Notis_Day0_4 06 08:00", "Notis_Day0_5 06 20:00"}},
        {"2026-01-06T12:00:00Z", {"Notis_Day0_1 06 12:20", "Notis_Day0_3 06 16:00", "Notis_Day0_5 06 20:00", "Notis_Day0_4 07 08:00"}},
        {"2026-01-06T21:45:00Z", {"Notis_Day0_1 06 22:05", "Notis_Day0_5 06 21:47", "Notis_Day0_4 07 08:00"}},
        {"2026-01-06T22:45:00Z", {"Notis_Day0_5 06 22:47", "Notis_Day0_4 07 08:00"}},
    };
    for (const auto& [onTheWall, expected] : cases) {
        Clock::SetUtc(*ParseUtc(onTheWall) - 7h);
        LackEnergy(10);
        EXPECT_EQ(PendingWhileAway(), expected) << onTheWall;
    }
}

TEST_F(RemindersTest, NextCraftAndCalendarGiftsAreAnnounced) {
    Start({.level = 5, .items = {{"m_21", 50}, {"m_22", 50}}});
    const std::int64_t now = TimeManager::UnixTimeNow();
    DataWrapperTool::CraftTool("t_01")->timeStampCreate += 3600;
    const int lifetime = DailyRewardCalendar::Data().activeTime;
    Preferences::SetInt("complete_daily_reward", 0);
    Preferences::SetInt("start_daily_reward", now - lifetime + 4 * 86400 - 3600);
    DataWrapperInfo::SetCurrentMap(DataController::LoadMapData(2));  // the game is closed on another island
    EXPECT_THAT(PendingWhileAway(),
                ElementsAre(testing::StartsWith("Notis_Day0_2 05 11:"), "Daily_reward_push_1 06 10:00", "Daily_reward_push_2 07 10:00",
                            "Daily_reward_push_3 08 10:00", "Notis_Day0_3 05 14:00", "Notis_Day0_5 05 20:00", "Notis_Day0_4 06 08:00"));
    EXPECT_THAT(bodies["Notis_Day0_2"], testing::HasSubstr(Strings::Get("name_t_01")));
    EXPECT_THAT(bodies["Daily_reward_push_1"], testing::EndsWith("3"));
    EXPECT_THAT(bodies["Daily_reward_push_3"], testing::EndsWith("1"));

    Preferences::SetInt("start_daily_reward", now - lifetime + 3600);
    EXPECT_EQ(PendingWhileAway().size(), 4u);  // only the calendar's reminders are missing
}

TEST_F(RemindersTest, EventRemindersAreScheduledAtStartUnlessSwitchedOff) {
    Start();
    const auto line = DataWrapperLiveops::GetLineData(1);
    line->currentEventId = "liveops_dice";
    line->endTime = Clock::UnixNow() + 13 * 3600;
    line->restartTime = line->endTime + 3600;
    DataController::SaveData(true);
    const auto startAgain = [&] {
        RunTest::Restart();
        ChangeContent("texts/Config/ConfigLoopLiveops.json", R"({"id": "liveops_exp")",
                      R"({"id": "liveops_dice_noel"}, {"id": "liveops_exp")");
        Strings::Select("en");
        Connect();
        StartGame();
        Play(2500ms);
    };
    startAgain();
    EXPECT_THAT(PendingWhileAway(), testing::IsSupersetOf({"Push_event_end 05 11:00", "Push_event_start 06 00:00"}));
    EXPECT_THAT(bodies["Push_event_end"], testing::StartsWith("Lucky Dice"));

    DataWrapperLiveops::GetLineData(1)->currentEventId = "liveops_dice_noel";
    DataController::SaveData(true);
    startAgain();
    EXPECT_THAT(PendingWhileAway(), AllOf(Contains("Push_event_start 06 00:00"), Not(Contains(testing::StartsWith("Push_event_end")))));

    startAgain();
    PlayerPrefController::Notification = false;
    EXPECT_THAT(PendingWhileAway(), IsEmpty());
}

TEST_F(RemindersTest, LineEventIdIsMappedToItsName) {
    Start();
    const std::pair<const char*, const char*> names[] = {
        {"liveops_exp", "Collect EXP"},
        {"liveops_craft", "Crafting Master"},
        {"liveops_leaderboard_level", "Event Ranking"},
        {"liveops_explore", "Treasure Map"},
        {"liveops_ranking_exp", "Ranking EXP"},
        {"liveops_dice", "Lucky Dice"},
        {"liveops_dice_noel", ""},
        {"liveops_unknown", ""},
        {"m_21", ""},
    };
    for (const auto& [event, name] : names) EXPECT_EQ(PushNotificationController::GetNameEvent(event), name) << event;
}

TEST_F(RemindersTest, TimedEventRemindersAreRescheduledOnEachPause) {
    StartOnTheEveOf({Window("Album_Easter_2027_04", "2027-04-03T00:00:00Z", "2027-04-30T23:59:59Z"),
                     Window("smash", "2027-04-01T06:00:00Z", "2027-04-07T23:59:59Z")});
    Preferences::SetInt("push_easter_117", 1772600000);  // last month's reminder, already delivered
    for (int absence = 0; absence < 2; ++absence)
        EXPECT_THAT(PendingWhileAway(), testing::IsSupersetOf({"Albums_start 03 08:00", "Smash_start 01 08:00"}));
    EXPECT_EQ(bodies["Smash_start"], Strings::Get("push_start_BreakEgg_event_body"));
    EXPECT_FALSE(bodies.contains("Smash_end"));
    *TimeManager::alterTime += 86400;
    DataWrapperTutorialDialog::CompleteTutorial("tut_smash_easter");
    EXPECT_THAT(PendingWhileAway(), testing::IsSupersetOf({"Albums_start 03 08:00", "Smash_end 06 20:00"}));
    EXPECT_FALSE(bodies.contains("Smash_start"));
}

TEST_F(RemindersTest, OnlyPlayableTimedEventsGetReminders) {
    StartOnTheEveOf({Window("smash", "2027-04-01T06:00:00Z", "2027-04-07T23:59:59Z", "q7_03")});
    PendingWhileAway();
    EXPECT_FALSE(bodies.contains("Smash_start")) << "the minigame is still locked";
    DataWrapperQuest::CompleteQuest("q7_03");
    PendingWhileAway();
    EXPECT_TRUE(bodies.contains("Smash_start"));

    *TimeManager::alterTime += 86400;
    DataWrapperTutorialDialog::CompleteTutorial("tut_smash_easter");
    PendingWhileAway();
    EXPECT_TRUE(bodies.contains("Smash_end"));
    DataWrapperMinigame::EndEvent("smash", Stamp("2027-04-07T23:59:59Z"));
    PendingWhileAway();
    EXPECT_FALSE(bodies.contains("Smash_end")) << "the player has already finished the event";
}

TEST_F(RemindersTest, DueRemindersAreShownOnlyWithPermission) {
    Start();
    Pause(true);
    Clock::Sleep(5 * 3600);
    Pause(false);
    EXPECT_THAT(Listed("delivered"), ElementsAre("Notis_Day0_3 05 14:00"));

    backend.Operate("permission", "granted");
    Service<Notifications>::Find()->Schedule({.id = 7, .title = "Soon", .deliveryTime = Clock::UtcNow() + 200ms});
    Pause(true);
    for (int tries = 0; tries < 100 && backend.List("delivered").size() < 2; ++tries) std::this_thread::sleep_for(100ms);
    const std::vector<Json> delivered = backend.List("delivered");
    ASSERT_EQ(delivered.size(), 2u);
    EXPECT_FALSE(delivered[0]["allowed"].AsBool());
    EXPECT_TRUE(delivered[1]["allowed"].AsBool());
}

TEST_F(RemindersTest, TappedNotificationIsReportedOnce) {
    Service<Analytics>::Use(std::make_unique<LocalAnalytics>(backend.Address() + "/analytics"));
    backend.Operate("tap", "game_channel0", "4", "Good evening!", "Notis_Day0_5");
    backend.Operate("tap-push", R"({"type":"fcm","campaignId":"c1","fromage":"brie","empty":""})");
    LogIn();
    Service<Notifications>::Find()->OpenedBy([](const auto&) {}, [](const auto&) {});  // as the scene "Bootstrap" does
    StartNewGame();
    Play(25s);
    EXPECT_THAT(Reported("push_local_click", "source"), ElementsAre("Notis_Day0_5"));
    EXPECT_THAT(Reported("counter_log", "counterType"), Contains("notify").Times(1));
    const Lines data = Reported("fcm_notification_click_log", "data");
    ASSERT_EQ(data.size(), 1u);
    using Data = std::map<std::string, std::string>;
    EXPECT_EQ(FromJson<Data>(data[0]), (Data{{"attempt", "1"}, {"campaignId", "c1"}, {"type", "fcm"}}));
}

TEST_F(RemindersTest, PermissionIsRequestedOnceAfterFirstDailyQuestClaim) {
    StartWithDailyQuests();
    CloseDailyQuests();
    EXPECT_FALSE(Exists(prompt));
    CloseDailyQuests("dq_03");
    Press("Panel/Enable");
    Press("PermissionDialog/Sheet/Refuse");
    AwaitGone("PermissionDialog");
    EXPECT_FALSE(Asker::IsNotificationPermissionGranted());

    Asker::Instance()->TryShowFromDailyQuest();
    *TimeManager::alterTime += 86400;
    EXPECT_FALSE(IsAskedAfterAnEvent());
}

TEST_F(RemindersTest, PermissionIsRequestedAgainOneDayAfterPostponing) {
    Start();
    Asker::Instance()->TryShowFromDailyQuest();
    Press("Panel/Later");
    *TimeManager::alterTime += 86390;
    EXPECT_FALSE(IsAskedAfterAnEvent());
    *TimeManager::alterTime += 10;
    EXPECT_TRUE(IsAskedAfterAnEvent());
    Press("Panel/Enable");
    Press("PermissionDialog/Sheet/Allow");
    EXPECT_TRUE(Asker::IsNotificationPermissionGranted());
}

using EventRemindersTest = WithAlbum<WithLiveops<RemindersTest>>;
TEST_F(EventRemindersTest, PermissionIsRequestedBetweenLastPrizeAndItsCardPack) {
    StartWith("liveops_explore", {.level = 9, .quests = {"q9_03"}});
    Asker::Instance()->TryShowFromDailyQuest();
    Press("Panel/Later");
    *TimeManager::alterTime += 86400;
    auto& map = LiveopsExploreController::Instance();
    map.AddPoint(400);
    for (int chest = 1; chest < 10; ++chest) map.LevelUpMilestone();
    Press("LiveopsExploreIcon");
    Await("RewardPanel/Panel/Collect");
    Play(2s);
    EXPECT_FALSE(Exists(prompt)) << "the request covers the prize";
    Press("RewardPanel/Panel/Collect");
    Await(prompt + "/Panel/Enable");
    Play(2s);
    EXPECT_FALSE(Exists("CardRewardUI")) << "the request covers the card pack";
    Press(prompt + "/Panel/Enable");
    Await("PermissionDialog/Sheet/Allow");
    Play(2s);
    EXPECT_FALSE(Exists("CardRewardUI")) << "the platform's question covers the card pack";
    Press("PermissionDialog/Sheet/Allow");
    Await("CardRewardUI/Open");
}

TEST_F(RemindersTest, OlderPlatformsNeedNoPermission) {
    EXPECT_TRUE(Asker::ShouldShowPermissionRequest(Asker::RequestSource::DailyQuest));
    backend.Operate("permission", "undecided", "32");
    EXPECT_FALSE(Asker::ShouldShowPermissionRequest(Asker::RequestSource::DailyQuest));
}

TEST(LocalTimeTest, MorningStaysAtEightAfterDaylightSavingChange) {
    const ::Run run;
    const char* zone = std::getenv("TZ");
    const std::string before = zone ? zone : "";
    setenv("TZ", "CET-1CEST,M3.5.0,M10.5.0/3", 1);
    tzset();
    const LocalTime saturday = std::chrono::local_days(2026y / 3 / 28) + 8h;
    EXPECT_EQ(ToUtc(saturday), *ParseUtc("2026-03-28T07:00:00Z"));
    EXPECT_EQ(ToUtc(saturday + 24h), *ParseUtc("2026-03-29T06:00:00Z"));
    EXPECT_EQ(ToUtc(saturday + 17h + 30min), *ParseUtc("2026-03-29T00:30:00Z"));
    zone ? setenv("TZ", before.c_str(), 1) : unsetenv("TZ");
    tzset();
}
}
