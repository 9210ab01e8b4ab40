#include "runtime/base/Routine.h"

#include "tests/support/RunTest.h"

namespace {
using testing::ElementsAre;

struct RoutineTest : RunTest {
    struct Walker : RoutineOwner {
        bool hidden = false;
        bool CanStartRoutines() const override { return !hidden; }
    };
    std::vector<std::string> story;

    Routine Tell(std::string text) {
        story.push_back(text + " starts");
        co_await NextFrame();
        story.push_back(text + " ends");
    }
    Routine Fail() {
        co_await NextFrame();
        throw GameError("stumbled");
    }
};

TEST_F(RoutineTest, FirstStepRunsAtStartAndRestOnLaterFrames) {
    Walker walker;
    RoutineHandle routine = walker.StartRoutine(Tell("tale"));
    EXPECT_THAT(story, ElementsAre("tale starts"));
    Step();
    EXPECT_THAT(story, ElementsAre("tale starts", "tale ends"));
    EXPECT_FALSE(routine.IsRunning());
}

TEST_F(RoutineTest, WaitsFollowGameTimeRealTimeOrCondition) {
    Walker walker;
    Clock::SetTimeScale(0.5f);
    const auto wait = [](Wait wait, std::vector<std::string>& story, std::string text) -> Routine {
        co_await std::move(wait);
        story.push_back(text);
    };
    bool open = false;
    walker.StartRoutine(wait(Seconds(1), story, "game"));
    walker.StartRoutine(wait(RealSeconds(1), story, "real"));
    walker.StartRoutine(wait(Until([&] { return open; }), story, "door"));
    Play(1.1s);
    EXPECT_THAT(story, ElementsAre("real"));
    Play(1s);
    EXPECT_THAT(story, ElementsAre("real", "game"));
    open = true;
    Step();
    EXPECT_THAT(story, ElementsAre("real", "game", "door"));
}

TEST_F(RoutineTest, ExceptionPropagatesToOuterRoutineOrIsLogged) {
    Walker walker;
    const auto outer = [](RoutineTest& test) -> Routine {
        try {
            co_await test.Fail();
        } catch (const GameError& error) {
            test.story.push_back(error.what());
        }
        co_await test.Tell("rest");
    };
    walker.StartRoutine(outer(*this));
    walker.StartRoutine(Fail());
    walker.StartRoutine(Tell("other"));
    Step();
    Step();
    EXPECT_THAT(story, ElementsAre("other starts", "stumbled", "rest starts", "other ends", "rest ends"));
    EXPECT_THAT(errors, ElementsAre("[Routine of (anonymous namespace)::RoutineTest::Walker] stumbled"));
}

TEST_F(RoutineTest, RoutineThatDestroysItsOwnerFinishesCurrentStep) {
    auto walker = std::make_unique<Walker>();
    const auto leave = [](std::unique_ptr<Walker>& owner, std::vector<std::string>& story) -> Routine {
        co_await NextFrame();
        owner.reset();
        story.push_back("gone");
        co_await NextFrame();
        story.push_back("never");
    };
    walker->StartRoutine(leave(walker, story));
    Step();
    Step();
    EXPECT_THAT(story, ElementsAre("gone"));
}

TEST_F(RoutineTest, DelayedCallsRunLaterAndNamedOnesReplaceEachOther) {
    Walker walker;
    Routines::DelayInvoke([&] { story.push_back("next frame"); });
    EXPECT_TRUE(story.empty());
    walker.InvokeUnique("hide", 1, [&] { story.push_back("first"); });
    walker.InvokeUnique("hide", 2, [&] { story.push_back("second"); });
    EXPECT_TRUE(walker.IsPending("hide"));
    Play(1.5s);
    EXPECT_THAT(story, ElementsAre("next frame"));
    Play(1s);
    EXPECT_THAT(story, ElementsAre("next frame", "second"));
    EXPECT_FALSE(walker.IsPending("hide"));
}

TEST_F(RoutineTest, HiddenOwnerStartsNoRoutine) {
    Walker walker;
    walker.hidden = true;
    EXPECT_FALSE(walker.StartRoutine(Tell("tale")));
    EXPECT_TRUE(story.empty());
}
}
