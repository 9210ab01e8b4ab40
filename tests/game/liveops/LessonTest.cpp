// The first lesson of each event is played to its end by somebody who taps where the hand is.
#include "game/shell/RunningTutorial.h"
#include "game/story/TutorialController.h"
#include "tests/support/WithLiveops.h"

class LessonTest : public LiveopsTest, public testing::WithParamInterface<std::pair<const char*, const char*>> {};
INSTANTIATE_TEST_SUITE_P(, LessonTest,
                         testing::Values(std::pair{"liveops_exp", "tt_liveops_exp"}, std::pair{"liveops_craft", "tt_liveops_crafting"},
                                         std::pair{"liveops_explore", "tt_liveops_explore"},
                                         std::pair{"liveops_ranking_exp", "tt_liveops_ranking_exp"},
                                         std::pair{"liveops_leaderboard_level", "tt_liveops_leaderboard_level"}),
                         [](const auto& info) { return std::string(info.param.first); });

TEST_P(LessonTest, LeadsThroughThePopup) {
    StartWith(GetParam().first);
    TutorialController::Instance()->ActivateTut(GetParam().second);
    for (const std::string step : {"Icon", "Way", "Prize"}) {
        Await(step + "/Content/Spot");
        Play(1s);
        Tap(step + "/Content/Spot");
    }
    Play(3s);
    EXPECT_FALSE(RunningTutorial::Any());
    EXPECT_THAT(errors, testing::IsEmpty());
}
