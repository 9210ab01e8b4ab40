// The rules of the card album, without its popups.
#include "game/events/album/CardCollection.h"

#include "game/core/RemoteSettings.h"
#include "game/events/album/CardConfigController.h"
#include "tests/data/DataTest.h"

namespace {
class CardCollectionTest : public DataTest {
protected:
    // Two themes of two cards each, two packs that draw from one tier each, and two albums whose dates overlap.
    CardCollectionTest() {
        Write("ConfigCardCollection", R"({
            "cards": [{"id": "album_1_1", "theme": 1, "tier": 1}, {"id": "album_1_2", "theme": 1, "tier": 2},
                      {"id": "album_2_1", "theme": 2, "tier": 2}, {"id": "album_2_2", "theme": 2, "tier": 3}],
            "cardPacks": [{"packId": 1, "quantity": 2, "guaranteeTier": 1}, {"packId": 2, "quantity": 4, "guaranteeTier": 3, "tierRates": [0, 100, 0, 0, 0]}],
            "cardPackQuestRates": [{"minExp": 100, "maxExp": 199, "packId": 2, "rateByExp": 0.025},
                                   {"minExp": 150, "maxExp": 299, "packId": 1, "rateByExp": 0.025},
                                   {"minExp": 10, "maxExp": 50, "packId": 1, "rateByExp": 0.025}],
            "cardThemeRewards": [{"theme": 1, "reward": {"id": "ss_000", "count": 40}}, {"theme": 2, "reward": {"id": "ss_000", "count": 50}}],
            "finalReward": [{"id": "ss_001", "count": 150}]})");
        WriteWindows({{"Album_Easter_A", -100, 100}, {"Album_Summer_B", 50, 200}});
        RemoteSettings::Activate();
    }

    struct Window {
        const char* name;
        int from, to;  // seconds from now
    };
    void WriteWindows(const std::vector<Window>& windows) {
        std::string list;
        for (const auto& [name, from, to] : windows)
            list += std::string(list.empty() ? "[" : ",") + "{\"eventName\":\"" + name +
                    "\",\"timeStart\":" + std::to_string(start + from) + ",\"timeEnd\":" + std::to_string(start + to) +
                    ",\"timeSaleOffset\":1440}";
        Write("ConfigEventSetting", list + "]");
    }
    void Write(const std::string& name, const std::string& text) {
        Files::Write(folder / "content/texts/Config" / (name + ".json"), text);
        Content::SetFolders({folder / "content", "tests/data/content"});
    }
    void OwnCards(const std::vector<CountObject>& cards) {
        for (const auto& [id, count] : cards) CardCollection::AddCard(id, count);
    }

    const std::int64_t start = TimeManager::UnixTimeNow();
};

TEST_F(CardCollectionTest, CurrentAlbumIsFirstWindowContainingTime) {
    const auto& album = CardConfigController::Instance();
    EXPECT_EQ(album.GetCurrentAlbumName(), "Album_Easter_A");
    EXPECT_EQ(album.CurrentCollection(), "easter");
    EXPECT_TRUE(album.GetCard("easter_1_2"));
    EXPECT_EQ(album.GetSaleTimeOffset(), 86400);
    const std::pair<int, std::string> cases[] = {{100, "Album_Easter_A"}, {101, "Album_Summer_B"}, {200, "Album_Summer_B"}, {201, ""}};
    for (const auto& [time, name] : cases) {
        const auto* window = album.GetAlbumConfigByTime(start + time);
        EXPECT_EQ(window ? window->eventName : "", name) << time;
    }
}

TEST_F(CardCollectionTest, ConfigReadBeforeServiceAnswerIsReplaced) {
    RunTest::Restart();
    StartData();
    WriteWindows({{"Album_Winter_A", -100, 100}});
    EXPECT_EQ(CardConfigController::Instance().CurrentCollection(), "winter");
    WriteWindows({{"Album_Easter_A", -100, 100}});
    RemoteSettings::Activate();
    EXPECT_EQ(CardConfigController::Instance().CurrentCollection(), "easter");
    WriteWindows({});
    EXPECT_EQ(CardConfigController::Instance().CurrentCollection(), "easter");
}

