/*
 * Tests the hand-shaped hints that point at a button until the player has followed them once. The
 * fixture starts a new game with one quest completed. Tests open the panel for missing resources,
 * which brings a hint of its own, and check when hints appear, hide and go for good.
 */
#include "game/save/player/DataWrapperTutorialDialog.h"
#include "game/save/quests/DataWrapperQuest.h"
#include "game/shell/hints/PassiveTutorialObject.h"
#include "game/shell/missing/ResourceMissingMultiple.h"
#include "tests/support/GameTest.h"

namespace {
struct HintTest : GameTest {
    HintTest() {
        StartNewGame();
        DataWrapperQuest::CompleteQuest("q2_09");
    }
    void LackSomething() {
        ResourceMissingMultiple::Instance()->Init({{"m_21", 2}, {"m_22", 1}}, {}, {}, {}, "craft_t_01");
        Play(500ms);
    }
    void TapAndWait(std::string_view name) {
        Tap(name);
        Play(500ms);
    }
};

TEST_F(HintTest, HintReturnsWithPanelUntilItIsFollowed) {
    LackSomething();
    EXPECT_TRUE(Exists("Element1/Find/Hint/Hand"));
    TapAndWait("ResourceMissingMultiple/Panel/Close");
    // Closing the panel does not count as following the hint, so it returns next time. Pressing
    // Find does.
    EXPECT_FALSE(FindByName("Element1/Find/Hint"));

    LackSomething();
    EXPECT_TRUE(Exists("Element1/Find/Hint/Hand"));
    TapAndWait("Element1/Find");
    LackSomething();
    EXPECT_FALSE(Exists("Element1/Find/Hint"));
}

TEST_F(HintTest, HintHidesBehindPopupAndCompletionRemovesAllCopies) {
    SceneObject& hud = *FindByName("UIPlay");
    // Two copies of one hint and one of another: completion must remove both copies and leave the
    // third.
    const auto first = PassiveTutorialObject::Spawn(Hint::sickle, hud), second = PassiveTutorialObject::Spawn(Hint::sickle, hud);
    const auto other = PassiveTutorialObject::Spawn(Hint::openChest, hud);
    LackSomething();
    // Behind a popup only the hand is hidden. The hint itself stays and shows its hand again
    // later.
    EXPECT_FALSE(other->Object().Find("Hand")->IsActive());
    TapAndWait("ResourceMissingMultiple/Panel/Close");

    DataWrapperTutorialDialog::CompletePassiveTutorial(Hint::sickle);
    EXPECT_FALSE(first || second);
    EXPECT_TRUE(other->Object().Find("Hand")->IsActive());
}
}
