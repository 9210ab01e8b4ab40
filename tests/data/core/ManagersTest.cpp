/*
 * Checks the staged start of managers. Static registrations make four small managers known by
 * name, Managers::Start receives groups of these names, and each Step or Play lets the start
 * proceed. Managers append their name and frame number to a shared string, which shows both order
 * and timing.
 */
#include "game/core/Managers.h"

#include "tests/support/RunTest.h"

namespace {
std::string initialized;

struct First : GameManager {
    void Initialize() override { initialized += "First" + std::to_string(Clock::FrameNumber()) + " "; }
};
struct Second : GameManager {
    // Writes "alone" if First cannot be obtained, so the expected text also proves that earlier
    // groups are available.
    void Initialize() override { initialized += GetManager<First>() ? "Second" + std::to_string(Clock::FrameNumber()) + " " : "alone"; }
};
struct Third : GameManager {
    void Initialize() override { initialized += "Third" + std::to_string(Clock::FrameNumber()) + " "; }
};
struct Broken : GameManager {
    void Initialize() override { throw GameError("no texts"); }
};
const ManagerRegistration<First> first("First");
const ManagerRegistration<Second> second("Second");
const ManagerRegistration<Third> third("Third");
const ManagerRegistration<Broken> broken("Broken");

struct ManagersTest : RunTest {
    // The string is global and would otherwise carry over from the test before.
    ManagersTest() { initialized.clear(); }
};

TEST_F(ManagersTest, OneGroupStartsPerFrame) {
    Step();  // the frame in which the start-up scene appears
    Managers::Start({{{"First"}}, {{"Second"}}, {{"Third"}}});
    // The first group is initialized within Start itself, still in frame 1.
    EXPECT_EQ(initialized, "First1 ");
    // The last group runs in frame 3, but completion is reported only in frame 5; until then
    // HasInit must stay false.
    for (int frame = 2; frame <= 5; ++frame) {
        EXPECT_FALSE(Managers::HasInit());
        Step();
    }
    EXPECT_EQ(initialized, "First1 Second2 Third3 ");
    EXPECT_TRUE(Managers::HasInit());
}

TEST_F(ManagersTest, FailingManagerIsNamedAndStartDoesNotComplete) {
    Managers::Start({{{"Broken", "First"}}});
    Play(1s);
    EXPECT_FALSE(Managers::HasInit());
    EXPECT_THAT(Managers::Failure(), testing::HasSubstr("Broken: no texts"));
    // First is in the same group after Broken and is not initialized once Broken has thrown.
    EXPECT_EQ(initialized, "");
}

TEST_F(ManagersTest, ManagerListedTwiceIsRejected) { EXPECT_THROW(Managers::Start({{{"First"}}, {{"First"}}}), ContentError); }
}
