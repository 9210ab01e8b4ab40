#include "runtime/base/Tween.h"

#include "tests/support/RunTest.h"

namespace {
struct TweenTest : RunTest {
    Referable target;
    float value = 0;
    int ends = 0;
    Tween Move(float seconds) {
        return Tween::Value(&target, 0, 10, seconds, [this](float now) { value = now; }).Ease(EaseKind::Linear).OnEnd([this] { ++ends; });
    }
};

TEST_F(TweenTest, ZeroLengthTweenEndsOnLaterFrame) {
    Move(0);
    EXPECT_EQ(ends, 0);
    Step();
    EXPECT_EQ(ends, 1);
    EXPECT_EQ(value, 10);
}

TEST_F(TweenTest, DelayAndTimeScaleApplyAndStopCallsNoEndHandler) {
    Clock::SetTimeScale(2);
    Tween moving = Move(2).Delay(1);
    Step(0.5);
    EXPECT_EQ(value, 0);
    Step(0.5);
    EXPECT_FLOAT_EQ(value, 5);
    Tween::StopAll(&target);
    Step(5);
    EXPECT_FLOAT_EQ(value, 5);
    EXPECT_EQ(ends, 0);
    EXPECT_FALSE(moving.IsRunning());
}

TEST_F(TweenTest, YoyoLoopReturnsToStart) {
    Move(1).BackAndForth(2);
    Step(1.25);
    EXPECT_FLOAT_EQ(value, 7.5f);
    Step(1);
    EXPECT_FLOAT_EQ(value, 0);
    EXPECT_EQ(ends, 1);
}
}
