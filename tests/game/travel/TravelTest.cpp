#include "game/characters/Character.h"
#include "game/travel/Travel.h"
#include "runtime/drawing/SpriteRenderer.h"

#include "game/island/MapManager.h"
#include "game/objects/resources/Mineral.h"
#include "game/quests/main/QuestElement.h"
#include "game/quests/main/QuestPanel.h"
#include "game/save/DataController.h"
#include "game/save/island/DataWrapperMap.h"
#include "game/save/island/DataWrapperResource.h"
#include "game/save/player/DataWrapperCharacter.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/save/quests/DataWrapperQuest.h"
#include "game/shell/bundles/RemoteAssets.h"
#include "game/story/DialogController.h"
#include "game/travel/MapUIPopup.h"
#include "services/Analytics.h"
#include "services/Service.h"
#include "tests/support/GameTest.h"

namespace {
class Reports : public Analytics {
public:
    explicit Reports(std::vector<std::string>& events) : events(events) {}
    void Event(std::string_view name, const std::vector<AnalyticsParameter>&) override { events.emplace_back(name); }
    void UserProperty(std::string_view, std::string_view) override {}

private:
    std::vector<std::string>& events;
};

class TravelTest : public GameTest {
protected:
    void SailTo(std::string_view island, std::string_view scene) {
        Await("Buttons/Map");
        Tap("Buttons/Map");
        Play(500ms);
        Tap(island);
        Tap(island);  // a second tap must do no harm
        PlayUntilScene(scene);
        AwaitGone("Curtain");
    }
    void FinishSecondIsland() {
        StartGameAt({.level = 20, .quests = {"q3_03", "q_2_19"}, .changeSave = [](GameData& data) {
                         data.unlockCharacter.push_back(int(CharacterName::Grayson));
                     }});
        SailTo("Island2/Isle", "MAP_2");
        DataWrapperMap::SetMapInitTimeStamp(2, DataWrapperMap::GetMapInitTimeStamp(2) - 25 * 3600);
        QuestPanel::Instance()->GetQuestElement("q_2_12")->CompleteAsIfFulfilled();
        Await("MapCompletePanel/Panel/Claim");
    }
};
}

TEST_F(TravelTest, HomeProgressSurvivesTravelAndRestart) {
    StartGameAt({.level = 4, .quests = {"q3_03"}});
    Tap("r_21 at -6,-25");
    Await("HarvestBubble/Bubble");
    Tap("r_21 at -6,-25");
    AwaitGone("r_21 at -6,-25");
    DataController::SaveBackUp();  // leaves a snapshot, like a tutorial that has just ended

    SailTo("Island2/Isle", "MAP_2");
    EXPECT_FALSE(DataController::HasBackUp());
    EXPECT_TRUE(Exists("r_41"));
    SailTo("Sea/Home", "MAP_1");
    EXPECT_TRUE(Exists("r_22 at -6,-25"));
    Restart();
    EXPECT_TRUE(Exists("r_22 at -6,-25"));
    EXPECT_THAT(errors, testing::IsEmpty());
}

TEST_F(TravelTest, UnfinishedIslandRegrowsOnlyExhaustedResources) {
    StartGameAt({.level = 4, .quests = {"q3_03"}});
    SailTo("Island2/Isle", "MAP_2");
    const auto withinReach = [](std::string_view id) {
        auto standing = MapManager::Instance()->GetMineralsById(id);
        std::erase_if(standing, [](const auto& one) { return !MapManager::Instance()->IsZoneUnlock(one->CurrentCellPos()); });
        return standing;
    };
    const auto comeBackAfter = [this](std::chrono::hours time) {
        SailTo("Sea/Home", "MAP_1");
        Clock::SetUtc(Clock::UtcNow() + time);
        Restart();
        AwaitGone("Curtain");
        Travel::GoToMap(2);
        PlayUntilScene("MAP_2");
        AwaitGone("Curtain");
    };
    for (const auto& shell : withinReach("r_43")) DataWrapperResource::SetResourceHarvestTimestamp(shell->CurrentCellPos());
    auto allButOne = withinReach("r_42");
    allButOne.pop_back();
    for (const auto& block : allButOne) DataWrapperResource::SetResourceHarvestTimestamp(block->CurrentCellPos());

    comeBackAfter(0h);
    EXPECT_THAT(withinReach("r_43"), testing::IsEmpty()) << "resources do not regrow on the same day";
    comeBackAfter(24h);
    EXPECT_GT(withinReach("r_43").size(), 3u);
    EXPECT_EQ(withinReach("r_42").size(), 1u);
}

