// The home island of a new game.
#include "game/core/MessageManager.h"
#include "game/hud/UIPlay.h"
#include "game/island/CameraController.h"
#include "game/island/CloudManager.h"
#include "game/island/GridBuildSystem.h"
#include "game/island/MapManager.h"
#include "game/island/TouchGridController.h"
#include "game/save/DataController.h"
#include "game/save/TimeManager.h"
#include "game/save/island/DataWrapperBridge.h"
#include "game/save/island/DataWrapperBuilding.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/save/quests/DataWrapperQuest.h"
#include "game/shell/popups/Popup.h"
#include "runtime/base/Random.h"
#include "runtime/scene/Template.h"
#include "tests/support/GameTest.h"

namespace {
struct Listener : RoutineOwner, IMessageHandle {
    explicit Listener(QenMessageType type) { MessageManager::AddSubscriber(type, this); }
    void HandleMessage(const Message&) override { ++received; }
    int received = 0;
};

class IslandTest : public GameTest {
protected:
    IslandTest() { StartNewGame(); }
    static bool IsCloudAt(Vector2Int cell) {
        const Handle<Cloud> cloud = CloudManager::Instance()->GetCloudAtPosition(cell);
        return cloud && cloud->IsCovering();
    }
    static Vector2Int PlaceOf(std::string_view building) {
        return MapManager::Instance()->GetBuildingById<GridObject>(building)->CurrentCellPos();
    }
};
}

TEST_F(IslandTest, NewGameHasVillageAndCloudsOverLockedZones) {
    const MapManager& island = *MapManager::Instance();
    EXPECT_TRUE(island.HasLoadMap());
    EXPECT_EQ(DataWrapperBuilding::GetBuildingLevel("b_02"), 1);
    EXPECT_EQ(DataWrapperBuilding::GetBuildingLevel("b_04"), 0);
    EXPECT_GT(DataWrapperInfo::MaxEnergy(), 0);
    EXPECT_TRUE(island.IsZoneUnlock({-6, -25}));
    EXPECT_FALSE(island.IsZoneUnlock({-6, -10}));
    EXPECT_FALSE(IsCloudAt({-6, -25}));
    EXPECT_TRUE(IsCloudAt({-6, -10}));
    EXPECT_EQ(DataWrapperInfo::FirstDayTimeStamp() / 60, TimeManager::UnixTimeNow() / 60);
    EXPECT_THAT(DataWrapperInfo::GetAllDayPlayed(), testing::ElementsAre(20260105));
    EXPECT_TRUE(island.AreZonesAdjancent(0, 2));
    EXPECT_FALSE(island.AreZonesAdjancent(1, 2));
    EXPECT_EQ(island.GetZone({100, 100}), -1);
    EXPECT_THAT(errors, testing::IsEmpty());
}

TEST_F(IslandTest, LoadedIslandIsAnnouncedOnce) {
    RunTest::Restart();
    const Listener listener(QenMessageType::OnDoneLoadMap);
    StartGame();
    Play(10s);
    EXPECT_EQ(listener.received, 1);
}

TEST_F(IslandTest, DaySeenWithClockAheadCountsAgainWhenItComes) {
    DataWrapperInfo::GetAllDayPlayed() = {20260101, 20260105, 20260106};
    DataController::SaveData(true);
    RunTest::Restart();
    StartGame();
    EXPECT_THAT(DataWrapperInfo::GetAllDayPlayed(), testing::ElementsAre(20260101, 20260106, 20260105));
}

TEST_F(IslandTest, CountersHideBehindLargePanels) {
    const SceneObject& gems = *UIPlay::Instance()->CounterOf(RewardCounter::Gem);
    Tap("Buttons/Storage");
    Play(500ms);
    EXPECT_EQ(CanvasGroup::EffectiveAlpha(gems), 0);
    Tap("InventoryUI/Panel/Close");
    Play(500ms);
    EXPECT_EQ(CanvasGroup::EffectiveAlpha(gems), 1);
}

TEST_F(IslandTest, ObjectUnderCloudCannotBeTapped) {
    const auto trees = MapManager::Instance()->GetMineralsById<GridObject>("r_21");
    const auto hidden = std::ranges::find_if(trees, [](const auto& tree) { return IsCloudAt(tree->CurrentCellPos()); });
    ASSERT_NE(hidden, trees.end());
    CameraController::Instance()->MoveTo(&(*hidden)->Object(), {}, 0.2f);
    Play(500ms);
    TapAt(ScreenPointOf((*hidden)->Object()));
    Play(500ms);
    EXPECT_FALSE(TouchGridController::LatestClickedObject());
    CloudManager::Instance()->CheckCloudActive((*hidden)->CurrentCellPos(), 3);
    Play(1s);
    TapAt(ScreenPointOf((*hidden)->Object()));
    EXPECT_TRUE(TouchGridController::LatestClickedObject()) << "without the cloud, the tap selects the object";
}

