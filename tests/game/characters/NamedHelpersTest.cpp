// Special behaviour of single helpers, and the arrow that points at places.
#include "game/characters/CharacterController.h"
#include "game/core/MessageManager.h"
#include "game/island/GridBuildSystem.h"
#include "game/save/DataController.h"
#include "game/save/player/DataWrapperCharacter.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/story/ArrowFind.h"
#include "tests/support/GameTest.h"

namespace {
class NamedHelpersTest : public GameTest {
protected:
    NamedHelpersTest() {
        StartNewGame();
        Play(1s);
    }
    static Character& Helper(CharacterName name) { return *CharacterController::Instance()->GetCharacter(name); }
};
}

TEST_F(NamedHelpersTest, GraysonJoinsAtLevelFifteenAndMovesToHisPlace) {
    DataController::Data().level = 14;
    EXPECT_FALSE(Exists("Grayson"));
    while (DataWrapperInfo::Level() < 15) DataWrapperInfo::AddExp(100);
    Press("LevelupUI/Close");
    Play(1s);
    ASSERT_TRUE(Exists("Grayson"));
    EXPECT_LT((FindByName("Grayson")->Position() - Helper(CharacterName::Peter).Position()).XY().Length(), 3);
    Play(2s);
    EXPECT_TRUE(DataWrapperCharacter::IsCharacterUnlocked(CharacterName::Grayson));
    EXPECT_EQ(TextOf("Speech/Line"), Strings::Get("ds_nhanvatma_1"));
    Tap("Box/Skip");
    Play(1s);
    EXPECT_EQ(Helper(CharacterName::Grayson).Position().XY(), Vector2(19, -17));
    EXPECT_THAT(errors, testing::IsEmpty());
}

TEST_F(NamedHelpersTest, ZachJoinsWhenHisQuestCompletes) {
    EXPECT_FALSE(Exists("Zach"));
    MessageManager::SendMessage({QenMessageType::OnCompleteQuest, std::string("q1_01")});
    EXPECT_FALSE(Exists("Zach"));
    MessageManager::SendMessage({QenMessageType::OnCompleteQuest, std::string("q7_02")});
    EXPECT_TRUE(Exists("Zach"));
    EXPECT_TRUE(DataWrapperCharacter::IsCharacterUnlocked(CharacterName::Zach));
}

TEST_F(NamedHelpersTest, RocksCanStillBeMinedAfterZachJoins) {
    DataWrapperCharacter::UnlockCharacter(CharacterName::Zach);
    Restart();
    AwaitGone("Curtain");
    Look("r_23 at -5,-21");
    Press("r_23 at -5,-21");
    Play(500ms);
    Tap("HarvestBubble/Bubble");
    Play(15s);
    EXPECT_FALSE(Exists("r_23 at -5,-21"));
}

TEST_F(NamedHelpersTest, EdwinWorksFromFiveCellsAway) {
    DataWrapperCharacter::UnlockCharacter(CharacterName::Edwin);
    FindByName("Edwin")->SetActive(true);  // as if he had joined
    Play(100ms);
    Character& edwin = Helper(CharacterName::Edwin);
    edwin.Teleport(GridBuildSystem::CellToWorld({-12, -29}));
    bool hasArrived = false;
    ASSERT_TRUE(edwin.MoveToArea({{-2, -29}}, [&] { hasArrived = true; }, true, false));
    Play(5s);
    EXPECT_TRUE(hasArrived);
    EXPECT_EQ(edwin.CellPos(), Vector2Int(-7, -29));

    hasArrived = false;
    ASSERT_TRUE(edwin.MoveToArea({{-5, -29}}, [&] { hasArrived = true; }, true, false));
    Play(1s);
    EXPECT_TRUE(hasArrived) << "Edwin is already close enough";
}

TEST_F(NamedHelpersTest, ArrowDisappearsFiveSecondsAfterLastShown) {
    const auto arrow = ArrowFind::Instance();
    arrow->Show(Vector2Int{-5, -29});
    Play(3s);
    arrow->Show(Vector2Int{-7, -29});
    EXPECT_EQ(arrow->SearchId(), "cell_(-7, -29)");
    Play(4900ms);
    EXPECT_TRUE(Exists("Arrow"));
    Play(200ms);
    EXPECT_FALSE(Exists("Arrow"));

    arrow->Show(Vector2Int{-5, -29});
    MessageManager::SendMessage({QenMessageType::OnOpenHarvestUI});
    EXPECT_FALSE(Exists("Arrow")) << "the arrow disappears when a harvest bubble opens";
}