TEST_F(TravelTest, UpdateAddsNewQuestsToOldSaveOfSecondIsland) {
    StartGameAt({.level = 6, .quests = {"q3_03"}, .changeSave = [](GameData& data) {
                     for (int quest = 1; quest <= 12; ++quest) data.questsCompleted.push_back("q_2_" + std::to_string(quest));
                     data.dialogs.push_back("d_island_2");
                 }});
    EXPECT_TRUE(Travel::IsMapUnlocked(3));
    AwaitThat([] { return DataWrapperQuest::IsQuestCompleted("qs_hoanthanhdao2"); },
              "the home quest for the finished island to be completed");
    Travel::GoToMap(2);
    PlayUntilScene("MAP_2");
    AwaitGone("Curtain");
    for (const char* inserted : {"q_2_13", "q_2_16", "q_2_19"}) EXPECT_TRUE(DataWrapperQuest::GetQuestState(inserted)) << inserted;
    EXPECT_THAT(errors, testing::IsEmpty());
}

TEST_F(TravelTest, LockedIslandShowsReasonAndTapOnCurrentIslandClosesMap) {
    StartGameAt({.level = 2});
    MapUIPopup::Instance()->PointToIsland(2);
    Play(1s);
    EXPECT_TRUE(Exists("Island2/Isle/Arrow"));
    EXPECT_THAT(TextOf("Island2/Isle/Why"), testing::HasSubstr("3"));
    Tap("Island2/Isle");
    Play(5s);
    EXPECT_FALSE(Exists("Island2/Isle/Arrow"));
    EXPECT_EQ(DataWrapperInfo::CurrentMap().id, 1);
    Tap("Sea/Home");
    AwaitGone("MapUIPopup");
    EXPECT_TRUE(SceneController::Instance().CanLoadScene());
}

TEST_F(TravelTest, MapScrollSnapsToWholeIslands) {
    StartGameAt({.level = 4, .quests = {"q3_03"}});
    const auto rightEdgeOf = [](const std::string& name) {
        const Handle<SceneObject> object = FindByName(name);
        return object->World().Apply({object->LocalRect().Right(), 0}).x;
    };
    const auto expectWholeIslands = [&](const std::string& when) {
        Play(2s);
        const float mistEnds = rightEdgeOf("Mist"), width = rightEdgeOf("Island3") - rightEdgeOf("Island2");
        const float hidden = (mistEnds - rightEdgeOf("Island2")) / width;  // from Island2, in widths of an island
        EXPECT_NEAR(hidden, std::round(hidden), 0.01f) << when;
    };
    for (const int pointed : {3, 4, 6}) {
        MapUIPopup::Instance()->PointToIsland(pointed);
        expectWholeIslands(std::to_string(pointed) + " is pointed at");
    }
    for (const float way : {130.0f, 420.0f, -250.0f, 90.0f}) {
        FingerTest::Drag({700, 360}, {700 + way, 360}, 20);
        expectWholeIslands("dragged by " + std::to_string(way));
    }
}

TEST_F(TravelTest, IslandsUnlockByQuestLevelPreviousIslandAndGrayson) {
    Files::Write(folder / "chain/texts/Config/ConfigMapDatas.json",
                 R"([{"mapId": 1}, {"mapId": 2, "finalQuest": "q_2_12", "unlockLevel": 30, "unlockQuest": "q1_01"},
        {"mapId": 3, "lockByPreviousMap": true}, {"mapId": 4, "unlockLevel": 5}, {"mapId": 5}, {"mapId": 6, "unlockLevel": 4}])");
    Content::SetFolders({folder / "chain", "content", Paths::GeneratedContent()});
    StartGameAt({.level = 4, .quests = {"q1_01"}});
    const auto open = [] {
        std::vector<int> ids;
        std::ranges::copy_if(std::array{2, 3, 4, 5, 6, 7}, std::back_inserter(ids), &Travel::IsMapUnlocked);
        return ids;
    };
    EXPECT_EQ(open(), (std::vector{2, 6}));
    DataWrapperCharacter::UnlockCharacter(CharacterName::Grayson);
    EXPECT_EQ(open(), (std::vector{2, 5, 6}));
}

