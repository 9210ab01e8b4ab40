// Crafting queues and order boards, and the records of animals, plots and decorations.
#include "game/save/island/DataWrapperAnimal.h"
#include "game/save/island/DataWrapperBuilding.h"
#include "game/save/island/DataWrapperDecoration.h"
#include "game/save/island/DataWrapperOrder.h"
#include "game/save/island/DataWrapperPlant.h"
#include "game/save/island/DataWrapperTool.h"
#include "game/save/player/DataWrapperStorage.h"
#include "game/save/quests/DataWrapperQuest.h"
#include "tests/data/DataTest.h"

namespace {
struct CraftingTest : DataTest {
    // A stock of 100 makes costs and refunds readable as the difference from 100.
    CraftingTest() { DataWrapperItem::AddItem("m_21", 100); }

    // Returns the queue with the seconds until each craft is finished, such as "t_01 600, t_02 900".
    static std::string Queue(std::string_view building = "b_04") {
        std::string text;
        for (const auto& craft : DataWrapperTool::GetCraftingItemsByBuildingId(building)) {
            if (!text.empty()) text += ", ";
            // Finished crafts show 0, because a finish time in the past is cut off there.
            text += craft->id + " " +
                    std::to_string(std::max<std::int64_t>(0, DataWrapperTool::GetFinishTime(*craft) - TimeManager::UnixTimeNow()));
        }
        return text;
    }
};

TEST_F(CraftingTest, QueuedItemsAreCraftedOneAfterAnother) {
    const auto axe = DataWrapperTool::CraftTool("t_01");
    const auto rope = DataWrapperTool::CraftTool("t_02");
    const auto second = DataWrapperTool::CraftTool("t_01");
    // t_01 takes 600 seconds and t_02 300, and each craft waits for the one before: 600, 600 +
    // 300, 900 + 600.
    EXPECT_EQ(Queue(), "t_01 600, t_02 900, t_01 1500");
    // Two t_01 at 2 pieces each and one t_02 at 1 cost 5.
    EXPECT_EQ(Owned("m_21"), 95);

    DataController::SaveData(true);
    // Crafting goes on while the game is closed, so 540 seconds come off each finish time.
    CloseFor(540s);
    EXPECT_EQ(Queue(), "t_01 60, t_02 360, t_01 960");
    // Keeps the crafts as they were queued. The indices below refer to this list, although the
    // real queue shrinks and changes its order.
    const auto queue = DataWrapperTool::GetCraftingItemsByBuildingId("b_04");
    DataWrapperTool::CancelCraftItem(queue[0]);
    EXPECT_EQ(Queue(), "t_02 300, t_01 900") << "the others move up by the remaining time of the cancelled craft";
    EXPECT_EQ(Owned("m_21"), 97);
    // queue[2] is the second t_01. It finishes at once although t_02 before it is still running.
    DataWrapperTool::ForceCompleteCraft(queue[2]);
    EXPECT_EQ(Queue(), "t_02 300, t_01 0");
    DataWrapperTool::ForceCompleteCraft(queue[1]);
    EXPECT_EQ(Queue(), "t_01 0, t_02 0");
    // Nothing unfinished is left ahead of it, so the new craft starts immediately.
    EXPECT_EQ(DataWrapperTool::CraftTool("t_02")->timeStampCreate, TimeManager::UnixTimeNow());
    // Sorting moves the running craft ahead of the finished ones.
    DataWrapperTool::SortCraftItemByBuildingId("b_04");
    EXPECT_EQ(Queue(), "t_02 300, t_01 0, t_02 0");
    DataWrapperTool::HarvestTool(queue[2], 2);
    EXPECT_EQ(Owned("t_01"), 2);
}

TEST_F(CraftingTest, ClockSetBackDoesNotDelayCrafts) {
    DataWrapperTool::CraftTool("t_01");
    DataWrapperTool::CraftTool("t_02");
    DataController::SaveData(true);
    // A negative duration sets the clock back by 31 hours. Unadjusted, the first craft would need
    // 600 + 111600 seconds; the remaining times must stay as they were.
    CloseFor(-31h);
    EXPECT_EQ(Queue(), "t_01 600, t_02 900");
    DataController::SaveData(true);
    // After the correction time counts normally again, and the added t_02 follows the last craft:
    // 360 + 300 = 660.
    CloseFor(540s);
    DataWrapperTool::CraftTool("t_02");
    EXPECT_EQ(Queue(), "t_01 60, t_02 360, t_02 660");
}

TEST_F(CraftingTest, ClockSetBackLeavesNoGapAfterFinishedCraft) {
    // The craft t_01 is made at hour 0 and the clock is moved back from hour 6. 3 hours lead to a
    // time after its creation, 7 hours to one before it.
    for (const std::chrono::hours setBack : {3h, 7h}) {
        // Both rounds share the game data, so crafts of the first must not remain in the queue.
        DataWrapperInfo::CurrentMap().toolStates.clear();
        DataWrapperTool::CraftTool("t_01");
        DataController::SaveData(true);
        CloseFor(6h);
        DataWrapperTool::CraftTool("t_02");
        DataWrapperTool::SortCraftItemByBuildingId("b_04");
        DataController::SaveData(true);
        CloseFor(-setBack);
        // t_02 needs its own 300 seconds only. Waiting for the finish time of t_01 as recorded
        // could otherwise put a gap before it.
        EXPECT_EQ(Queue(), "t_02 300, t_01 0");
    }
}

TEST_F(CraftingTest, CraftOutsideQueueCannotBeCancelledOrCollectedAgain) {
    // The test keeps these crafts after they have left the queue, in order to repeat the calls on
    // them.
    const auto cancelled = DataWrapperTool::CraftTool("t_01"), collected = DataWrapperTool::CraftTool("t_01");
    for (const bool isFirstTime : {true, false}) {
        // In the second round the three calls return false and must change nothing.
        EXPECT_EQ(DataWrapperTool::CancelCraftItem(cancelled), isFirstTime);
        EXPECT_EQ(DataWrapperTool::ForceCompleteCraft(collected), isFirstTime);
        EXPECT_EQ(DataWrapperTool::HarvestTool(collected, 1), isFirstTime);
    }
    EXPECT_EQ(Queue(), "");
    // Two crafts cost 4 and a single refund returned 2: 100 - 4 + 2 = 98.
    EXPECT_EQ(Owned("m_21"), 98);
    EXPECT_EQ(Owned("t_01"), 1);
}

TEST_F(CraftingTest, RefundOfCancelledCraftIsNotCountedAsReceived) {
    // The count is copied beforehand, as the refund might change the record itself.
    const int received = DataWrapperQuest::GetAchievement(AchievementType::ReceiveItem, "m_21")->count;
    DataWrapperTool::CancelCraftItem(DataWrapperTool::CraftTool("t_01"));
    EXPECT_EQ(Owned("m_21"), 100);
    EXPECT_EQ(DataWrapperQuest::GetAchievement(AchievementType::ReceiveItem, "m_21")->count, received);
}

TEST_F(CraftingTest, FullQueueAcceptsNoCraft) {
    for (int i = 0; i < 4; ++i) EXPECT_TRUE(DataWrapperTool::CraftTool("t_02"));
    // Four crafts fill b_04. The fifth is refused before payment, so only 4 pieces are gone.
    EXPECT_FALSE(DataWrapperTool::CraftTool("t_02"));
    EXPECT_EQ(Owned("m_21"), 96);
    // Adding states directly bypasses the limit of CraftTool, as overfull data would. Both queries
    // then return 3 of the 5.
    for (int i = 0; i < 5; ++i) DataWrapperInfo::CurrentMap().toolStates.push_back(std::make_shared<CraftState>("t_04"));
    EXPECT_EQ(DataWrapperTool::GetCraftingItemsByBuildingId("b_07").size(), 3u);
    EXPECT_EQ(DataWrapperTool::GetAllCraftStatesById("t_04").size(), 3u);
}

TEST_F(CraftingTest, HigherBuildingLevelCraftsFaster) {
    DataWrapperBuilding::GetBuildingState("b_04")->level = 2;
    DataWrapperTool::CraftTool("t_01");
    // Level 2 shortens 600 seconds to 450.
    EXPECT_EQ(Queue(), "t_01 450");
    const auto second = DataWrapperTool::CraftTool("t_01");
    DataWrapperTool::CraftTool("t_01");
    // The three crafts end at 450, 900 and 1350. The second has not begun, so the last moves up by
    // its duration of 450 and not by the 900 seconds left until its end.
    DataWrapperTool::CancelCraftItem(second);
    EXPECT_EQ(Queue(), "t_01 450, t_01 900") << "the next craft moves up only by the duration of the cancelled one";
    DataWrapperTool::CraftTool("t_04");
    // 33 % of 60 is 19.8; cut to 19, it leaves 60 - 19 = 41 seconds.
    EXPECT_EQ(Queue("b_07"), "t_04 41") << "33 % of a minute is rounded down to 19 seconds";
}

TEST_F(CraftingTest, OrderBoardAsksForDifferentObtainableItems) {
    DataWrapperOrder::RenewOrderSourceFirstTime("os_0");
    EXPECT_EQ(DataWrapperOrder::GetOrder("os_0", 0)->id, "first");
    // The flag is stored as text and turns to "false" with the first regular renewal.
    EXPECT_EQ(PlayerPrefController::IsFirstOrderSources.Get(), "true");

    DataWrapperBuilding::GetBuildingState("b_04")->level = 1;  // makes no food yet
    DataWrapperOrder::RenewOrderSource("os_0", false);
    EXPECT_EQ(PlayerPrefController::IsFirstOrderSources.Get(), "false");
    // The two easy orders may come in either order, so they are compared as a set.
    std::set<std::string> easy{DataWrapperOrder::GetOrder("os_0", 0)->id, DataWrapperOrder::GetOrder("os_0", 1)->id};
    EXPECT_EQ(easy, (std::set<std::string>{"wood", "crops"}));
    EXPECT_EQ(DataWrapperOrder::GetOrder("os_0", 2)->id, "axe");
    // The board has three places, and asking beyond them gives an empty result.
    EXPECT_FALSE(DataWrapperOrder::GetOrder("os_0", 3));

    DataWrapperOrder::ResetOrder("os_0", 2);
    EXPECT_EQ(DataWrapperOrder::GetOrder("os_0", 2)->id, "axe") << "no other item is available";
    // The level has to rise before the reset, because food becomes obtainable only then and can
    // replace the axe.
    DataWrapperBuilding::GetBuildingState("b_04")->level = 2;
    DataWrapperOrder::CompleteOrder("os_0", 2);
    EXPECT_EQ(DataWrapperOrder::GetTotalPointOfSource("os_0"), 5);
    DataWrapperOrder::ResetOrder("os_0", 2);
    EXPECT_EQ(DataWrapperOrder::GetOrder("os_0", 2)->id, "food");
    // Replacing the completed order takes its 5 points out of this total, while the point member
    // of the order source keeps them.
    EXPECT_EQ(DataWrapperOrder::GetTotalPointOfSource("os_0"), 0);
    EXPECT_EQ(DataWrapperOrder::GetOrderSource("os_0")->point, 5);
}

TEST_F(CraftingTest, AnimalsPlotsAndDecorationsAreStoredWithPlace) {
    EXPECT_EQ(DataWrapperAnimal::CreateAnimal("a_01", {1, 1})->index, 0);
    EXPECT_EQ(DataWrapperAnimal::CreateAnimal("a_01", {2, 1})->index, 1);
    // The index counts per animal id, so the first a_02 starts at 0 again.
    EXPECT_EQ(DataWrapperAnimal::CreateAnimal("a_02", {3, 1})->index, 0);

    EXPECT_EQ(DataWrapperPlant::GetFarmLevel(), 1);
    EXPECT_EQ(DataWrapperPlant::GetNextIncreaseFarmLevel(), 3);
    DataWrapperPlant::CreateFarm({4, 4});
    DataWrapperPlant::CreatePlant("p_01", 1);
    // Plots are addressed by index for planting and harvesting; a harvest empties the plot but
    // leaves its record.
    EXPECT_TRUE(DataWrapperPlant::GetFarmStateByIndex(1)->IsPlanting());
    DataWrapperPlant::HarvestPlant(1);
    EXPECT_FALSE(DataWrapperPlant::GetFarmStateByIndex(1)->IsPlanting());

    EXPECT_TRUE(DataWrapperDecoration::CreateDecoration("d_01", {5, 5}, true));
    // The place is already taken, so nothing is created, even for a different decoration.
    EXPECT_FALSE(DataWrapperDecoration::CreateDecoration("d_02", {5, 5}, false));
    // Putting the decoration away removes it from the map and adds one piece to the storage.
    DataWrapperDecoration::PutDecorationAway({5, 5});
    EXPECT_FALSE(DataWrapperDecoration::GetDecorationStateOnMap({5, 5}));
    EXPECT_EQ(DataWrapperStorage::GetObjectInStorage("d_01")->count, 1);
}
}
