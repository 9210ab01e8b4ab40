// Rewards are paid exactly once, whatever happens to the popup that shows them.
#include "game/island/MapManager.h"
#include "game/objects/buildings/BuildingObject.h"
#include "game/rewards/ItemProp.h"
#include "game/rewards/PopupGift.h"
#include "game/rewards/PopupGiftInfo.h"
#include "game/rewards/RewardPanel.h"
#include "game/save/DataController.h"
#include "game/save/TimeManager.h"
#include "game/save/events/DataWrapperGarden.h"
#include "game/save/player/OneTimeGift.h"
#include "game/shell/popups/UIHolder.h"
#include "runtime/ui/Canvas.h"
#include "tests/support/GameTest.h"

class RewardsTest : public GameTest {
protected:
    // GoogleTest creates the fixture anew for each test, so the amounts expected below count from
    // a new game.
    RewardsTest() { StartNewGame(); }

    static Reward Wood(int count) { return {{{"m_21", count}}, "test"}; }
    // The callback refers to this fixture and counts how often a popup reports that it has closed.
    std::function<void()> CountClose() {
        return [this] { ++closed; };
    }
    // Lets half a second pass before the tap, so that a panel that was just shown or was waiting
    // its turn can appear.
    void Collect() {
        Play(0.5s);
        Tap("RewardPanel/Panel/Collect");
    }
    void StartAgain() {
        Restart();
        Play(0.1s);
    }

    int closed = 0;
};

TEST_F(RewardsTest, PanelPaysOnceHoweverItCloses) {
    // Tapping the button twice, closing all popups from outside, and hiding the panel without
    // closing it must all pay the same.
    const std::function<void()> ways[] = {
        [&] { Collect(), Tap("RewardPanel/Panel/Collect"); },
        [] { UIHolder::Instance()->CloseAllPopups(); },
        [] { RewardPanel::Instance()->Object().SetActive(false); },
    };
    int shown = 0;
    for (const auto& close : ways) {
        RewardPanel::Show(Wood(3), CountClose());
        // Nothing is paid while the panel is open: the amount is still that of the earlier rounds,
        // 0, 3 and then 6.
        EXPECT_EQ(Owned("m_21"), 3 * shown);
        close();
        Play(0.5s);
        EXPECT_EQ(Owned("m_21"), 3 * ++shown);
        EXPECT_EQ(closed, shown);
        EXPECT_TRUE(RewardPopupQueue::IsIdle());
    }
    // The restart shows that the rewards were saved as paid. If one were still pending, there
    // would be more than 9.
    StartAgain();
    EXPECT_EQ(Owned("m_21"), 9);
}

TEST_F(RewardsTest, PopupsAppearOneAfterAnother) {
    RewardPanel::Show({{{"m_21", 1}, {"m_22", 2}}, "test"});
    RewardPanel::Show(Wood(10));
    PopupGift::Init(Wood(100));
    Collect();
    EXPECT_EQ(Owned("m_21"), 1);
    Play(0.3s);
    EXPECT_EQ(TextOf("RewardPanel/Panel/List/Content"), "x10");
    // The first reward had two items and this one has a single item, so the second slot must not
    // remain visible.
    EXPECT_FALSE(FindByName("RewardPanel/Panel/List/Content")->Child(1).IsActive());
    EXPECT_FALSE(Exists("PopupGift"));
    Collect();
    Play(0.3s);
    // The 1 and the 10 of the two panels. The gift's 100 is not paid yet, as its popup has only
    // just appeared.
    EXPECT_EQ(Owned("m_21"), 11);
    EXPECT_TRUE(Exists("PopupGift"));
}

TEST_F(RewardsTest, UncollectedRewardsArePaidOnceAtNextStart) {
    RewardPanel::Show(Wood(1));
    PopupGift::Init(Wood(10));
    // This gift is claimed under its own source, "welcome_back". The restarts pay the 1 and the 10
    // of the popups but leave these 100 pending until they are asked for.
    OneTimeGift::Note({"asked_for"}, [](bool) {});
    OneTimeGift::Claim("asked_for", {{{"m_21", 100}}, "welcome_back"}, true);
    StartAgain();
    EXPECT_EQ(Owned("m_21"), 11);
    StartAgain();
    EXPECT_EQ(Owned("m_21"), 11);
    const RewardBatch waiting = Rewards::GetPending("welcome_back");
    EXPECT_TRUE(Rewards::Pay(waiting));
    // Paying the same batch again is refused, so the total is 11 + 100 and not 211.
    EXPECT_FALSE(Rewards::Pay(waiting));
    EXPECT_EQ(Owned("m_21"), 111);
}

