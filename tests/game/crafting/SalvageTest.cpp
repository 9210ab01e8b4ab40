#include "game/catalog/items/ConfigWrapperLevel.h"
#include "game/crafting/salvage/Salvage.h"
#include "game/crafting/salvage/SalvageSlotCrafting.h"
#include "game/crafting/salvage/SalvageUI.h"
#include "game/save/DataController.h"
#include "game/save/island/DataWrapperBuilding.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/shell/popups/QueueShowManager.h"
#include "game/story/TutorialController.h"
#include "tests/game/crafting/WorkshopTest.h"

using testing::IsEmpty;
using testing::SizeIs;

namespace {
class SalvageTest : public WorkshopTest {
protected:
    void StartWithReadySalvage() {
        StartGameWithPlaced("b_17", {.level = 12});
        Visit("b_17");
        DragCard("t_69");
        Wait(20min);
    }
    int Gifts() const { return Owned("m_24") + Owned("m_23") + Owned("s_01"); }
    void OpenGift() {
        Await("PopupGift");
        Play(3200ms);
        TapAt({640, 100});
        AwaitGone("PopupGift");
    }
};
}

TEST_F(SalvageTest, OnlyFirstSalvageIsFreeAndItsBubbleOpensGift) {
    StartWithReadySalvage();
    DragCard("t_69");
    EXPECT_THAT(TimesLeft("b_17"), SizeIs(1));
    Leave("SalvageUI");
    Tap("b_17/Bubbles/Row/Bubble");
    OpenGift();
    const int gifts = Gifts();
    EXPECT_GT(gifts, 0);
    Tap("SalvageUI/Panel/Close");
    EXPECT_FALSE(Exists("SalvageUI"));
    Restart();
    EXPECT_EQ(Gifts(), gifts);
    EXPECT_THAT(TimesLeft("b_17"), IsEmpty());
}

TEST_F(SalvageTest, SalvageThatRaisesLevelPaysAfterRestart) {
    StartWithReadySalvage();
    DataController::Data().exp = ConfigWrapperLevel::GetLevelData(12)->expNeed - 1;
    Tap("Slots/t_69/Ready");
    EXPECT_EQ(DataWrapperInfo::Level(), 13);
    Restart();
    Play(1s);
    EXPECT_GT(Gifts(), 0);
}

TEST_F(SalvageTest, FullInventoryBlocksCollectingExceptInTutorial) {
    StartWithReadySalvage();
    DataWrapperItem::AddItem("m_21", DataWrapperInfo::MaxInventory());
    Tap("Slots/t_69/Ready");
    EXPECT_THAT(TimesLeft("b_17"), SizeIs(1));
    SalvageUI::Instance()->Slots().front()->Get<SalvageSlotCrafting>()->HarvestOnTut();
    OpenGift();
    EXPECT_EQ(Owned("m_24"), 1);
}

TEST_F(SalvageTest, TutorialLeadsThroughFirstSalvage) {
    StartGameWithPlaced("b_17", {.level = 10, .quests = {"q10_03"}});
    std::erase(DataController::Data().tutorials, "tt_salvage");
    PlayerPrefController::SkipTutorial = false;
    TutorialController::Instance()->Show("tt_salvage");
    bool hasNextSpoken = false;
    QueueShowManager::Instance()->Show("talk", [&] { hasNextSpoken = true; }, &QueueCommand::AutoTrueDelegate);
    for (const std::string step : {"Yard", "Pack", "Unpack"}) {
        Await(step + "/Content/Spot");
        Play(300ms);
        Tap(step + "/Content/Spot");
    }
    Await("PopupGift");
    Play(1s);
    EXPECT_FALSE(hasNextSpoken) << "the next dialog must wait until the gift is closed";
    OpenGift();
    Play(1s);
    EXPECT_TRUE(hasNextSpoken);
    EXPECT_THAT(DataController::Data().tutorials, testing::Contains("tt_salvage"));
    Restart();
    EXPECT_EQ(Owned("m_24"), 1);
}

TEST_F(SalvageTest, GiftsAreDrawnByTheirRates) {
    StartNewGame();
    std::map<std::string, int> drawn;
    for (int i = 0; i < 4000; ++i) ++drawn[Salvage::CalculateReward(CraftState("t_69")).front().id];
    EXPECT_NEAR(drawn["m_24"], 2000, 160);
    EXPECT_NEAR(drawn["m_23"], 1200, 160);
    EXPECT_NEAR(drawn["s_01"], 800, 160);
}
