#include "game/shell/popups/QueueShowManager.h"

#include "tests/support/RunTest.h"

namespace {
struct QueueShowManagerTest : RunTest {
    // Returns a command that logs the name. The popup stays open for one more frame.
    auto Popup(const std::string& name) {
        return [this, name] {
            log += name;
            openUntil = Clock::FrameNumber() + 2;
        };
    }
    std::function<bool()> IsClosed() {
        return [this] { return Clock::FrameNumber() >= openUntil; };
    }

    std::string log;
    std::uint64_t openUntil = 0;
    QueueShowManager& queue = Scenes::Make("MAP_1").NewObject("Queue").Add<QueueShowManager>();
};

TEST_F(QueueShowManagerTest, PopupsAreShownInRequestedOrder) {
    queue.ShowLast("L", Popup("L"), IsClosed());
    queue.Show("A", Popup("A"), IsClosed());
    queue.Show("B", Popup("B"), IsClosed());
    queue.ShowLast("M", Popup("M"), IsClosed());
    Step();  // L waits for the others
    Step();
    EXPECT_EQ(log, "A");
    queue.ShowFirst("C", Popup("C"), IsClosed());
    EXPECT_TRUE(queue.Exists([](const QueueCommand& command) { return command.name == "B"; }));
    for (int i = 0; i < 20; ++i) Step();
    EXPECT_EQ(log, "ACBML");
    EXPECT_FALSE(queue.Exists([](const QueueCommand&) { return true; }));
}

TEST_F(QueueShowManagerTest, StuckPopupBlocksQueueUntilForceCompleted) {
    queue.Show("stuck", {}, [] { return false; });
    queue.Show("A", Popup("A"), &QueueCommand::AutoTrueDelegate);
    Play(1s);
    EXPECT_EQ(log, "");
    queue.ForceCompleteCurrentCommand();
    Step();
    EXPECT_EQ(log, "A");
    EXPECT_THROW(QueueCommand("untested", {}, {}), WrongValueError);
}

TEST_F(QueueShowManagerTest, ThrowingConditionCountsAsFinished) {
    queue.Show("broken", {}, []() -> bool { throw GameError("gone"); });
    queue.Show("A", Popup("A"), &QueueCommand::AutoTrueDelegate);
    for (int i = 0; i < 3; ++i) Step();
    EXPECT_EQ(log, "A");
}
}