TEST_F(RewardsTest, RewardsFlyBetweenHudAndPopupsAndFoodToTable) {
    const auto orderOf = [](std::string_view name) { return FindByName(name)->Get<Canvas>()->Order(); };
    // The HUD is drawn first, then the flying rewards, then the popups.
    EXPECT_LT(orderOf("UIPlay"), orderOf("ItemPropCanvasMain"));
    EXPECT_LT(orderOf("ItemPropCanvasMain"), UIHolder::Instance()->Get<Canvas>()->Order());
    EXPECT_EQ(ItemProp::GetPropTargetPos("t_10").Peek(), &MapManager::Instance()->GetBuildingById("b_10")->CurrentVisual()->Object());
    ItemProp::Spawn({{"m_21", 1}, {"t_10", 1}, {"m_22", 1}}, Vector3{300, 300}, true);
    std::vector<const SceneObject*> canvases;
    for (const auto& reward : ItemProp::ActiveItemProps()) canvases.push_back(reward->Object().Parent());
    const SceneObject &below = UIHolder::Instance()->ItemPropCanvasMain(), &above = UIHolder::Instance()->ItemPropCanvasOverlay();
    // The wood before the food flies above the popups; the food t_10 and the m_22 after it fly
    // below. The order of the list does not matter here.
    EXPECT_THAT(canvases, testing::UnorderedElementsAre(&above, &below, &below)) << "food and what follows it fly below popups";
}

TEST_F(RewardsTest, RewardAlreadyGivenIsOnlyShown) {
    // Give() pays the 4 at once. The panel then only shows them, so collecting must not make them
    // 8.
    Rewards::Give(Wood(4));
    RewardPanel::ShowGiven(Wood(4).items, CountClose());
    Collect();
    EXPECT_EQ(Owned("m_21"), 4);
    EXPECT_EQ(closed, 1);
}

TEST_F(RewardsTest, GiftIgnoresTapsForThreeSecondsAndIsPaidOnPause) {
    PopupGift::Init(Wood(5), 0, CountClose());
    // The first tap comes after 2.8 s and is ignored, the second after 3.05 s and is accepted.
    Play(2.8s);
    TapAt({640, 360});
    EXPECT_EQ(Owned("m_21"), 0);
    Play(0.25s);
    TapAt({640, 360});
    EXPECT_EQ(Owned("m_21"), 5);
    Play(0.5s);

    PopupGift::Init(Wood(5), 4, CountClose());
    // The pause pays the second gift at once, which makes 10. The later tap still closes the popup
    // and reports it, but must not pay again.
    PopupGift::Instance()->OnPause(true);
    EXPECT_EQ(Owned("m_21"), 10);
    Play(3.1s);
    TapAt({640, 360});
    EXPECT_EQ(Owned("m_21"), 10);
    EXPECT_EQ(closed, 2);
}

TEST_F(RewardsTest, RestartedTutorialKeepsOnlyExternalRewards) {
    // The restart returns to this backup. Of the 1111 only the 1 from the game itself is lost; the
    // 10 from an ad, the 100 from the mail and the 1000 from a gift code are kept.
    DataController::SaveBackUp();
    Rewards::Give(Wood(1));
    Rewards::Give({{{"m_21", 10}}, "ads_energy", "ads"});
    RewardPanel::Show({{{"m_21", 100}}, "mail", "mail_giftcode"});
    Collect();
    Rewards::Pay(OneTimeGift::ClaimOnce("gift_code", Wood(1000)));
    EXPECT_EQ(Owned("m_21"), 1111);
    StartAgain();
    EXPECT_EQ(Owned("m_21"), 1110);
}

