// The card album, played through its UI.
#include "game/catalog/quests/ConfigWrapperQuest.h"
#include "game/core/MessageManager.h"
#include "game/events/album/AlbumSale.h"
#include "game/events/album/CardThemeUI.h"
#include "game/quests/main/QuestElement.h"
#include "game/save/DataController.h"
#include "game/save/TimeManager.h"
#include "game/save/player/DataWrapperReward.h"
#include "game/save/quests/DataWrapperQuest.h"
#include "game/shell/popups/QueueShowManager.h"
#include "game/shell/popups/UIHolder.h"
#include "game/shell/scenes/SceneController.h"
#include "runtime/base/Preferences.h"
#include "tests/support/WatchAds.h"
#include "tests/support/WithAlbum.h"
#include "tests/support/WithBackend.h"
#include "tests/support/WithStore.h"

namespace {
class AlbumTest : public WithAlbum<WithAds<WithStore<GameTest>>> {
protected:
    void StartAlbum() {
        StartGameAt({.level = 8, .quests = {"q9_03"}});
        AwaitThat(&CardCollection::IsActive, "the album to begin");
    }
    static void OwnAll() {
        for (int tier = 1; tier <= CardCollectionConfig::tierCount; ++tier)
            for (const CardConfig& card : CardConfigController::Instance().GetCardsByTier(tier)) CardCollection::AddCard(card.id, 1);
    }
    // Lets time pass in the background, then closes the sale popups that open by themselves.
    void Absent(std::chrono::hours time) {
        Away(time);
        Play(5s);
        UIHolder::Instance()->CloseAllPopups();
        Play(1s);
    }
    void OpenPack() {
        Press("CardRewardUI/Open");
        Press("CardRewardUI/Continue");
    }
};

TEST_F(AlbumTest, CompletedQuestGivesPacksThatOpenOnce) {
    StartAlbum();
    const std::string quest = DataWrapperQuest::GetAllActiveQuests().front()->id;
    DataWrapperQuest::CompleteQuest(quest);
    MessageManager::SendMessage({QenMessageType::OnCompleteQuest, quest});
    EXPECT_TRUE(CardCollection::HasPacks());
    OpenCardPacks();
    OpenCardPacks();  // like two reward popups in a row
    Await("CardRewardUI/Open");
    EXPECT_FALSE(CardCollection::HasPacks());
    const int cards = CardCollection::GetUniqueCardCount();
    EXPECT_GT(cards, 0);
    while (Exists("CardRewardUI")) OpenPack(), Play(1s);
    Play(2s);
    EXPECT_FALSE(Exists("CardRewardUI"));
    EXPECT_EQ(CardCollection::GetUniqueCardCount(), cards);
}

TEST_F(AlbumTest, QuestPacksOpenImmediately) {
    StartAlbum();
    Play(2s);
    MessageManager::SendMessage({QenMessageType::OnCompleteQuest, DataWrapperQuest::GetAllActiveQuests().front()->id});
    OpenPack();
}

TEST_F(AlbumTest, TapOnIconOpensWaitingPacksThenAlbum) {
    StartAlbum();
    Play(2s);
    DataWrapperItem::AddItem("card_pack_1", 1);
    Tap("LowerStrip/Album");
    OpenPack();
    Await("Main/Themes/Theme1");
}

TEST_F(AlbumTest, PacksWaitUntilAlbumIntroductionIsClosed) {
    StartAlbum();
    LetNewsAppear();
    *NewsQueue::pauseSeconds = 10;
    NewsQueue::EventStarted("card_album");
    MessageManager::SendMessage({QenMessageType::OnCompleteQuest, DataWrapperQuest::GetAllActiveQuests().front()->id});
    OpenCardPacks();
    Await("CardEventStartEndUI/Panel/Ok");
    EXPECT_TRUE(CardCollection::HasPacks());
    Press("CardEventStartEndUI/Panel/Ok");
    OpenPack();
}

TEST_F(AlbumTest, WaitingPacksShowBadgeAndOpenAfterQueuedDialogs) {
    StartAlbum();
    Play(2s);
    EXPECT_FALSE(Exists("Album/Badge"));
    MessageManager::SendMessage({QenMessageType::OnCompleteQuest, DataWrapperQuest::GetAllActiveQuests().front()->id});
    EXPECT_TRUE(Exists("Album/Badge"));
    CardThemeUI::Instance()->Show();
    Play(1s);
    bool isSpeaking = true, hasNextSpoken = false;
    QueueShowManager::Instance()->Show("talk", [] {}, [&] { return !isSpeaking; });
    CardThemeUI::Instance()->OnClickClose();
    Play(2s);
    QueueShowManager::Instance()->Show("next talk", [&] { hasNextSpoken = true; }, &QueueCommand::AutoTrueDelegate);
    isSpeaking = false;
    Await("CardRewardUI/Open");
    EXPECT_TRUE(hasNextSpoken);
    OpenPack();
    Play(1s);
    EXPECT_FALSE(CardCollection::HasPacks());
}

TEST_F(AlbumTest, QuestRowShowsPacksThatAutoQuestsPay) {
    StartAlbum();
    const auto& tags = QuestElement::eventRewardsData->All();
    const auto tag = std::ranges::find(tags, "card_collection", [](const auto& entry) { return entry.first; });
    ASSERT_NE(tag, tags.end());
    for (const auto& errand : ConfigWrapperQuest::GetAllAutoQuest()) {
        const CountObject promised = tag->second.RewardFor(*errand);
        const int before = Owned(promised.id);
        MessageManager::SendMessage({QenMessageType::OnCompleteQuest, errand->id});
        EXPECT_EQ(Owned(promised.id) - before, promised.count) << errand->id;
    }
}

TEST_F(AlbumTest, LeavingForMinigameAsAlbumStartsCausesNoErrors) {
    StartAlbum();
    CardCollection::Data().initTimeStamp = 0;
    AwaitThat(&CardCollection::IsActive, "the album to begin again");
    SceneController::Instance().LoadSceneInstantly("MergeValentine/Gameplay");
    Play(5s);
    EXPECT_THAT(errors, testing::IsEmpty());
}

TEST_F(AlbumTest, StartWithoutServiceHidesAlbumButKeepsCards) {
    StartAlbum();
    Own("1_1", 2);
    DataController::SaveData(true);
    RunTest::Restart();  // the service sends no calendar
    StartGame();
    Play(5s);
    EXPECT_FALSE(Exists("LowerStrip/Album"));
    EXPECT_TRUE(CardCollection::IsActive());
    RunTest::Restart();
    Publish();
    StartGame();
    Await("LowerStrip/Album");
    EXPECT_EQ(CardCollection::GetCardCount("easter_1_1"), 2);
}

// Some minigames start only after the album's tutorial has been played, so an interruption must not lose it.
TEST_F(AlbumTest, InterruptedIntroductionIsRepeatedAfterRestart) {
    StartGameAt({.level = 8, .quests = {"q9_03"}});
    LetNewsAppear();
    std::erase(DataController::Data().tutorials, "tut_albums_easter");
    PlayerPrefController::SkipTutorial = false;
    CardCollection::Data().initTimeStamp = 0;  // a new album starts
    Await("CardEventStartEndUI/Panel/Ok");
    DataController::SaveData(true);
    RunTest::Restart();
    Publish();
    PlayerPrefController::SkipTutorial = false;
    StartGame();
    Press("CardEventStartEndUI/Panel/Ok");
    Press("tut_albums_easter/Icon/Content/Spot");
    Press("tut_albums_easter/Prize/Content/Spot");
    AwaitGone("tut_albums_easter");
}

TEST_F(AlbumTest, IntroductionWaitsWhileClockIsBehind) {
    StartAlbum();
    LetNewsAppear();
    *NewsQueue::pauseSeconds = 2;
    DataController::Data().unheardEvents = {"card_album"};
    *TimeManager::alterTime -= 30 * 86400;
    Play(6s);
    EXPECT_FALSE(Exists("LowerStrip/Album"));
    EXPECT_FALSE(Exists("CardEventStartEndUI"));
    *TimeManager::alterTime += 30 * 86400;
    Await("CardEventStartEndUI/Panel/Ok");
}

TEST_F(AlbumTest, StartsOnItsFirstDayWithoutRestart) {
    Publish(1);
    StartGameAt({.level = 8, .quests = {"q9_03"}});
    EXPECT_FALSE(CardCollection::IsActive());
    Clock::Sleep(24 * 3600);
    AwaitThat(&CardCollection::IsActive, "the album to begin");
    EXPECT_EQ(CardConfigController::Instance().CurrentCollection(), "easter");
}

TEST_F(AlbumTest, EndsOnTimeAndRestoresDailyQuestRewards) {
    StartAlbum();
    Play(2s);
    const auto hasPack = [] {
        return std::ranges::any_of(ConfigWrapperQuest::GetDailyQuestRewards(),
                                   [](const CountObject& reward) { return reward.id == "card_pack_4"; });
    };
    EXPECT_TRUE(hasPack());
    LetNewsAppear();
    Away(21 * 24h);
    Press("CardEventStartEndUI/Panel/Ok");
    EXPECT_FALSE(Exists("LowerStrip/Album"));
    EXPECT_FALSE(hasPack());
    EXPECT_THAT(CardCollection::Data().eventsCompleted, testing::ElementsAre("Album_Easter_2026_01"));
    EXPECT_FALSE(CardAlbumRun::ShouldSpawnEvent());
}

TEST_F(AlbumTest, CompletedAlbumStaysOpenWhileStarsRemain) {
    StartAlbum();
    OwnAll();
    Own("1_1", 10);
    for (const int theme : CardCollection::GetFullThemes()) CardCollection::CompleteTheme(theme);
    OpenCardPacks();
    Press("FinishAllSet/Continue");
    Press("RewardPanel/Panel/Collect");
    AwaitGone("RewardPanel");
    const int energy = Owned("ss_000");
    Press("LowerStrip/Album");
    Press("Main/Stars");
    Press("Offers/Offer0/Exchange");
    EXPECT_EQ(Owned("ss_000"), energy + 10);
}

// The player draws the last card, and returns after the album's last day.
TEST_F(AlbumTest, FullAlbumIsClaimedAfterItsEnd) {
    StartAlbum();
    OwnAll();
    DataController::SaveData(true);
    RunTest::Restart();
    Clock::Sleep(21 * 86400);
    Publish();
    StartGame();
    AwaitThat([] { return !CardCollection::IsActive(); }, "the album to end");
    EXPECT_TRUE(DataWrapperReward::GetLatest("albums_easter_final_reawrd"));
}

// The service's calendar lists only the albums of this month and the last one.
TEST_F(AlbumTest, FullAlbumIsClaimedWhenCalendarNoLongerListsIt) {
    StartAlbum();
    OwnAll();
    DataController::SaveData(true);
    RunTest::Restart();
    Clock::Sleep(100 * 86400);
    RemoteSettings::Activate();
    StartGame();
    AwaitThat([] { return !CardCollection::IsActive(); }, "the album to end");
    EXPECT_TRUE(DataWrapperReward::GetLatest("albums_easter_final_reawrd"));
}

// The album is missing from the calendar for a day, once before and once after the final reward is claimed.
TEST_F(AlbumTest, ClaimedAlbumIsNotWonAgainAfterCalendarGap) {
    const auto forgetForADay = [this] {
        RunTest::Restart();
        RemoteSettings::Activate();
        StartGame();
        AwaitThat([] { return !CardCollection::IsActive(); }, "the album to end");
        RunTest::Restart();
        Publish();
        StartGame();
        Play(5s);
    };
    StartAlbum();
    forgetForADay();
    OwnAll();
    for (const int theme : CardCollection::GetFullThemes()) CardCollection::CompleteTheme(theme);
    ASSERT_TRUE(CardCollection::ClaimFinalReward());
    forgetForADay();
    EXPECT_FALSE(CardCollection::IsActive());
    EXPECT_TRUE(DataController::Data().formerAlbums.back()->isFinalRewardClaimed);

    DataController::Data().formerAlbums.back()->starExchange = 100;
    Play(5s);
    EXPECT_TRUE(CardCollection::IsActive()) << "the album stays active while there are stars to spend";
}

TEST_F(AlbumTest, NextAlbumHasAllRewardsAgain) {
    StartAlbum();
    for (const char* album : {"first", "next"}) {
        OwnAll();
        const std::vector<int> full = CardCollection::GetFullThemes();
        EXPECT_THAT(full, testing::SizeIs(CardCollectionConfig::themeCount)) << album;
        for (const int theme : full) CardCollection::CompleteTheme(theme);
        EXPECT_TRUE(CardCollection::ClaimFinalReward()) << album;
        CardCollection::Data().initTimeStamp = 0;
        AwaitThat(&CardCollection::IsActive, "the next album to begin");
    }
}

TEST_F(AlbumTest, MissingQuestPackRatesDoNotStopAlbum) {
    ChangeContent("texts/Config/ConfigCardCollection.json", "cardPackQuestRates", "forgotten");
    StartAlbum();
    Play(2s);
    EXPECT_THAT(errors, testing::IsEmpty());
    EXPECT_TRUE(Exists("LowerStrip/Album"));
}

TEST_F(AlbumTest, HelpAlwaysOpensAtFirstPage) {
    StartAlbum();
    Press("LowerStrip/Album");
    for (int time = 0; time < 2; ++time) {
        Press("Main/Help");
        Await("CardEventStartEndUI/Panel/Ok");
        EXPECT_TRUE(Exists("Start/Page0"));
        Drag({800, 360}, {500, 360});
        EXPECT_TRUE(Exists("Start/Page1"));
        Press("CardEventStartEndUI/Panel/Ok");
        AwaitGone("CardEventStartEndUI");
    }
    EXPECT_TRUE(Exists("Main/Themes"));
}

TEST_F(AlbumTest, StarsBuyEnergyAndPackThatOpensImmediately) {
    StartAlbum();
    Own("1_1", 21);
    const int energy = Owned("ss_000");
    Press("LowerStrip/Album");
    Press("Main/Stars");
    Press("Offers/Offer1/Exchange");
    Press("RewardPanel/Panel/Collect");
    OpenPack();
    EXPECT_GE(Owned("ss_000"), energy + 20);
    EXPECT_LE(CardCollection::GetCardCount("easter_1_1"), 2);
    AwaitGone("CardRewardUI");
    Press("Store/Close");
    EXPECT_THAT(TextOf("Main/Progress"), testing::StartsWith(std::to_string(CardCollection::GetUniqueCardCount()) + "/"));
}

TEST_F(AlbumTest, StarsOfVideoAreShownAlthoughToolTipIsOpened) {
    StartAlbum();
    StartAds();
    Press("LowerStrip/Album");
    Press("Main/Stars");
    WatchAd("Store/Watch");
    Tap("Store/Purse");
    EXPECT_TRUE(Exists("Store/ToolTip"));
    Await("Purse/Stars", std::to_string(CardConfigController::Instance().GetStarExchanges().front().star));
    AwaitGone("Store/ToolTip");
}

TEST_F(AlbumTest, NonPayerEarnsPackByWatchingVideos) {
    StartAlbum();
    StartAds();
    EXPECT_FALSE(AlbumSale::GetOrStart());  // not in the first two days
    Absent(49h);
    Press("LowerStrip/Album");
    Await("Packs/Pack2/Watch");
    WatchAd("Packs/Pack2/Watch");
    EXPECT_EQ(TextOf("Pack2/Watch/Count"), "1/2");
    Play(31s);
    WatchAd("Packs/Pack2/Watch");
    EXPECT_EQ(Preferences::GetInt("SaleAlbum_Easter_2026_01_sale_albums_ads_2_ads_watched"), 0);
    Press("RewardPanel/Panel/Collect");
    EXPECT_FALSE(AlbumSale::GetOrStart());
    Await("CardRewardUI/Open");
}

TEST_F(AlbumTest, IgnoredSaleReturnsCheaperAndPurchaseEndsIt) {
    StartAlbum();
    DataController::Data().iapPackBought = {"gems_1"};
    Absent(49h);
    ASSERT_TRUE(AlbumSale::GetOrStart());
    EXPECT_EQ(AlbumSale::GetOrStart()->PackName(1), "sale_albums_3_1");
    Absent(25h);
    EXPECT_FALSE(AlbumSale::GetOrStart());
    Absent(48h);
    Press("LowerStrip/Album");
    Buy("Packs/Pack1/Buy");
    EXPECT_FALSE(AlbumSale::GetOrStart());
    Await("CardRewardUI/Open");
    Absent(73h);
    ASSERT_TRUE(AlbumSale::GetOrStart());
    EXPECT_EQ(AlbumSale::GetOrStart()->PackName(1), "sale_albums_2_1");
    CardCollection::Data().themesCompleted = {1, 2, 3, 4, 5, 6, 7, 8, 9};
    EXPECT_FALSE(AlbumSale::GetOrStart());  // nothing is left to collect
}

using AlbumReportTest = WithBackend<WithAlbum<GameTest>>;

TEST_F(AlbumReportTest, EndReportCountsDaysSinceStart) {
    StartGameAt({.level = 8, .quests = {"q9_03"}});
    AwaitThat(&CardCollection::IsActive, "the album to begin");
    DataController::SaveData(true);
    RunTest::Restart();
    Publish();
    StartGame();
    LogIn();
    *TimeManager::alterTime += 3 * 24 * 3600;
    CardAlbumRun::End();
    Play(20s);
    AwaitAnswers();
    std::vector<std::string> days;
    for (const Json& event : backend.Events("counter_log"))
        if (const Json* played = event["parameters"].Find("End_day_play")) days.push_back(played->AsText());
    EXPECT_THAT(days, testing::ElementsAre("3"));
}
}
