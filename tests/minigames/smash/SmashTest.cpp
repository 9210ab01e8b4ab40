#include "game/rewards/ItemProp.h"
#include "game/save/player/DataWrapperStorage.h"
#include "game/store/IAPPackController.h"
#include "game/store/PackGrant.h"
#include "minigames/smash/SmashEdition.h"
#include "runtime/drawing/Screen.h"
#include "tests/support/WatchAds.h"
#include "tests/support/WithMinigames.h"
#include "tests/support/WithStore.h"

namespace {
class SmashTest : public WithMinigames<WithAds<WithStore<GameTest>>> {
protected:
    void Begin(const std::string& event = "smash", const std::string& icon = "Smash") {
        ScheduleEvent(event);
        StartGameAt({.level = 8, .items = {{"ss_001", 19}}});
        AwaitRun();
        SkipLessonAndSale(Game(event));
        OpenMinigame(icon);
    }
    static SmashEdition& Game(const std::string& event = "smash") { return dynamic_cast<SmashEdition&>(Editions::Get(event)); }
    static SmashGameData& Run() { return Game().Record(); }
    // Waits until the next egg can be tapped, and closes rewards.
    void GoOn() {
        Play(1500ms);
        for (int popups = 0; popups < 8 && !MinigameBoard::Current()->IsAtRest(); ++popups) {
            Play(1s);
            if (Exists("RewardUI/Continue")) Press("RewardUI/Tap");
        }
    }
};

TEST_F(SmashTest, TapWithoutHammersOffersMore) {
    Begin();
    Game().CheatSetTools(1);
    Press("Board/Field/Egg");
    GoOn();
    EXPECT_EQ(Game().Tools(), 0);
    Press("Board/Field/Egg");
    EXPECT_EQ(TextOf("ForGems/Count"), "x5");
    Press("ForGems/Buy");
    Await("ShopPanel");
    Press("ShopPanel/Panel/Close");
    EXPECT_EQ(Game().Tools(), 0);
    DataWrapperItem::AddItem("ss_001", 1);
    Press("ForGems/Buy");
    EXPECT_EQ(Game().Tools(), 5);
    EXPECT_EQ(Owned("ss_001"), 0);
    Press("OutOfHammerUI/Panel/Home");
    AwaitIsland();
}

TEST_F(SmashTest, HastyTapsDoNotSkipPrize) {
    Begin();
    Press("Board/Field/Egg");
    AwaitThat([this] { return Exists("RewardUI/Panel"); }, "the reward popup to open");
    const Vector2 middle{float(Screen::Size().x) / 2, float(Screen::Size().y) / 2};
    for (int taps = 0; taps < 3; ++taps) TapAt(middle), Play(200ms);
    EXPECT_TRUE(Exists("RewardUI/Panel"));
    Press("RewardUI/Tap");
    AwaitGone("RewardUI");
}

TEST_F(SmashTest, VideoButtonShowsCooldownOrUseOfPass) {
    Begin();
    StartAds();
    Game().CheatSetTools(0);
    Press("Board/Tools");
    EXPECT_EQ(TextOf("OutOfHammerUI/Panel/Title/Text"), "Out of hammers");
    WatchAd("ForVideo/Watch");
    Play(2s);
    EXPECT_EQ(TextOf("OutOfHammerUI/Panel/Title/Text"), "More hammers");
    EXPECT_THAT(TextOf("Watch/Text"), testing::StartsWith("04m"));
    DataWrapperItem::AddItem("ss_005", 1);
    Play(100ms);
    EXPECT_EQ(TextOf("Watch/Text"), "Use a pass");
}

// On a slow device, the chest flies to the middle and back within one frame.
TEST_F(SmashTest, MilestoneChestReturnsToItsPlace) {
    Begin();
    Game().CheatSetTools(40);
    const float home = FindByName("Milestones/Chest")->Position().y;
    while (Run().level < 4) {
        Press("Board/Field/Egg");
        while (!MinigameBoard::Current()->IsAtRest()) {
            Step(0.1);
            if (Exists("RewardUI/Continue")) Press("RewardUI/Tap");
        }
        ASSERT_EQ(FindByName("Milestones/Chest")->Position().y, home) << "after milestone " << Run().level;
    }
    EXPECT_EQ(Run().turn, 0) << "the turns start at 0 on each new field";
}

TEST_F(SmashTest, ClosingDuringHitLeavesAfterPrizeIsShown) {
    Begin();
    Press("Board/Field/Egg");
    Tap("Board/Close");
    Press("RewardUI/Tap");
    AwaitIsland();
}

TEST_F(SmashTest, KillAfterTapKeepsHitAndPrizeTogether) {
    Begin();
    Press("Board/Field/Egg");  // the first egg contains ten units of energy
    const int energy = Owned("ss_000"), tools = Game().Tools();
    EXPECT_EQ(Run().turn, 1);
    Save();
    KillAndRestart();
    EXPECT_EQ(Run().turn, 1);
    EXPECT_EQ(Game().Tools(), tools);
    EXPECT_GE(Owned("ss_000"), energy);
}

// An action that changes both the minigame and the player's items.
struct Deal {
    const char* name;
    std::function<void(SmashEdition&)> strike;
    std::function<std::pair<int, int>(SmashEdition&)> sides;
    bool waitsForTutorials = false;
};

TEST_F(SmashTest, KillAfterAnyTradeKeepsBothSidesOrNeither) {
    enum Moment { BeforeTheWrite, AfterTheWrite, InATutorial };
    const auto toolsAnd = [](std::string_view item) {
        return [item](SmashEdition& game) { return std::pair(game.Tools(), DataWrapperItem::GetItem(item)); };
    };
    const Deal deals[] = {
        {"energy for hammers", [](SmashEdition&) { DataWrapperItem::RemoveItem("ss_000", 50); }, toolsAnd("ss_000")},
        {"gems for hammers", [](SmashEdition& game) { EXPECT_TRUE(game.BuyTools()); }, toolsAnd("ss_001")},
        {"a find",
         [](SmashEdition& game) {
             for (const int level = game.Record().level; game.Record().level == level;)
                 game.Smash(std::ranges::max_element(game.Record().currentEggs, {}, &EntityInfo::level)->id);
         },
         [](SmashEdition& game) { return std::pair(game.Record().level, DataWrapperItem::GetItem("ss_000")); }},
        {"a pack", [](SmashEdition&) { PackGrant::Give(*IAPPackController::GetPackByName("smash_sale_1")); }, toolsAnd("ss_000"), true},
    };
    ScheduleEvent("smash");
    StartGameAt({.level = 8});
    AwaitRun();
    for (const Deal& deal : deals)
        for (const Moment moment : {BeforeTheWrite, AfterTheWrite, InATutorial}) {
            if (moment == InATutorial && deal.waitsForTutorials) continue;
            SCOPED_TRACE(deal.name + std::string(", ") + std::to_string(moment));
            Game().CheatSetLevel(0);
            Game().CheatSetTools(50);
            DataWrapperItem::SetItem("ss_000", 200);  // above the limit up to which energy refills
            DataWrapperItem::SetGem(100);
            Save();
            const auto before = deal.sides(Game());
            if (moment == InATutorial) DataController::SaveBackUp();
            deal.strike(Game());
            const auto after = deal.sides(Game());
            EXPECT_TRUE(before.first != after.first && before.second != after.second);
            if (moment != BeforeTheWrite) Save();
            KillAndRestart();
            if (moment == BeforeTheWrite) EXPECT_THAT(deal.sides(Game()), testing::AnyOf(before, after));
            else EXPECT_EQ(deal.sides(Game()), moment == InATutorial ? before : after);
        }
}

TEST_F(SmashTest, ReloadingHomeDuringHitKeepsProgress) {
    Begin();
    Press("Board/Field/Egg");
    SceneController::Instance().ReloadHome();
    Play(1s);
    AwaitIsland();
    EXPECT_TRUE(ItemProp::TargetTransformOverriden->empty());
    OpenMinigame("Smash");
    EXPECT_EQ(Run().turn, 1);
    LeaveMinigame();
}

TEST_F(SmashTest, HammersCanBeUsedUpAfterEventEnd) {
    Begin();
    Game().CheatSetTools(2);
    *TimeManager::alterTime += 6 * day;
    Press("StartAndEndUI/Panel/Over/Finish");
    AwaitGone("StartAndEndUI");
    Press("Board/Field/Egg");
    GoOn();
    EXPECT_EQ(Run().turn, 1);
    Press("Board/Close");
    Await("ConfirmEndUI/Panel/Finish");
    EXPECT_EQ(TextOf("ConfirmEndUI/Panel/Picture/Count"), "x1");
    Press("ConfirmEndUI/Panel/Finish");
    AwaitIsland();
    Play(5s);
    EXPECT_FALSE(Exists("StartAndEndUI"));
    EXPECT_EQ(Game().GetPhase(), Edition::Phase::Settled);
}

TEST_F(SmashTest, AfterEventEndNoHammersAreSoldAndTapOnEggLeadsHome) {
    Begin();
    Game().CheatSetTools(1);
    *TimeManager::alterTime += 6 * day;
    Press("StartAndEndUI/Panel/Over/Finish");
    AwaitGone("StartAndEndUI");
    Press("Board/Field/Egg");
    GoOn();
    EXPECT_FALSE(Exists("Tools/Plus"));
    Tap("Board/Tools");
    Play(1s);
    Press("Board/Field/Egg");
    AwaitIsland();
}

TEST_F(SmashTest, EventEndIsShownAfterPrizeOfLastHit) {
    Begin();
    Press("Board/Field/Egg");
    *TimeManager::alterTime += 6 * day;
    Await("RewardUI/Continue");
    Play(2s);
    EXPECT_FALSE(Exists("StartAndEndUI"));
    Press("RewardUI/Tap");
    Await("StartAndEndUI/Panel/Over/Finish");
}

// Played by taps, from the last milestone on.
TEST_F(SmashTest, RunCanBeFinishedByTaps) {
    for (const auto& [event, icon, decoration] : {std::tuple{"smash", "Smash", "d_51"}, {"FindGame_Pearl", "Pearl", "d_55"}}) {
        if (std::string(event) != "smash") Restart();
        Begin(event, icon);
        SmashEdition& game = Game(event);
        game.CheatSetLevel(game.Rules().theme.milestones - 1);
        game.CheatSetTools(60);
        LeaveMinigame();
        OpenMinigame(icon);
        for (int taps = 0; taps < 60 && !game.IsWon(); ++taps) {
            Press("Board/Field/Egg");
            GoOn();
        }
        EXPECT_TRUE(game.IsWon());
        Press("RewardUI/Tap");  // the decoration
        Press("StartAndEndUI/Panel/Won/Finish");
        AwaitIsland();
        Play(3s);
        EXPECT_EQ(DataWrapperStorage::GetObjectInStorage(decoration)->count, 1);
        EXPECT_EQ(game.GetPhase(), Edition::Phase::Settled);
        EXPECT_FALSE(Exists("StartAndEndUI"));
    }
}

TEST_F(SmashTest, PaidPackIsDeliveredDuringAndAfterRun) {
    Begin();
    const int tools = Game().Tools(), energy = Owned("ss_000");
    PackGrant::Give(*IAPPackController::GetPackByName("smash_sale_1"));
    EXPECT_EQ(Game().Tools(), tools + 10);
    EXPECT_EQ(Owned("ss_000"), energy + 20);
    EXPECT_FALSE(Game().IsSaleDue());
    Press("RewardUI/Tap");
    LeaveMinigame();
    *TimeManager::alterTime += 3 * 3600;
    OpenMinigame("Smash");
    Await("SmashSaleUI");  // opens by itself, once

    *TimeManager::alterTime += 6 * day;
    PackGrant::Give(*IAPPackController::GetPackByName("smash_sale_1"));
    EXPECT_EQ(Game().Tools(), tools + 10);
    EXPECT_EQ(Owned("ss_000"), energy + 40);
    EXPECT_EQ(Owned("ss_001"), 19 + 25);
}

TEST_F(SmashTest, HardEggTakesSeveralTapsAndCountsOnce) {
    Begin();
    Run().currentEggs[0].level = 3;
    const std::string id = Run().currentEggs[0].id;
    for (const int left : {2, 1, 0}) {
        const auto hit = Game().Smash(id);
        ASSERT_TRUE(hit);
        EXPECT_EQ(hit->levelLeft, left);
        EXPECT_EQ(Run().turn, left == 0 ? 1 : 0);
        EXPECT_EQ(hit->prize.has_value(), left == 0);
    }
    EXPECT_FALSE(Game().Smash(id));
}
}
