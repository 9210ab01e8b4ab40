// Decorations: buying, mirroring, collecting, putting away.
#include "game/core/MessageManager.h"
#include "game/island/CloudManager.h"
#include "game/island/GridBuildSystem.h"
#include "game/objects/moving/BuildingManager.h"
#include "game/save/TimeManager.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/save/player/DataWrapperStorage.h"
#include "tests/support/OnTheFarm.h"
#include "tests/support/WatchAds.h"

class DecorationTest : public OnTheFarm<WithAds<GameTest>> {
protected:
    void Lift(const std::string& id) {
        Look("Decoration/" + id);
        Await("Decoration/" + id);
        Hold("Decoration/" + id, 1.2s);
        Play(0.4s);
    }
};

TEST_F(DecorationTest, DecorationIsPaidOnPlacementAndSurvivesRestart) {
    StartGameAt({.level = 4, .items = {{"ss_003", 50}}});
    TakeFromMenu("Decorations", "d_10");
    Answer("No");
    EXPECT_EQ(Owned("ss_003"), 50);
    Look("at -6,-31");  // has room for both orientations
    TakeFromMenu("Decorations", "d_10");
    Answer("Flip");
    Answer("Yes");
    Restart();
    EXPECT_EQ(Owned("ss_003"), 10);
    EXPECT_EQ(First<Decoration>("d_10")->Area().size, (Vector2Int{1, 2}));
    TakeFromMenu("Decorations", "d_10");
    Await("ResourceShowInfo");
    EXPECT_FALSE(Exists("MoveObjectUI"));
}

TEST_F(DecorationTest, CancelledFlipKeepsOldCellsOccupied) {
    StartGameAt({.level = 4, .items = {{"ss_003", 40}}});
    PlaceFromMenu("Decorations", "d_10");
    const Handle<Decoration> flowers = First<Decoration>("d_10");
    Lift("d_10");
    Answer("Flip");
    Answer("No");
    const auto standsOn = [&](Vector2Int offset) {
        return GridBuildSystem::Instance()->GetAllObjectAtTile(flowers->CurrentCellPos() + offset).Contains(flowers->Object());
    };
    EXPECT_TRUE(standsOn({1, 0}));
    EXPECT_FALSE(standsOn({0, 1}));
}

TEST_F(DecorationTest, YieldsOncePerCooldownAndStaysSpentAfterStorage) {
    ChangeContent("texts/Config/ConfigDecorations.json", R"("cooldown": 60, "maxCharge": 100)", R"("cooldown": 60, "maxCharge": 2)");
    StartGameAt({.level = 4, .items = {{"m_21", 15}}});
    PlaceFromMenu("Decorations", "d_09");
    Lift("d_09");
    EXPECT_FALSE(Exists("Store/PutAway"));
    Answer("No");
    for (const int coins : {25, 50, 50}) {
        TapThing(*First<Decoration>("d_09"));
        First<Decoration>("d_09")->OnClickHarvest();
        EXPECT_EQ(Owned("ss_003"), coins);
        *TimeManager::alterTime += 3600;
    }
    Lift("d_09");
    Tap("Store/PutAway");
    EXPECT_FALSE(First<Decoration>("d_09"));
    Restart();
    PlaceFromMenu("Stored", "d_09");
    TapThing(*First<Decoration>("d_09"));
    EXPECT_EQ(Owned("ss_003"), 50);
    EXPECT_EQ(DataWrapperStorage::GetObjectInStorage("d_09")->count, 0);
    EXPECT_THAT(errors, testing::IsEmpty());
}

TEST_F(DecorationTest, WatchedVideosPayForDecoration) {
    StartGameAt({.level = 5});
    StartAds();
    Press("Buttons/Build");
    Press("Tabs/Decorations");
    Play(0.4s);
    FindByName("Pages/Decorations")->Get<ScrollView>()->BringIntoView(*FindByName("Cards/d_12"));
    for (const char* watched : {"0/2", "1/2"}) {
        Await("d_12/Open/Watch");
        PlayUntil([] { return AdsController::Instance()->IsRewardVideoAdsReady(); });
        EXPECT_EQ(TextOf("d_12/Open/Watch"), watched);
        WatchAd("d_12/Open/Watch");
    }
    Press("d_12/Open/Place");
    Answer("Yes");
    EXPECT_TRUE(First<Decoration>("d_12"));
    Press("Buttons/Build");
    Press("Tabs/Decorations");
    EXPECT_EQ(TextOf("d_12/Open/Watch"), "0/2");
}

TEST_F(DecorationTest, WheelShowsWhenDailySpinIsFree) {
    StartGameAt({.level = 5});
    DataWrapperStorage::AddObjectToStorage("d_57", 1);
    PlaceFromMenu("Stored", "d_57");
    EXPECT_TRUE(Exists("d_57/Middle/Top/Ready"));
    DataWrapperInfo::CurrentMap().wheelState.freeSpinToday = false;
    MessageManager::SendMessage({QenMessageType::OnMiningResource, "pirate_wheel"});
    Restart();
    EXPECT_FALSE(Exists("d_57/Middle/Top/Ready"));
    *TimeManager::alterTime += 24 * 3600;
    PlayUntil([this] { return Exists("d_57/Middle/Top/Ready"); });
}

TEST_F(DecorationTest, NewDecorationIsProposedOutsideClouds) {
    StartGameAt({.level = 5, .items = {{"ss_003", 100}}, .bridges = {"br_1_1"}});
    Look("at -4,-9");  // under clouds
    TakeFromMenu("Decorations", "d_10");
    EXPECT_TRUE(CloudManager::Instance()->IsClearAround(BuildingManager::Instance()->CurrentObject()->Area()));
}

TEST(DecorationCooldown, TextUsesTwoLargestUnits) {
    for (const auto& [seconds, text] : {std::pair{3601, "1h00m"}, {3600, "60m00s"}, {61, "1m01s"}, {60, "1m00s"}, {59, "59s"}})
        EXPECT_EQ(Decoration::FormatCooldown(seconds), text);
}

TEST_F(DecorationTest, WonDecorationsYieldBesideBoughtNest) {
    StartGameAt({.level = 5, .items = {{"ss_000", 0}, {"ss_001", 15}}});
    DataWrapperItem::AddItem("d_43", 1);
    DataWrapperItem::AddItem("d_44", 1);
    for (const auto& [tab, id] : {std::pair{"Decorations", "d_05"}, {"Stored", "d_43"}, {"Stored", "d_44"}}) {
        PlaceFromMenu(tab, id);
        const int before = Owned("ss_000");
        First<Decoration>(id)->OnClickHarvest();
        EXPECT_EQ(Owned("ss_000"), before + 5) << id;
    }
    EXPECT_THAT(errors, testing::IsEmpty());
}
