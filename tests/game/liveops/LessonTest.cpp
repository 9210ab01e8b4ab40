// The first lesson of each event is played to its end by somebody who taps where the hand is.
#include <fstream>

#include "game/catalog/events/LiveopsLine.h"
#include "game/shell/RunningTutorial.h"
#include "game/story/TutorialController.h"
#include "tests/support/WithLiveops.h"

// All of the line, whatever comes to it, but for the board of dice, where one also throws.
static std::vector<std::string> EventsOfTheLine() {
    std::ifstream file("content/texts/Config/ConfigLoopLiveops.json");
    const auto lines = FromJson<std::vector<LiveopsLine>>(std::string(std::istreambuf_iterator(file), {}));
    std::vector<std::string> events;
    for (const LiveopsDelay& event : lines.at(0).events)
        if (event.id != "liveops_dice") events.push_back(event.id);
    return events;
}

class LessonTest : public LiveopsTest, public testing::WithParamInterface<std::string> {};
INSTANTIATE_TEST_SUITE_P(, LessonTest, testing::ValuesIn(EventsOfTheLine()), [](const auto& info) { return info.param; });

TEST_P(LessonTest, LeadsThroughThePopup) {
    StartWith(GetParam());
    TutorialController::Instance()->ActivateTut("tt_" + std::string(LiveopsLine::NameOf(GetParam())));
    for (const std::string step : {"Icon", "Way", "Prize"}) {
        Await(step + "/Content/Spot");
        Play(1s);
        Tap(step + "/Content/Spot");
    }
    Play(3s);
    EXPECT_FALSE(RunningTutorial::Any());
    EXPECT_THAT(errors, testing::IsEmpty());
}