TEST_F(TravelTest, MissingIslandIsDownloadedBeforeTravel) {
    struct Far : RemoteAssets::Absent {
        std::vector<std::function<void(bool)>> downloads;
        std::int64_t left = 0;
        bool hasRoom = true;
        void GetDownloadSize(const std::string&, std::function<void(std::optional<std::int64_t>)> then) override {
            Routines::DelayInvoke([this, then] { then(left); });
        }
        std::shared_ptr<const BundleDownload> Download(const std::string&, std::function<void(bool)> then) override {
            downloads.push_back(then);
            return std::make_shared<BundleDownload>();
        }
        bool HasRoomFor(const std::string&) const override { return hasRoom; }
    };
    StartGameAt({.level = 4, .quests = {"q3_03"}});
    const auto far = std::make_shared<Far>();
    far->left = 1000;
    Service<RemoteAssets>::Use(far);
    Tap("Buttons/Map");
    Await("Island2/Isle/Why");
    Play(1s);
    Tap("Island2/Isle");
    Play(1s);
    EXPECT_EQ(DataWrapperInfo::CurrentMap().id, 1);

    far->hasRoom = false;
    for (const auto& done : std::exchange(far->downloads, {})) done(false);
    Play(1s);
    EXPECT_EQ(TextOf("Island2/Isle/Why"), "Free some disk space to fetch this island");
    Press("MapUIPopup/Panel/Close");
    Press("Buttons/Map");
    Await("Island2/Isle/Why");
    far->left = 0;
    for (const auto& done : std::exchange(far->downloads, {})) done(true);
    AwaitGone("Island2/Isle/Why");
    Tap("Island2/Isle");
    PlayUntilScene("MAP_2");
}

TEST_F(TravelTest, FinishedIslandPaysOnceAndPlaysFarewell) {
    FinishSecondIsland();
    EXPECT_THAT(TextOf("MapCompletePanel/Panel/Time"), testing::HasSubstr("1d 1h"));
    const int gems = Owned("ss_001");
    Tap("MapCompletePanel/Panel/Claim");
    Tap("MapCompletePanel/Panel/Claim");
    Await("Stage/Speech");
    Restart();
    Play(1s);
    EXPECT_EQ(Owned("ss_001"), gems + 30 + 5) << "30 for the island, and 5 for the home quest to finish it";
}

TEST_F(TravelTest, FinishedIslandIsPaidWhenGameClosesBeforeClaim) {
    FinishSecondIsland();
    const int gems = Owned("ss_001");
    Restart();
    Play(1s);
    EXPECT_EQ(Owned("ss_001"), gems + 30 + 5) << "30 for the island, and 5 for the home quest to finish it";
}

TEST_F(TravelTest, MissedFarewellIsPlayedOnceAtNextVisit) {
    std::vector<std::string> reports;
    Service<Analytics>::Use(std::make_unique<Reports>(reports));
    FinishSecondIsland();
    EXPECT_THAT(reports, testing::Contains("finish_map_2")) << "reported before the claim, because the game may be closed until then";
    Restart();
    Press("Box/Skip");  // a dialog of the home island
    SailTo("Island2/Isle", "MAP_2");
    for (const char* line : {"d_island_2_1", "d_sun_wish_1"}) {
        Await("Speech/Line", Strings::Get(line));
        Press("Box/Skip");
    }
    AwaitGone("Speech/Line");
    SailTo("Sea/Home", "MAP_1");
    SailTo("Island2/Isle", "MAP_2");
    Play(3s);
    EXPECT_FALSE(Exists("Stage/Speech"));
}

TEST_F(TravelTest, LanternGateCoversHelpersAndPlantsBelowIt) {
    StartGameAt({.level = 8, .quests = {"q_2_12"}});
    SailTo("Island3/Isle", "MAP_3");
    EXPECT_EQ(FindByName("r_53 at 15,5")->GetInChildren<SpriteRenderer>()->Order(), -1);

    const auto orderAt = [&](const char* name, Vector3 place) {
        const auto helper = FindByName(name);
        helper->Get<Character>()->Teleport(place);
        Play(100ms);
        return helper->GetInChildren<SortingGroup>()->Order();
    };
    EXPECT_EQ(orderAt("Peter", {4.5f, 5, 0}), -1);
    EXPECT_EQ(orderAt("Peter", {5, 4.25f, 0}), 0);
    EXPECT_THAT(errors, testing::IsEmpty());
}
