// Tests the editions of the merge game by taps and drags, as a player would use them.
#include "debug/authoring/EntityTool.h"
#include "game/catalog/quests/ConfigWrapperQuest.h"
#include "game/core/MessageManager.h"
#include "game/rewards/ItemProp.h"
#include "game/rewards/Rewards.h"
#include "game/save/GameUtils.h"
#include "game/save/player/DataWrapperStorage.h"
#include "game/save/quests/DataWrapperQuest.h"
#include "game/store/IAPPackController.h"
#include "game/store/PackGrant.h"
#include "minigames/kit/MinigameIcon.h"
#include "minigames/merge/MergeBoard.h"
#include "runtime/base/Preferences.h"
#include "runtime/ui/InputField.h"
#include "tests/support/OnTheFarm.h"
#include "tests/support/WatchAds.h"
#include "tests/support/WithMinigames.h"
#include "tests/support/WithStore.h"

namespace {
using enum Merge::EntityEnum;

class MergeTest : public WithMinigames<OnTheFarm<WithAds<WithStore<GameTest>>>> {
protected:
    void Begin(const std::string& event = "merge_valentine") {
        ScheduleEvent(event);
        StartGameAt({.level = 12, .quests = {"q11_03"}});
        AwaitRun();
    }
    static MergeEdition& Valentine() { return dynamic_cast<MergeEdition&>(Editions::Get("merge_valentine")); }
    void Open() {
        OpenMinigame("Valentine");
        AwaitGone("Backdrop");
    }
    static int Stored(std::string_view id) {
        const auto object = DataWrapperStorage::GetObjectInStorage(id);
        return object ? object->count : 0;
    }
    static void KnowMerging() {
        Valentine().Record().tutorialsCompleted = {Valentine().Row().lesson};
        Valentine().Record().respawnTimestamp = Valentine().Record().endTime;
    }
    static void Set(Vector2Int cell, Merge::EntityEnum type, int level) {
        Valentine().Data().itemsInBoard[std::size_t(cell.x * 6 + cell.y)] = Merge::EntityInfo::New(type, level);
    }
    static Vector2 At(Vector2Int cell) {
        const auto piece = Scenes::FindFirst<MergeField>()->PieceAt(cell);
        return {piece->Position().x, piece->Position().y};
    }
    static void Complete(const std::string& quest) { MessageManager::SendMessage({QenMessageType::OnCompleteQuest, quest}); }
    int PoolOf(int level) const {
        return int(std::ranges::count_if(Valentine().Data().itemsInPool,
                                         [&](const auto& piece) { return piece->Type() == Main && piece->level == level; }));
    }
    // Plays the tutorial from its beginning until the player has merged the first two pieces.
    void MergeInTutorial() {
        Valentine().Data().itemsInPool.clear();
        Open();
        Press("Set/Content/Spot");
        Press("SetAgain/Content/Spot");
        Play(1s);
        FingerTest::Drag(At({1, 2}), At({2, 2}), 20);
    }
    void MergeIntoLastPiece() {
        KnowMerging();
        Set({2, 2}, Main, 11);
        Set({3, 3}, Main, 11);
        Valentine().Data().highestMergeLevel = {{0, 11}};
        Open();
        FingerTest::Drag(At({3, 3}), At({2, 2}), 20);
    }
};

TEST_F(MergeTest, QuestBringsPiecesAndTutorialMergesTwo) {
    Begin();
    const auto quests = ConfigWrapperQuest::GetAllQuest();
    const auto quest = std::ranges::find_if(quests, [](const auto& one) { return one->exp >= 100 && one->exp < 300; });
    ASSERT_NE(quest, quests.end());
    Complete((*quest)->id);
    EXPECT_EQ(PoolOf(2), std::max(int(float((*quest)->exp) * 0.08f), 1));
    MergeInTutorial();
    Press("LevelUpUI/Panel/Go");
    Await("RewardUI/Tap");
    EXPECT_FALSE(Exists("Merge/Speech")) << "the speech would be covered by the reward";
    EXPECT_EQ(TextOf("Place/Reward/Name"), "Sweet");
    Press("RewardUI/Tap");
    Press("Source/Content/Spot");
    EXPECT_TRUE(Valentine().Record().IsTutorialCompleted("intro_merge_valentine"));
    EXPECT_EQ(Valentine().HighestMain(), 2);
    EXPECT_EQ(TextOf("Chain/Bar"), "1/11");
    EXPECT_EQ(PoolOf(2), 1);  // from the milestone
    LeaveMinigame();
}

TEST_F(MergeTest, TutorialInterruptedAfterMergeResumesAtNextStep) {
    Begin();
    MergeInTutorial();
    Await("LevelUpUI/Panel/Go");
    Save();
    KillAndRestart();
    Open();
    Await("Source/Content/Spot");
}

TEST_F(MergeTest, TutorialShowsPrizeOfBetterPieceBeforeMergeStep) {
    Begin();
    Valentine().Data().itemsInPool = {Merge::EntityInfo::New(Main, 2)};
    Open();
    Press("Set/Content/Spot");
    Press("SetAgain/Content/Spot");
    Await("Merge/Speech");
    Press("Spawn");
    Press("LevelUpUI/Panel/Go");
    Await("RewardUI/Tap");
    EXPECT_FALSE(Exists("Merge/Speech"));
    Press("RewardUI/Tap");
    Await("Merge/Speech");
    LeaveMinigame();
}

// The minigame replaces the island, so the objects of the island receive no messages.
TEST_F(MergeTest, ItemsWonInMinigameCountForIslandQuests) {
    ScheduleEvent("merge_valentine");
    StartGameAt({.level = 12, .quests = {"q11_03", "q11_10"}});
    AwaitRun();
    KnowMerging();
    Open();
    Rewards::Give({{{"t_09", 3}}, "test"});
    LeaveMinigame();
    AwaitThat([] { return DataWrapperQuest::IsQuestCompleted("qs_daophu103"); }, "the quest for \"t_09\"");
}

TEST_F(MergeTest, LastPieceGivesPlaceablePrizeOnceEvenAfterKill) {
    Begin();
    LetNewsAppear();
    MergeIntoLastPiece();
    Await("LevelUpUI/Panel/Go");
    Save();
    KillAndRestart();
    EXPECT_EQ(Stored("d_54"), 1);
    Press("StartAndEndUI/Panel/Won/Finish");
    Press("RewardPanel/Panel/Collect");
    EXPECT_EQ(Stored("d_54"), 1);
    PlaceFromMenu("Stored", "d_54");
    EXPECT_TRUE(First<Decoration>("d_54"));
}

TEST_F(MergeTest, FinalPrizeWaitsUntilOtherPrizesHaveLanded) {
    Begin();
    MergeIntoLastPiece();
    Press("LevelUpUI/Panel/Go");
    Press("RewardUI/Tap");
    AwaitThat([this] { return Exists("Panel/Final"); }, "the final prize");
    EXPECT_TRUE(ItemProp::ActiveItemProps().empty());
}

TEST_F(MergeTest, TappedPieceIsCollectedAndRestIsPaidAtEnd) {
    Begin();
    KnowMerging();
    for (auto& cell : Valentine().Data().itemsInBoard) cell = std::make_shared<Merge::EntityInfo>();
    Set({2, 2}, Gem, 3);
    Set({4, 4}, Gem, 2);
    Valentine().AddPieces(Gem, 1, 2);
    const int gems = Owned("ss_001");
    Open();
    TapAt(At({2, 2}));
    EXPECT_EQ(Owned("ss_001"), gems);
    TapAt(At({2, 2}));
    EXPECT_EQ(Owned("ss_001"), gems + 7);
    Press("RewardUI/Tap");
    AwaitGone("RewardUI");
    LetNewsAppear();
    *TimeManager::alterTime += 6 * day;
    Play(2s);
    Press("Board/Close");
    Press("ConfirmEndUI/Panel/Finish");
    AwaitIsland();
    Press("StartAndEndUI/Panel/Over/Finish");
    Press("RewardPanel/Panel/Collect");
    EXPECT_EQ(Owned("ss_001"), gems + 7 + 3 + 2);
    Restart();
    Play(4s);
    EXPECT_EQ(Owned("ss_001"), gems + 12);
}

TEST_F(MergeTest, PaidBundleUnlocksTwoFreeOnesThenNextTier) {
    Begin();
    KnowMerging();
    DataController::Data().iapPackBought = {"gems_1"};
    Valentine().Record().respawnTimestamp = 0;
    *TimeManager::alterTime += 7200;
    Open();
    Press("SaleUI/Panel/Pack/Rewards/Reward");
    Press("MergeLevelInfoUI/Panel/Close");
    AwaitGone("MergeLevelInfoUI");
    Buy("SaleUI/Panel/Pack/Open/Buy");
    Press("RewardUI/Tap");
    EXPECT_EQ(PoolOf(6), 1);
    if (!Exists("SaleUI")) Press("Board/Sale");
    Press("Present1/Open/Claim");
    Press("RewardUI/Tap");
    EXPECT_EQ(PoolOf(5), 1);
    Press("Present2/Open/Claim");
    Press("RewardUI/Tap");
    EXPECT_EQ(PoolOf(5), 2);
    EXPECT_EQ(Valentine().Data().saleTier, 1);
    EXPECT_FALSE(Valentine().Sale().IsActive());
    Play(1s);
    EXPECT_FALSE(Exists("Board/Sale"));
}

TEST_F(MergeTest, FirstPurchaseThanksFollowRewardsOfPack) {
    Begin();
    KnowMerging();
    DataController::Data().firstIAPActive = true;
    DataController::Data().iapPackBought = {"gems_1"};
    Valentine().Record().respawnTimestamp = 0;
    *TimeManager::alterTime += 7200;
    Open();
    Buy("SaleUI/Panel/Pack/Open/Buy");
    Await("RewardUI/Tap");
    EXPECT_FALSE(Exists("PopupFirstIAP"));
    Press("RewardUI/Tap");
    Press("PopupFirstIAP/Thanks/Ok");
}

TEST_F(MergeTest, FirstTapAfterMergeOnlySelectsPiece) {
    Begin();
    KnowMerging();
    Set({2, 2}, Gem, 1);
    Set({3, 3}, Gem, 1);
    const int gems = Owned("ss_001");
    Open();
    FingerTest::Drag(At({3, 3}), At({2, 2}), 20);
    Play(1s);
    TapAt(At({2, 2}));
    EXPECT_EQ(Owned("ss_001"), gems);
    TapAt(At({2, 2}));
    EXPECT_EQ(Owned("ss_001"), gems + 3);
}

TEST_F(MergeTest, FlickMergesWithoutCollecting) {
    Begin();
    KnowMerging();
    Set({2, 2}, Gem, 1);
    Set({3, 3}, Gem, 1);
    const int gems = Owned("ss_001");
    Open();
    TapAt(At({2, 2}));  // selects the piece; a second tap would collect it
    Flick(At({3, 3}), At({2, 2}));
    EXPECT_EQ(Owned("ss_001"), gems);
    ASSERT_TRUE(Valentine().Board().At({2, 2}));
    EXPECT_EQ(Valentine().Board().At({2, 2})->level, 2);
}

TEST_F(MergeTest, CancelledDragReturnsPiece) {
    Begin();
    KnowMerging();
    Set({2, 2}, Gem, 1);
    Set({3, 3}, Gem, 1);
    Open();
    TapAt(At({2, 2}));
    const Vector2 home = At({3, 3});
    Pointer::Move(home);
    Pointer::Press();
    Step();
    EXPECT_EQ(Scenes::FindFirst<MergeField>()->Selected(), Valentine().Board().At({3, 3})) << "a press selects the piece";
    Pointer::Move(At({2, 2}));
    Step();
    EXPECT_NE(At({3, 3}), home);
    Pointer::Cancel();
    Step();
    ASSERT_TRUE(Scenes::FindFirst<MergeField>()->PieceAt({3, 3})) << "the piece must not be merged";
    EXPECT_EQ(At({3, 3}), home);
    TapAt(At({2, 2}));
    EXPECT_TRUE(Valentine().Board().At({2, 2})) << "only a second tap on the selected piece collects it";
}

TEST_F(MergeTest, HintMovesPairUntilNextTouch) {
    Begin();
    KnowMerging();
    Set({2, 2}, Gem, 1);
    Set({3, 3}, Gem, 1);
    Open();
    const Vector2 home = At({2, 2});
    Play(5s);
    for (int sample = 0; sample < 20; ++sample) {
        const Vector2 before = At({2, 2});
        Play(250ms);
        EXPECT_NE(At({2, 2}), before) << "sample " << sample;
    }
    TapAt(At({3, 3}));
    Play(500ms);
    EXPECT_EQ(At({2, 2}), home);
}

TEST_F(MergeTest, TesterCanAddAnyPieceByName) {
    Begin();
    KnowMerging();
    Valentine().Data().itemsInPool.clear();
    *GameUtils::isTester = true;
    Open();
    const auto ask = [&](const std::string& id, const std::string& count) {
        FindByName("Piece/Id")->Get<InputField>()->SetText(id);
        FindByName("Piece/Count")->Get<InputField>()->SetText(count);
        Press("Piece/Set");
    };
    for (const std::string wrong : {"", "Main_99", "Main", "Sword_1"}) ask(wrong, "1");
    EXPECT_EQ(Valentine().ReadyCount(), 0);
    ask("Main_4", "2");
    ask("Gem_2", "1");
    EXPECT_EQ(PoolOf(4), 2);
    EXPECT_THAT(TextOf("Spawn/Count"), testing::HasSubstr("3"));
}

TEST_F(MergeTest, VideosEarnBundleAndLateOrderIsDeliveredInFull) {
    Begin();
    KnowMerging();
    Valentine().Record().respawnTimestamp = 0;
    *TimeManager::alterTime += 7200;
    Open();
    Press("SaleUI/Panel/Pack/Open/Watch");
    EXPECT_EQ(TextOf("Notify"), Strings::Get("ad_not_downloaded"));
    StartAds();
    EXPECT_EQ(Preferences::GetInt("auto_show_sale_ads_valentine"), 1);
    EXPECT_EQ(Preferences::GetInt("auto_show_valentine_sale"), 0);
    PackGrant::Give(*IAPPackController::GetPackByName("merge_valentine_sale_1"));
    EXPECT_EQ(PoolOf(6), 1);
    EXPECT_EQ(PoolOf(5), 2);
    EXPECT_FALSE(Valentine().Sale().IsBought());
    Press("RewardUI/Tap");
    AwaitGone("RewardUI");
    for (int videos = 0; videos < 3; ++videos) {
        WatchAd("SaleUI/Panel/Pack/Open/Watch");
        Play(1s);
        if (videos < 2) EXPECT_THAT(TextOf("Watch/Count"), testing::StartsWith("00m")) << "the next video has a cooldown";
        Play(30s);
        if (videos < 2) EXPECT_EQ(TextOf("Watch/Count"), std::to_string(videos + 1) + "/3");
    }
    EXPECT_TRUE(Valentine().Sale().IsBought());
    EXPECT_EQ(PoolOf(4), 2);
}

TEST_F(MergeTest, CountdownOnIconTurnsRedNearEnd) {
    Begin();
    for (const std::string color : {"8d3b16", "E42923"}) {
        EXPECT_THAT(TextOf("Valentine/Label"), testing::StartsWith("<color=#" + color));
        *TimeManager::alterTime += 4 * day;
        Play(2s);
    }
}

TEST_F(MergeTest, FarmEndListsRewardsPieceByPiece) {
    Begin("Merge_Farm");
    auto& farm = dynamic_cast<MergeEdition&>(Editions::Get("Merge_Farm"));
    farm.AddPieces(Gem, 1, 2);
    farm.OnEndEvent();
    EXPECT_EQ(Rewards::GetPending("minigame_merge_farm")->items, (std::vector<CountObject>{{"ss_001", 1}, {"ss_001", 1}}));
}

TEST_F(MergeTest, BeachIconComesFirstWhenQuestStartsEvent) {
    Begin("Merge_Beach");
    Edition& beach = Editions::Get("Merge_Beach");
    EXPECT_GT(MinigameIcon::Of(beach)->Object().ChildIndex(), 0);
    beach.Drop();
    beach.window->unlockQuest = "q11_03";
    Complete("q11_03");
    AwaitThat([&] { return beach.CanBePlayed(); }, "the beach edition to start");
    EXPECT_EQ(MinigameIcon::Of(beach)->Object().ChildIndex(), 0);
}

TEST_F(MergeTest, EntityToolShowsPiecesWithoutChangingRun) {
    Begin();
    KnowMerging();
    Set({2, 3}, Main, 1);
    Open();
    EntityTool& tool = *Scenes::FindFirst<EntityTool>();
    tool.Choose("Gem_4");
    tool.Cover(true);
    tool.SetPosition({2, 3});
    const auto shown = Scenes::FindFirst<MergeField>()->PieceAt({2, 3});
    EXPECT_EQ(shown->Find("Picture")->Get<Image>()->GetSprite().Key(), "MergeValentineEntity.png[Gem_4]");
    EXPECT_TRUE(shown->Find("Cover")->IsActive());
    EXPECT_EQ(Valentine().Board().At({2, 3})->Type(), Main);
    EXPECT_THROW(tool.Choose("Gems"), WrongValueError);
}
}
