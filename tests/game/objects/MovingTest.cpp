#include "game/core/MessageManager.h"
#include "game/island/IsometricPathFinding.h"
#include "game/objects/moving/BuildingManager.h"
#include "game/objects/moving/MoveObjectUI.h"
#include "game/save/DataController.h"
#include "game/shell/popups/QueueShowManager.h"
#include "game/shell/touch/TouchInputHelper.h"
#include "tests/game/objects/BuildingWorkTest.h"

class MovingTest : public BuildingWorkTest {
protected:
    MovingTest() {
        StartGameAt({});
        home = Building("b_02").CurrentCellPos();
    }
    static bool IsAnythingLifted() { return BuildingManager::Instance()->IsMovingState(); }
    void Lift(std::string_view id) {
        HoldAt(LookAt(id), 1100ms);
        Play(400ms);
    }
    void DragBy(std::string_view name, Vector2Int cells) {
        const Camera& camera = *Camera::Main();
        const Vector2 from = ScreenPointOf(*FindByName(name));
        Drag(from, from + camera.WorldToScreen(CellToWorld(cells)) - camera.WorldToScreen({}), 4);
        Step();
    }
    // A step of one cell to where the lifted home fits.
    static Vector2Int FreeStep() {
        const GridBound area = Building("b_02").Area();
        for (const Vector2Int step : GridBound{{0, 0}, {1, 1}}.AllPositionNextTo())
            if (GridBuildSystem::Instance()->CanTakeArea({area.position + step, area.size})) return step;
        throw GameError("found no free place around the house");
    }
    Vector2Int home;
};

TEST_F(MovingTest, ConfirmedMoveIsSavedAndFreesOldCells) {
    Lift("b_02");
    const Vector2Int step = FreeStep();
    DragBy("b_02", step);
    Tap("MoveObjectUI/Panel/Yes");
    EXPECT_FALSE(IsAnythingLifted());
    EXPECT_FALSE(TouchInputHelper::Instance()->IsBlocked());
    EXPECT_TRUE(IsometricPathFinding::Instance()->IsTileMoveable(home + Vector2Int(1, 1)));
    EXPECT_FALSE(IsometricPathFinding::Instance()->IsTileMoveable(home + step + Vector2Int(1, 1)));
    Restart();
    EXPECT_EQ(Building("b_02").CurrentCellPos(), home + step);
}

TEST_F(MovingTest, FlickMovesLiftedBuilding) {
    Lift("b_02");
    const Vector2Int step = FreeStep();
    const Vector2 from = ScreenPointOf(*FindByName("b_02"));
    Flick(from, from + Camera::Main()->WorldToScreen(CellToWorld(step)) - Camera::Main()->WorldToScreen({}));
    EXPECT_EQ(Building("b_02").CurrentCellPos(), home + step);
}

TEST_F(MovingTest, EveryCancellationPutsBuildingBack) {
    const std::function<void()> ends[] = {
        [&] { Tap("MoveObjectUI/Panel/No"); },
        [&] { Visit("r_21 at -6,-25"); },
        [&] { MessageManager::SendMessage({QenMessageType::OnOpenTutorial}); },
        [&] { HoldAt(LookAt("b_03"), 700ms); },
    };
    for (const auto& end : ends) {
        Lift("b_02");
        DragBy("b_02", FreeStep());
        ASSERT_NE(Building("b_02").CurrentCellPos(), home);
        end();
        EXPECT_FALSE(IsAnythingLifted());
        EXPECT_EQ(Building("b_02").CurrentCellPos(), home);
        EXPECT_FALSE(GridBuildSystem::Instance()->IsTilePlaceable(home));
    }
}

TEST_F(MovingTest, FinishedHarvestDoesNotCancelMove) {
    DataController::Data().level = 4;  // from this level on the next resource is suggested
    Tap("r_21 at -6,-25");
    Play(500ms);
    Tap("HarvestBubble/Bubble");
    Lift("b_02");
    ASSERT_TRUE(IsAnythingLifted());
    ASSERT_TRUE(Exists("r_21 at -6,-25"));
    AwaitGone("r_21 at -6,-25");
    Play(1s);
    EXPECT_TRUE(IsAnythingLifted());
    EXPECT_FALSE(Exists("HarvestBubble"));
}

TEST_F(MovingTest, QueuedPopupsWaitUntilMoveEnds) {
    bool isShown = false;
    Lift("b_02");
    QueueShowManager::Instance()->Show("talk", [&] { isShown = true; }, QueueCommand::AutoTrueDelegate);
    Play(1s);
    EXPECT_FALSE(isShown);
    Tap("MoveObjectUI/Panel/Yes");
    Play(1s);
    EXPECT_TRUE(isShown);
}

TEST_F(MovingTest, MoveOntoAnotherBuildingCannotBeConfirmed) {
    Lift("b_02");
    const Vector2Int ontoTheGriller = Building("b_09").CurrentCellPos() - home + Vector2Int(1, 1);
    DragBy("b_02", ontoTheGriller);
    Tap("MoveObjectUI/Panel/Yes");
    ASSERT_TRUE(IsAnythingLifted());
    DragBy("b_02", Vector2Int() - ontoTheGriller);
    EXPECT_EQ(Building("b_02").CurrentCellPos(), home);
    Tap("MoveObjectUI/Panel/Yes");
    EXPECT_FALSE(IsAnythingLifted());
}

TEST_F(MovingTest, ShortHoldDragOrBlockedTouchLiftsNothing) {
    HoldAt(LookAt("b_02"), 800ms);
    Play(1s);
    EXPECT_FALSE(IsAnythingLifted());
    EXPECT_FALSE(Exists("MoveArrow"));

    const Vector2 from = LookAt("b_02");
    Drag(from, from + Vector2(200, 0), 90);
    EXPECT_FALSE(IsAnythingLifted());

    Play(1s);
    TouchInputHelper::Instance()->SubscribeTouchBlocker(*FindByName("Tutorials"));
    Lift("b_02");
    EXPECT_FALSE(IsAnythingLifted());
}

TEST_F(MovingTest, BuildingSiteCannotBeMovedUntilBuilt) {
    Lift("b_04");
    EXPECT_FALSE(IsAnythingLifted());
    EXPECT_FALSE(Exists("MoveArrow"));
    DataWrapperBuilding::GetBuildingState("b_04")->level = 1;
    Lift("b_04");
    EXPECT_TRUE(IsAnythingLifted());
}

TEST_F(MovingTest, NewBuildingSurvivesRestartUnlessCancelled) {
    const auto place = [&] {
        MoveableObject::StartPlacing("b_15", BuildingManager::GetGridObjectParent<BuildingObject>());
        Play(1100ms);
    };
    place();
    place();  // replaces the first one
    Tap("MoveObjectUI/Panel/No");
    EXPECT_FALSE(Exists("b_15"));
    EXPECT_EQ(LevelOf("b_15"), -1);

    place();
    Tap("MoveObjectUI/Panel/Yes");
    const Vector2Int cell = Building("b_15").CurrentCellPos();
    Restart();
    EXPECT_EQ(LevelOf("b_15"), 0);
    EXPECT_EQ(Building("b_15").CurrentCellPos(), cell);
}