TEST_F(RewardsTest, GardenRewardsGoToGardenAndPointsNeedRunningEvent) {
    // The id g_12_3 sets element g_12 to version 3. The 7 points are lost, as no event is running
    // yet.
    Rewards::Give({{{"g_12_3", 1}, {"ss_996", 7}}, "test"});
    EXPECT_EQ(DataWrapperGarden::GetCurrentElementVersion("g_12"), 3);
    // The test shares the state with the game's data, so the changes below take effect directly.
    const auto event = DataController::Data().activeGardenEvent = std::make_shared<GardenEventState>();
    event->id = 1;
    event->endTimeStamp = TimeManager::UnixTimeNow() + 100;
    Rewards::Give({{{"ss_996", 5}}, "test"});
    event->isCompleted = true;
    Rewards::Give({{{"ss_996", 9}}, "test"});
    // Only the 5 points given while the event ran count, neither the 7 before it nor the 9 after
    // its completion.
    EXPECT_EQ(event->currentPoint, 5);
    EXPECT_EQ(Owned("ss_996") + Owned("g_12_3"), 0);
}

TEST_F(RewardsTest, FlyingRewardStaysOnScreen) {
    ItemProp::Spawn({{"m_21", 1}}, Vector3{300, 680});
    const auto reward = ItemProp::ActiveItemProps().front();
    // Checks each of 30 frames, because the reward starts at height 680 and could leave the top of
    // the screen on its way.
    for (int frame = 0; frame < 30; ++frame, Step()) EXPECT_LE(reward->Object().Position().y, 690);
}

TEST_F(RewardsTest, InfoBubblePointsAtTappedObjectAndStaysOnScreen) {
    SceneObject& interface = UIHolder::Instance()->Object();
    const auto bubble = Instantiate(Template::Load("rewards/PopupGiftInfo"), &interface);
    SceneObject& box = Scenes::Active()->NewObject("Box");
    box.SetParent(&interface);
    // With the pivot in its lower left corner, the box covers 60 units right and up from its
    // position. The positions 1220 and 660 thus touch the edges of a screen of 1280 × 720, and the
    // middle lies at 30, 30 from the corner.
    box.SetRect({.pivot = {0, 0}, .size = {60, 60}});
    for (const Vector2 corner : {Vector2{0, 0}, {1220, 0}, {0, 660}, {1220, 660}, {600, 300}}) {
        box.SetPosition(corner);
        bubble->Get<PopupGiftInfo>()->ShowAt(box, std::vector<CountObject>{{"m_21", 2}, {"m_22", 3}, {"m_23", 3}});
        Play(0.1s);
        EXPECT_EQ(bubble->Position().XY(), corner + Vector2(30, 30));
        const SceneObject& board = *bubble->Find("Slots");
        const Rect size = board.LocalRect();
        // The corners of the board are converted from its own coordinates to those of the screen
        // before they are compared.
        const Vector3 low = board.World().Apply(Vector2{size.x, size.y}), high = board.World().Apply(Vector2{size.Right(), size.Top()});
        EXPECT_TRUE(low.x >= 0 && low.y >= 0 && high.x <= 1280 && high.y <= 720) << corner.x << " " << corner.y;
        // The board must lie wholly above or wholly below the middle of the box, where the bubble
        // points.
        EXPECT_TRUE(low.y > corner.y + 30 || high.y < corner.y + 30) << "the bubble must not cover the tapped object";
    }
}

TEST_F(RewardsTest, InfoBubbleShowsRangesAndClosesOnAnyPress) {
    const auto bubble = Instantiate(Template::Load("rewards/PopupGiftInfo"), &UIHolder::Instance()->Object());
    // A range with equal ends is shown as one number, so 3 to 3 becomes "3" and not "3 - 3".
    bubble->Get<PopupGiftInfo>()->Init(std::vector<RangeCountObject>{{"m_21", 2, 5}, {"m_22", 3, 3}});
    Play(0.1s);
    ASSERT_TRUE(bubble->IsActive());
    EXPECT_EQ(ShownTextOf(bubble->Find("Slots")->Child(0)), "2 - 5");
    EXPECT_EQ(ShownTextOf(bubble->Find("Slots")->Child(1)), "3");
    // The press is near the lower edge of the screen and need not hit the bubble to close it.
    TapAt({640, 20});
    EXPECT_FALSE(bubble->IsActive());
    // With false as the second argument, the bubble must not be open after Init().
    bubble->Get<PopupGiftInfo>()->Init(Wood(1).items, false);
    Play(0.1s);
    EXPECT_FALSE(bubble->IsActive());
}
