// The helpers (characters who work for the player) on the home island.
#include "game/characters/CharacterController.h"
#include "game/island/CameraController.h"
#include "game/island/CloudManager.h"
#include "game/island/GridBuildSystem.h"
#include "game/island/IsometricPathFinding.h"
#include "game/island/MapManager.h"
#include "game/save/player/DataWrapperCharacter.h"
#include "tests/support/GameTest.h"

namespace {
class HelpersTest : public GameTest {
protected:
    HelpersTest() {
        StartNewGame();
        PlayUntil([this] { return !Exists("Curtain"); });
    }
    static Handle<Character> Helper(CharacterName name) { return CharacterController::Instance()->GetCharacter(name); }
    static void Put(CharacterName name, Vector2Int cell) { Helper(name)->Teleport(GridBuildSystem::CellToWorld(cell)); }
    void TapGround(Vector2Int cell) { TapAt(Camera::Main()->WorldToScreen(GridBuildSystem::CellToWorld(cell))); }
};
}

TEST_F(HelpersTest, TapOnGroundMovesNearestHelper) {
    DataWrapperCharacter::UnlockCharacter(CharacterName::Sandra);
    FindByName("Sandra")->SetActive(true);  // as if she had joined
    Play(100ms);
    Put(CharacterName::Peter, {-2, -29});
    Put(CharacterName::Sandra, {-10, -29});
    TapGround({-5, -29});
    Play(3s);
    EXPECT_EQ(Helper(CharacterName::Peter)->CellPos(), Vector2Int(-5, -29));
    EXPECT_EQ(Helper(CharacterName::Sandra)->CellPos(), Vector2Int(-10, -29));
}

TEST_F(HelpersTest, HelpersDoNotEnterLockedZone) {
    const Vector2Int closed{-6, -10};
    CloudManager::Instance()->CheckCloudActive(closed, 5);
    CameraController::Instance()->MoveTo(GridBuildSystem::CellToWorld(closed), 0.1f);
    Play(500ms);
    const Vector2Int before = Helper(CharacterName::Peter)->CellPos();
    TapGround(closed);
    EXPECT_TRUE(Exists("Notify"));
    Play(1s);
    EXPECT_EQ(Helper(CharacterName::Peter)->CellPos(), before);
}

TEST_F(HelpersTest, IdleHelperStrollsWithinItsZone) {
    const Handle<Character> peter = Helper(CharacterName::Peter);
    std::set<std::pair<int, int>> visited;
    for (int second = 0; second < 60; ++second) {
        Play(1s);
        const Vector2Int cell = peter->CellPos();
        visited.insert({cell.x, cell.y});
        EXPECT_EQ(MapManager::Instance()->GetZone(cell), 0);
        EXPECT_TRUE(IsometricPathFinding::Instance()->IsTileMoveable(cell)) << cell.x << "," << cell.y;
    }
    EXPECT_GT(visited.size(), 5u);
}
