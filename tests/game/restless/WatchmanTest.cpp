// The Watchman must report every kind of fault, or the random play tests would always pass.
#include "tests/game/restless/Watchman.h"

#include "game/save/DataController.h"
#include "game/shell/popups/QueueShowManager.h"
#include "game/shell/popups/UIHolder.h"
#include "tests/support/GameTest.h"

namespace {
struct Fault {
    // GoogleTest finds this function by the argument's type and prints the name instead of the
    // bytes of the struct.
    friend void PrintTo(const Fault& fault, std::ostream* out) { *out << fault.name; }
    const char* name;
    void (*happen)();  // called before every check
    const char* message;
};

// Keeps the strings allocated, so that memory grows by 1 MB per round.
PerRun<std::vector<std::string>> hoard;

const Fault faults[] = {
    {"Error", [] { LogError("oh"); }, "an error was logged: oh"},
    {"NegativeAmount", [] { DataController::Data().inventory.front()->count = -1; }, "the player has -1"},
    {"Objects", [] { Scenes::Active()->NewObject("Litter"); }, "Litter keeps growing"},
    {"Memory", [] { hoard->emplace_back(1 << 20, 'x'); }, "memory has grown"},
    {"Queue", [] { QueueShowManager::Instance()->Show("nothing", {}, [] { return false; }); }, "stuck behind the queued popup nothing"},
    {"BlockedTouch", [] { UIHolder::Instance()->SetTouchBlocked(true); }, "stuck behind something that hides or covers the HUD"},
};

class WatchmanTest : public GameTest, public testing::WithParamInterface<Fault> {};
}

TEST_P(WatchmanTest, ReportsFault) {
    StartGameAt({});
    Watchman watchman;
    const auto watch = [&] {
        // The 60 rounds cover 600 s of game time. That exceeds the 240 s after which a blocked
        // island is reported and the 13 counts, 20 s apart, that growing objects need.
        for (int round = 0; round < 60; ++round) {
            GetParam().happen();
            Step(10);
            watchman.Inspect(errors);
        }
    };
    // The matcher itself calls the function, so it is passed uncalled. The message needs to
    // contain only the given part.
    EXPECT_THAT(watch, testing::ThrowsMessage<GameError>(testing::HasSubstr(GetParam().message)));
}

// The empty first argument omits the prefix. The names become parts of test names, so they must be
// unique and consist of letters, digits or underscores.
INSTANTIATE_TEST_SUITE_P(, WatchmanTest, testing::ValuesIn(faults), [](const auto& info) { return info.param.name; });