TEST_F(IslandTest, CameraCannotScrollFarBeyondShore) {
    for (int i = 0; i < 20; ++i) Drag({300, 200}, {900, 600});
    Play(2s);
    const Vector2Int looked = GridBuildSystem::ScreenToCell({640, 360});
    const auto isLand = [&](Vector2Int cell) { return MapManager::Instance()->GetZone(cell) >= 0; };
    EXPECT_TRUE(std::ranges::any_of(GridBound{looked - Vector2Int{6, 6}, {13, 13}}.AllPositionsWithin(), isLand));
    EXPECT_FALSE(isLand(looked)) << "the camera can scroll a little beyond the shore";
}

TEST_F(IslandTest, RemovedCloudsStayGoneAfterRestart) {
    CloudManager::Instance()->CheckCloudActive({-6, -10}, 3);
    EXPECT_FALSE(IsCloudAt({-9, -13}));
    EXPECT_FALSE(IsCloudAt({-4, -8}));
    EXPECT_TRUE(IsCloudAt({-3, -8}));
    Play(10s);
    Restart();
    EXPECT_FALSE(IsCloudAt({-6, -10}));
    EXPECT_TRUE(IsCloudAt({-3, -8}));
}

TEST_F(IslandTest, TutorialCloudsDisappearWhenTheirQuestCompletes) {
    const Template cloudTemplate = Template::Load("island/GuidingCloud");
    Handle<SceneObject> clouds = Instantiate(cloudTemplate);
    Play(100ms);
    EXPECT_FALSE(clouds) << "testers skip the tutorials";

    PlayerPrefController::SkipTutorial = false;
    clouds = Instantiate(cloudTemplate);
    Play(100ms);
    MessageManager::SendMessage({QenMessageType::OnCompleteQuest, "q1_02"});
    Play(1s);
    EXPECT_TRUE(clouds);
    DataWrapperQuest::CompleteQuest("q1_01");
    MessageManager::SendMessage({QenMessageType::OnCompleteQuest, "q1_01"});
    Play(1s);
    EXPECT_FALSE(clouds);

    clouds = Instantiate(cloudTemplate);
    Play(100ms);
    EXPECT_FALSE(clouds) << "the quest is already completed";
}

TEST_F(IslandTest, MovedBuildingKeepsItsPlaceAfterRestart) {
    const Vector2Int before = PlaceOf("b_02");
    DataWrapperBuilding::UpdateBuildingPosition("b_02", before + Vector2Int{-1, 0});
    DataWrapperInfo::CurrentMap().buildingStates.push_back(std::make_shared<BuildingState>("b_999"));  // from an older version
    DataController::SaveData(true);
    Play(10s);
    Restart();
    EXPECT_EQ(PlaceOf("b_02"), before + Vector2Int(-1, 0));
    EXPECT_FALSE(Exists("b_999"));
}

TEST_F(IslandTest, BridgeUnlocksItsZone) {
    const MapManager& island = *MapManager::Instance();
    DataWrapperBridge::SubscribeBridgeState("br_1_1");
    DataWrapperBridge::UnlockBridge("br_1_1");
    EXPECT_TRUE(island.IsZoneUnlock({-6, -10}));
    EXPECT_EQ(island.GetZone(island.GetNearestAnchorPos({-6, -10})), 1);
}

TEST_F(IslandTest, RandomTapsAndDragsCauseNoErrorsOrLeaks) {
    const auto countParts = [] {  // popups are created on first use and kept, so they do not count
        return std::ranges::count_if(Scenes::FindAll<Component>(true),
                                     [](const auto& part) { return !part->Object().template GetInParents<Popup>(); });
    };
    const auto before = countParts();
    for (int minute = 0; minute < 10; ++minute) {
        CameraController::Instance()->MoveTo(GridBuildSystem::CellToWorld({-7, -27}), 0.2f);
        Play(500ms);
        for (int i = 0; i < 60; ++i) {
            const Vector2 place{Random::Range(0.0f, 1280.0f), Random::Range(0.0f, 720.0f)};
            if (Random::Range(0, 6) > 0) TapAt(place);
            else Drag(place, place + Vector2{Random::Range(-200.0f, 200.0f), Random::Range(-200.0f, 200.0f)});
            Play(800ms);
        }
    }
    EXPECT_THAT(errors, testing::IsEmpty());
    EXPECT_LT(countParts(), before + 100);
}
