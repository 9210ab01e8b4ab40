#include "minigames/brickbreak/BrickEdition.h"
#include "minigames/brickbreak/LevelUpUIView.h"
#include "tests/screens/ScreenTest.h"
#include "tests/support/BrickChoice.h"
#include "tests/support/WithMinigames.h"

namespace {
class BrickScreenTest : public WithMinigames<ScreenTest> {};
}

SCREENS_WITH(BrickScreenTest, Brick) {
    ScheduleEvent("brick_break");
    StartGameAt({.level = 8});
    AwaitRun();
    auto& brick = dynamic_cast<BrickEdition&>(Editions::Get("brick_break"));
    OpenMinigame("Brick");
    PictureAndTap<"BreakABrick">();
    PictureAndTap<"SeeTheEggs">();
    PictureAndTap<"SeeTheRocket">();
    PictureAndTap<"SeeTheMilestones">();
    Press("MilestoneInfoUI/Panel/Close");
    AwaitGone("MilestoneInfoUI");
    for (int level = 1; level <= BrickBreak::lastLevel; ++level) {
        brick.CheatSetLevel(level);
        brick.PrepareWall();
        // Breaks some bricks, so that the eggs are visible.
        auto& wall = brick.Record().currentLevelState;
        for (BrickBreak::EggInfo& egg : wall.eggsInLevel) {
            if (egg.bricksOverlay.size() < 2) continue;
            std::ranges::find(wall.bricksInBoard, egg.bricksOverlay.front(), &BrickBreak::BrickInfo::position)->state = 0;
            egg.bricksOverlay.erase(egg.bricksOverlay.begin());
        }
        MinigameBoard::Current()->Rebuild();
        Picture<"Board">("wall_" + std::to_string(level), 200ms);
    }
    brick.CheatSetLevel(8);
    brick.PrepareWall();
    while (brick.Charge() + 1 < brick.RocketsOf(8).blockPerFullProgress) brick.Strike(BrickChoice::Choose(brick, false));
    MinigameBoard::Current()->Rebuild();
    const Vector2Int cell = BrickChoice::Choose(brick, false);
    Press("Wall/Brick_" + std::to_string(cell.x * brick.Record().currentLevelState.boardSize + cell.y));
    Play(1050ms);
    Picture<"Board">("launch", 0ms);
    AwaitThat([] { return MinigameBoard::Current()->IsAtRest(); }, "the rockets to land");
    Press("Board/Ladder");
    Picture<"MilestoneInfoUI">("prizes", 2s);
    Press("MilestoneInfoUI/Panel/Close");
    AwaitGone("MilestoneInfoUI");
    LevelUpUIView::Instance()->UpdateView(7);
    Picture<"LevelUpUIView">();
}
