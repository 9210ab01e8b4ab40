// Helpers join the player and introduce themselves.
#include "game/characters/CharacterController.h"
#include "game/save/DataController.h"
#include "game/save/player/DataWrapperCharacter.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/shell/popups/QueueShowManager.h"
#include "tests/support/GameTest.h"

namespace {
class ArrivalTest : public GameTest {
protected:
    static Character& Helper(CharacterName name) { return *CharacterController::Instance()->GetCharacter(name); }

    void Hear(const std::string& dialog) {
        Await("Speech/Line", Strings::Get(dialog + "_1"));
        Press("Box/Skip");
        AwaitGone("Speech/Line");
    }
};
}

TEST_F(ArrivalTest, SandraJoinsAfterLevelFourPopupAndHarvestsBushes) {
    StartGameAt({.level = 3});
    EXPECT_FALSE(Exists("Sandra"));
    while (DataWrapperInfo::Level() < 4) DataWrapperInfo::AddExp(10);
    Await("LevelupUI/Close");
    EXPECT_FALSE(DataWrapperCharacter::IsCharacterUnlocked(CharacterName::Sandra));
    Tap("LevelupUI/Close");
    AwaitThat([&] { return Exists("Sandra"); }, "Sandra to appear");
    Play(1s);
    EXPECT_LT((Helper(CharacterName::Sandra).Position() - Helper(CharacterName::Peter).Position()).XY().Length(), 3);
    Hear("d_sandra_joins");
    EXPECT_FALSE(Exists("Edwin"));

    Look("r_20 at -4,-27");
    Press("r_20 at -4,-27");
    Play(500ms);
    Press("HarvestBubble/Bubble");
    EXPECT_TRUE(Helper(CharacterName::Sandra).IsHarvesting());
    EXPECT_FALSE(Helper(CharacterName::Peter).IsHarvesting());
    EXPECT_THAT(errors, testing::IsEmpty());
}

TEST_F(ArrivalTest, SandraSpeaksBeforeQueuedPopups) {
    StartGameAt({.level = 3});
    while (DataWrapperInfo::Level() < 4) DataWrapperInfo::AddExp(10);
    bool hasNextBegun = false;
    QueueShowManager::Instance()->Show("next", [&] { hasNextBegun = true; }, QueueCommand::AutoTrueDelegate);
    Press("LevelupUI/Close");
    Await("Speech/Line", Strings::Get("d_sandra_joins_1"));
    EXPECT_FALSE(hasNextBegun);
    Hear("d_sandra_joins");
    Play(1s);
    EXPECT_TRUE(hasNextBegun);
}

TEST_F(ArrivalTest, MissedHelpersJoinOnceAtNextStart) {
    StartGameAt({.level = 20,
                 .changeSave = [](GameData& data) { data.unlockCharacter = {int(CharacterName::Peter), int(CharacterName::Grayson)}; }});
    Hear("d_edwin_joins");
    Hear("d_sandra_joins");
    Restart();
    Play(6s);
    EXPECT_TRUE(Exists("Sandra"));
    EXPECT_TRUE(Exists("Edwin"));
    EXPECT_FALSE(Exists("Nylah"));
    EXPECT_FALSE(Exists("Speech/Line"));
    EXPECT_THAT(errors, testing::IsEmpty());
}

TEST_F(ArrivalTest, GraysonIntroducesHimselfAtNextStartIfPlayerLeavesBefore) {
    StartGameAt({.level = 14, .changeSave = [](GameData& data) { data.unlockCharacter.push_back(int(CharacterName::Sandra)); }});
    while (DataWrapperInfo::Level() < 15) DataWrapperInfo::AddExp(100);
    Await("LevelupUI/Close");
    Restart();
    AwaitThat([&] { return Exists("Grayson"); }, "Grayson to appear");
    Play(1s);
    Restart();
    Hear("ds_nhanvatma");
    Restart();
    Play(6s);
    EXPECT_TRUE(Exists("Grayson"));
    EXPECT_FALSE(Exists("Speech/Line"));
}
