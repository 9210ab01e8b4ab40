// Plays the tutorial of each event to its end, by tapping where its hand points.
#include <fstream>

#include "game/catalog/events/LiveopsLine.h"
#include "game/shell/RunningTutorial.h"
#include "game/story/TutorialController.h"
#include "tests/support/WithLiveops.h"

// All events of the first line, except the dice board: its tutorial includes a throw, and has its own test.
static std::vector<std::string> EventsOfTheLine() {
    std::ifstream file("content/texts/Config/ConfigLoopLiveops.json");
    const auto lines = FromJson<std::vector<LiveopsLine>>(std::string(std::istreambuf_iterator(file), {}));
    std::vector<std::string> events;
    for (const LiveopsDelay& event : lines.at(0).events)
        if (event.id != "liveops_dice") events.push_back(event.id);
    return events;
}

class LineTutorialTest : public LiveopsTest {
protected:
    void Follow(const std::string& event) {
        StartWith(event);
        TutorialController::Instance()->ActivateTut("tt_" + std::string(LiveopsLine::NameOf(event)));
        for (const std::string step : {"Icon", "Way", "Prize"}) {
            Await(step + "/Content/Spot");
            Play(1s);
            Tap(step + "/Content/Spot");
        }
        Play(3s);
        EXPECT_FALSE(RunningTutorial::Any());
    }
};
class EventTutorialTest : public LineTutorialTest, public testing::WithParamInterface<std::string> {};
using MapTutorialTest = LineTutorialTest;
INSTANTIATE_TEST_SUITE_P(, EventTutorialTest, testing::ValuesIn(EventsOfTheLine()), [](const auto& info) { return info.param; });

TEST_P(EventTutorialTest, TutorialLeadsThroughPopup) {
    Follow(GetParam());
    EXPECT_THAT(errors, testing::IsEmpty());
}

TEST_F(MapTutorialTest, TutorialEndsByShowingLastChest) {
    Follow("liveops_explore");
    EXPECT_TRUE(Exists("Ground/Gifts"));
    EXPECT_TRUE(CanBeTapped(*FindByName("Chests/Chest10")));
    TapAt({640, 700});
    Play(1s);
    EXPECT_TRUE(CanBeTapped(*FindByName("Chests/Chest1"))) << "the map scrolls back to the player's position";
}
