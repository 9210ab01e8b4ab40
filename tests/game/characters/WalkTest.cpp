// How helpers walk, run and take shortcuts.
#include "game/characters/CharacterController.h"
#include "game/core/MessageManager.h"
#include "game/island/GridBuildSystem.h"
#include "game/island/MapManager.h"
#include "tests/support/GameTest.h"

namespace {
class WalkTest : public GameTest {
protected:
    WalkTest() {
        StartNewGame();
        Play(1s);
    }
    Character& Peter() { return *CharacterController::Instance()->GetCharacter(CharacterName::Peter); }
    // A path through the village: 16 cells east, then back in the next row.
    static Character::Path Way(int points) {
        Character::Path path;
        for (int i = 0; i < points; ++i) path.push_back(i < 16 ? Vector2Int{-14 + i, -28} : Vector2Int{1 - (i - 16), -27});
        return path;
    }
    void Go(const Character::Path& path, bool isMining, bool forceWalk) {
        Peter().Teleport(GridBuildSystem::CellToWorld(path.front()));
        hasArrived = false;
        Peter().Move(path, [this] { hasArrived = true; }, isMining, forceWalk);
    }
    float WayIn(std::chrono::duration<double> time) {
        const Vector2 before = Peter().Position().XY();
        Play(time);
        return (Peter().Position().XY() - before).Length();
    }
    bool hasArrived = false;
};
}

TEST_F(WalkTest, HelperRunsLongPathsAndPathsToWork) {
    struct Case {
        int points;
        bool isMining, forceWalk, runs;
    };
    for (const Case& way :
         {Case{20, false, false, false}, Case{21, false, false, true}, Case{21, false, true, false}, Case{4, true, false, true}}) {
        Go(Way(way.points), way.isMining, way.forceWalk);
        EXPECT_EQ(WayIn(500ms) > 1, way.runs) << way.points << " points";
    }
}

TEST_F(WalkTest, HelperSkipsPartOfLongPathToWork) {
    Go(Way(15), true, false);
    EXPECT_EQ(Peter().CellPos(), Way(15).front());
    Go(Way(16), true, false);
    EXPECT_EQ(Peter().CellPos(), Way(16)[11]);
    Play(2s);
    EXPECT_TRUE(hasArrived);

    for (int job = 0; job < 4; ++job) Peter().SubscribeHarvestCommand({{"ss_000", 1}, [] { return false; }, {}});
    Step();
    Step();
    ASSERT_EQ(Peter().HarvestQueueCount(), 3);
    Go(Way(8), true, false);
    EXPECT_EQ(Peter().CellPos(), Way(8)[3]) << "with three jobs in the queue, the helper skips a part of the path";
}

TEST_F(WalkTest, HelperUnderPlacedBuildingStillArrives) {
    Go(Way(4), false, true);
    Play(200ms);
    const Handle<GridObject> house = MapManager::Instance()->GetBuildingById<GridObject>("b_02");
    Peter().Object().SetPosition(house->WorldPos());
    MessageManager::SendMessage({QenMessageType::OnExitMovingState, house});
    Play(3s);
    EXPECT_TRUE(hasArrived);
}

TEST_F(WalkTest, DisplacedHelperResumesItsJob) {
    int sent = 0;
    Peter().SubscribeHarvestCommand({{"ss_000", 1},
                                     [] { return false; },
                                     [&] {
                                         ++sent;
                                         Go(Way(10), true, false);
                                     }});
    Play(500ms);
    ASSERT_EQ(sent, 1);
    Peter().PlaceAt(GridBuildSystem::CellToWorld({-5, -28}));
    Play(500ms);
    EXPECT_EQ(sent, 2);
}
