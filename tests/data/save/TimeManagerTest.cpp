#include "game/save/TimeManager.h"

#include "game/core/Utils.h"
#include "tests/data/DataTest.h"

namespace {
// The server's clock is two hours ahead of the device's.
struct Server : OnlineServices::Absent {
    void GetServerTime(std::function<void(UtcTime)> onSuccess, std::function<void(std::string)> onError) override {
        if (answer == "time") onSuccess(Clock::UtcNow() + 2h);
        if (answer == "error") onError("refused");
    }
    void GetUpdate(std::function<void(UpdateInfo)> onForcedUpdate, std::function<void()> onNothingUpdate) override {
        if (answer == "update") onForcedUpdate({1, "2.0", "get_it", ""});
        else onNothingUpdate();
    }
    std::string answer = "time";
};

struct TimeManagerTest : RunTest {
    TimeManagerTest() { Service<OnlineServices>::Use(server); }

    static std::int64_t Ahead() { return TimeManager::UnixTimeNow() - Clock::UnixNow(); }
    void BeOn(const std::string& scene) {
        clock.activeSceneName = [scene] { return scene; };
    }
    void PauseFor(double seconds) {
        Frame::Pause(true);
        Clock::Sleep(seconds);
        Frame::Pause(false);
    }

    std::shared_ptr<Server> server = std::make_shared<Server>();
    TimeManager& clock = TimeManager::Instance();
    Referable listener;
};

TEST_F(TimeManagerTest, ServerTimeContinuesWhenDeviceClockChanges) {
    EXPECT_EQ(Ahead(), 0) << "the device's time is used until the server answers";
    EXPECT_FALSE(TimeManager::HasInit());
    clock.Start();
    EXPECT_TRUE(clock.IsValid());
    Clock::SetUtc(*ParseUtc("2031-01-01T00:00:00Z"));  // the player changes the device's clock
    for (int minute = 0; minute < 120; ++minute) Step(60);
    EXPECT_EQ(TimeManager::TimeNow(), *ParseUtc("2026-01-05T14:00:00Z"));
    *TimeManager::alterTime = 3600;
    EXPECT_EQ(TimeManager::TimeNow(), *ParseUtc("2026-01-05T15:00:00Z"));
}

TEST_F(TimeManagerTest, DeviceTimeIsUsedAfterFiveSecondsWithoutAnswer) {
    for (const std::string answer : {"silence", "error"}) {
        server->answer = answer;
        clock.Start();
        EXPECT_EQ(clock.IsValid(), answer == "error");
        Play(4.9s);
        EXPECT_EQ(clock.IsValid(), answer == "error");
        Play(0.2s);
        EXPECT_TRUE(clock.IsValid());
        EXPECT_EQ(Ahead(), 0);
    }
}

TEST_F(TimeManagerTest, ForcedUpdateBlocksStart) {
    server->answer = "update";
    clock.Start();
    Play(20s);
    EXPECT_EQ(clock.GetState(), TimeManager::State::UpdateForced);
    EXPECT_EQ(clock.Update().version, "2.0");
}

TEST_F(TimeManagerTest, NewDayIsReportedOnceAlsoAfterPauseOrRestart) {
    int days = 0;
    const auto listen = [&] {
        TimeManager::SubscribeNewDayEvent(&listener, [] { throw GameError("broken"); });
        TimeManager::SubscribeNewDayEvent(&listener, [&] { ++days; });
    };
    listen();
    clock.Start();
    PauseFor(11 * 3600 + 50 * 60);  // 21:50, which is 23:50 on the server
    Play(5s);
    EXPECT_EQ(days, 0);
    PauseFor(20 * 60);
    Play(5s);
    EXPECT_EQ(days, 1);
    Clock::Sleep(3 * 86400);
    Play(5s);
    EXPECT_EQ(days, 2) << "three missed days are reported as one";

    const UtcTime tomorrow = Clock::UtcNow() + 24h;
    Restart();
    Clock::SetUtc(tomorrow);
    Service<OnlineServices>::Use(server);
    listen();
    TimeManager::Instance().Start();
    EXPECT_EQ(days, 3);
}

TEST_F(TimeManagerTest, LongAbsenceIsReportedAfterFiveHoursOnIslandsOnly) {
    int resets = 0;
    clock.onLongAbsence.Add(&listener, [&] { ++resets; });
    clock.Start();
    for (const auto& [scene, seconds, expected] :
         {std::tuple{"Splash", 18001, 0}, {"MAP_1", 17999, 0}, {"MAP_1", 18001, 1}, {"MAP_1", 5, 1}}) {
        BeOn(scene);
        PauseFor(seconds);
        EXPECT_EQ(resets, expected) << scene << " " << seconds;
    }
}

struct PlayedMinutesTest : DataTest {};

TEST_F(PlayedMinutesTest, TimeIsNotCountedAtTimeScaleZero) {
    Play(181s);
    EXPECT_EQ(DataWrapperInfo::TotalPlayTime(), 3);
    Clock::SetTimeScale(0);
    Play(120s);
    EXPECT_EQ(DataWrapperInfo::TotalPlayTime(), 3);
}
}