TEST_F(CardCollectionTest, QuestExperienceDeterminesPacks) {
    const struct {
        int exp;
        bool isErrand;
        CountObject packs;
    } cases[] = {{120, false, {"card_pack_2", 3}}, {120, true, {"card_pack_2", 15}}, {199, false, {"card_pack_2", 4}},
                 {200, false, {"card_pack_1", 5}}, {20, false, {"card_pack_1", 1}},  {9, false, {}}};
    for (const auto& [exp, isErrand, packs] : cases)
        EXPECT_EQ(CardConfigController::Instance().GetPacksOfQuest(exp, isErrand), packs) << exp << ' ' << isErrand;
}

TEST_F(CardCollectionTest, PacksOpenOnceAndCardsSurviveKill) {
    DataWrapperItem::AddItem("card_pack_1", 2);
    DataWrapperItem::AddItem("card_pack_2", 1);
    const auto drawn = CardCollection::OpenPacks();
    ASSERT_EQ(drawn.size(), 3u);
    EXPECT_EQ(drawn[2].packId, 2);
    ASSERT_EQ(drawn[2].cards.size(), 4u);
    EXPECT_EQ(drawn[2].cards[0].id, "easter_2_2");
    EXPECT_EQ(drawn[2].cards[3].tier, 2);
    EXPECT_TRUE(CardCollection::OpenPacks().empty());
    EXPECT_EQ(CardCollection::GetCardCount("easter_1_1"), 4);
    EXPECT_TRUE(CardCollection::IsNewCard("easter_1_1"));
    Play(6s);
    Kill();
    EXPECT_EQ(Owned("card_pack_1"), 0);
    EXPECT_EQ(CardCollection::GetCardCount("easter_1_1"), 4);
    EXPECT_EQ(LogValueOf(CardCollection::Data().logValues, "albums_easter_open_pack_1"), 2);
}

TEST_F(CardCollectionTest, StarsComeFromDuplicatesNeverFromLastCopy) {
    const struct {
        const char* what;
        std::vector<CountObject> cards;
        int credit, price;
        std::vector<int> left;  // copies of each of the four cards
        int creditLeft;
    } cases[] = {
        {"the credit first", {{"easter_1_1", 2}}, 6, 4, {2, 0, 0, 0}, 2},
        {"then duplicates, the lowest tier first", {{"easter_1_1", 2}, {"easter_1_2", 3}}, 0, 3, {1, 2, 0, 0}, 0},
        {"the surplus of a duplicate becomes credit", {{"easter_2_2", 2}, {"easter_1_2", 1}}, 0, 1, {0, 1, 0, 1}, 2},
        {"not enough stars", {{"easter_1_1", 2}, {"easter_2_2", 1}}, 1, 3, {2, 0, 0, 1}, 1},
    };
    for (const auto& [what, cards, credit, price, left, creditLeft] : cases) {
        SCOPED_TRACE(what);
        CardCollection::Data().ResetEvent();
        OwnCards(cards);
        CardCollection::Data().starExchange = credit;
        const int stars = CardCollection::GetMaxStarExchange();
        EXPECT_EQ(CardCollection::RemoveRedundantCard(price), stars >= price);
        if (stars >= price) {
            EXPECT_EQ(CardCollection::GetMaxStarExchange(), stars - price);
        }
        EXPECT_EQ(CardCollection::Data().starExchange, creditLeft);
        const char* ids[] = {"easter_1_1", "easter_1_2", "easter_2_1", "easter_2_2"};
        for (std::size_t i = 0; i < left.size(); ++i) EXPECT_EQ(CardCollection::GetCardCount(ids[i]), left[i]) << ids[i];
    }
}

TEST_F(CardCollectionTest, CompletedThemeIsRewardedOnce) {
    OwnCards({{"easter_1_1", 1}, {"easter_1_2", 1}, {"easter_2_1", 5}});
    EXPECT_THAT(CardCollection::GetFullThemes(), testing::ElementsAre(1));
    const RewardBatch reward = CardCollection::CompleteTheme(1);
    ASSERT_TRUE(reward);
    EXPECT_EQ(reward->items, (std::vector<CountObject>{{"ss_000", 40}}));
    EXPECT_FALSE(CardCollection::CompleteTheme(1));
    EXPECT_THAT(CardCollection::GetFullThemes(), testing::IsEmpty());
    EXPECT_FALSE(CardCollection::ClaimFinalReward());
    for (int theme = 2; theme <= 9; ++theme) CardCollection::CompleteTheme(theme);
    EXPECT_TRUE(CardCollection::ClaimFinalReward());
    EXPECT_FALSE(CardCollection::ClaimFinalReward());
}
}
