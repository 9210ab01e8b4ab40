// Tutorials point at the events' icons by name. Each name must have its icon.
#include "game/shell/EventTutorialActions.h"
#include "tests/support/GameTest.h"

using EventActionsTest = GameTest;

TEST_F(EventActionsTest, EveryIconCanBePointedAt) {
    StartGameAt({});
    for (const std::string icon : {"LiveopsExp", "LiveopsCrafting", "LiveopsExplore", "LiveopsRankingExp", "LiveopsLeaderboardLevel",
                                   "LiveopsDice", "LiveopsDiceNoel", "MinigameSmash", "FindGamePearl", "EggMiner"}) {
        int pointed = 0;
        for (const auto& event : Scenes::FindAll<EventTutorialActions>(true))
            event->PerformTutorialAction("Assign" + icon + "Icon", [&](SceneObject&) { ++pointed; });
        EXPECT_EQ(pointed, 1) << icon;
    }
}
