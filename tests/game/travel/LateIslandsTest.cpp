// Features of the pirates' cove (island 5) and the peak (island 6): the wheel, the cannon, the last helpers, the end of the story.
#include "game/catalog/island/ConfigWrapperMap.h"
#include "game/characters/CharacterController.h"
#include "game/island/CameraController.h"
#include "game/island/IsometricPathFinding.h"
#include "game/objects/bridges/Bridge.h"
#include "game/objects/resources/Mineral.h"
#include "game/objects/upgrade/UpgradeHouseUI.h"
#include "game/objects/yielding/RewardObstacle.h"
#include "game/save/DataController.h"
#include "game/save/player/DataWrapperCharacter.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/save/player/DataWrapperStorage.h"
#include "game/save/quests/DataWrapperQuest.h"
#include "game/shell/SceneRoles.h"
#include "game/shell/popups/QueueShowManager.h"
#include "game/story/ArrowFind.h"
#include "tests/support/Abroad.h"

namespace {
class LateIslandsTest : public Abroad<GameTest> {
protected:
    void TearDown() override { EXPECT_THAT(errors, testing::IsEmpty()); }

    void AwaitQuest(const std::string& quest) {
        AwaitThat([&] { return DataWrapperQuest::IsQuestCompleted(quest); }, quest);
    }
    void LookAndTap(std::string_view name) {
        Look(name);
        Press(name);
    }
    void LightTheBeacon() {
        StartOnIsland(6, {.level = 25, .quests = {"q_6_23"}, .buildings = {{"b_6", 3}}, .changeSave = [](GameData& data) {
                              data.unlockCharacter.insert(data.unlockCharacter.end(),
                                                          {int(CharacterName::August), int(CharacterName::Nylah)});
                          }});
        Raise("b_6");
    }
};
}

TEST_F(LateIslandsTest, RepairedWheelCanBeSpunInCove) {
    StartOnIsland(5, {.level = 18, .quests = {"q_5_10"}, .buildings = {{"b_504", 1}}, .bridges = {"br_5_1"}});
    EXPECT_FALSE(Exists("b_504/Middle/Avatar/Wheel"));
    Raise("b_504");
    Hear("d_cove_spin");
    EXPECT_TRUE(Exists("Wheel/New"));
    FindSource("pirate_wheel");
    EXPECT_EQ(ArrowFind::Instance()->SearchId(), "b_504");
    Play(2s);
    LookAndTap("b_504");
    Press("Spins/Free");
    AwaitQuest("q_5_12");
    EXPECT_FALSE(Exists("Wheel/New"));
}

TEST_F(LateIslandsTest, LastCoveQuestMovesWheelToStorageAtHome) {
    StartOnIsland(5, {.level = 20, .quests = {"q_5_21"}, .buildings = {{"b_5", 3}, {"b_504", 2}}, .bridges = {"br_5_1"}});
    DataWrapperInfo::CurrentMap().wheelState.progress = 9;
    Raise("b_5");
    Press("MapCompletePanel/Panel/Claim");
    Hear("d_island_5");
    EXPECT_FALSE(Exists("b_504/Middle/Avatar/Wheel"));
    LookAndTap("b_504");
    Play(500ms);
    EXPECT_FALSE(Exists("PirateWheel"));
    SailTo(1);
    EXPECT_EQ(DataWrapperStorage::GetObjectInStorage("d_57")->count, 1);
    EXPECT_EQ(DataWrapperInfo::CurrentMap().wheelState.progress, 9);
}

TEST_F(LateIslandsTest, CannonOpensBridgeAndEachCrossCountsForOneQuest) {
    StartOnIsland(5, {.level = 20, .quests = {"q_5_18"}, .bridges = {"br_5_1", "br_5_2"}});
    const Handle<Bridge> bridge = MapManager::Instance()->Registry().GetById<Bridge>("br_5_3");
    EXPECT_FALSE(bridge->IsUnlocked());
    Raise("b_502");
    Hear("d_to_level_5_20");
    Hear("d_cove_dig");
    EXPECT_TRUE(bridge->IsUnlocked());
    LookAndTap("b_502");
    EXPECT_FALSE(Exists("Notify")) << "no message that the cannon is locked";
    for (const char* cross : {"b_506", "b_507", "b_505"}) Raise(cross);
    Play(2s);
    EXPECT_EQ(DataWrapperQuest::GetQuestState("q_5_20")->progress, 3)
        << "a cross counts when it is raised, before its reward can be collected";
    FindSource("b_505");
    EXPECT_EQ(ArrowFind::Instance()->SearchId(), "b_508");
    Raise("b_508");
    AwaitQuest("q_5_20");
    EXPECT_TRUE(MapManager::Instance()->GetBuildingById<RewardObstacle>("b_506")->CanHarvest());
}

TEST_F(LateIslandsTest, EnergyForDiggingIsLoggedAsSpent) {
    StartOnIsland(5, {.level = 20, .quests = {"q_5_20"}, .bridges = {"br_5_1", "br_5_2", "br_5_3"}});
    const int energy = Owned("ss_000"), spent = DataController::Data().totalSpendEnergy;
    UpgradeHouseUI::Instance()->Init("b_505");
    Press("Row2/Use");
    EXPECT_EQ(Owned("ss_000"), energy - 40);
    EXPECT_EQ(DataController::Data().totalSpendEnergy, spent + 40);
}

TEST_F(LateIslandsTest, AugustJoinsWhenDugOutAndTravelsHome) {
    StartOnIsland(6, {.level = 22, .quests = {"q_6_6"}, .bridges = {"br_6_1"}});
    EXPECT_FALSE(Exists("August"));
    Raise("b_601");
    Hear("d_to_level_6_22");
    Hear("d_august_joins");
    EXPECT_TRUE(Exists("August"));
    SailTo(1);
    EXPECT_TRUE(Exists("August"));
}

TEST_F(LateIslandsTest, NylahJoinsWhenHerObservatoryThaws) {
    StartOnIsland(6, {.level = 23, .quests = {"q_6_14"}, .bridges = {"br_6_1", "br_6_2"}});
    Play(3s);
    EXPECT_FALSE(Exists("Nylah"));
    Raise("b_603");
    Hear("d_nylah_joins");
    Hear("d_to_level_6_24");
    EXPECT_TRUE(Exists("Nylah"));
}

TEST_F(LateIslandsTest, BeaconAnimationPlaysBeforeOtherPopups) {
    LightTheBeacon();
    Play(4s);
    EXPECT_TRUE(Exists("Light/Aurora"));
    EXPECT_FALSE(CanBeTapped(*FindByName("Buttons/Map"))) << "buttons are blocked during the animation";
    EXPECT_FALSE(Exists("MapCompletePanel"));
    Await("MapCompletePanel/Panel/Claim");
    EXPECT_LT(CameraController::Instance()->Size(), CameraController::overview) << "the camera has zoomed in again";
    Press("MapCompletePanel/Panel/Claim");
    Hear("d_island_6");
}

TEST_F(LateIslandsTest, FinishedIslandHasNoClouds) {
    LightTheBeacon();
    AwaitQuest("q_6_24");
    for (const auto& cloud : DataWrapperInfo::CurrentMap().cloudStates) cloud->active = true;  // as early versions saved them
    SailTo(1);
    SailTo(6);
    EXPECT_TRUE(std::ranges::none_of(DataWrapperInfo::CurrentMap().cloudStates, [](const auto& cloud) { return cloud->active; }));
}

TEST_F(LateIslandsTest, EndingIsShownOnceAndLeadsHome) {
    LightTheBeacon();
    EXPECT_FALSE(Exists("Fireworks"));
    Press("MapCompletePanel/Panel/Claim");
    Hear("d_island_6");
    Play(1s);
    EXPECT_TRUE(Exists("Fireworks"));
    PlayUntil([&] { return Exists("EndingPanel"); });
    Play(3s);
    EXPECT_FALSE(CanBeTapped(*FindByName("EndingPanel/Panel/Home"))) << "the islands and friends are still appearing";
    Press("EndingPanel/Panel/Home");
    PlayUntilScene("MAP_1");
    SailTo(6);
    Play(2s);
    EXPECT_FALSE(Exists("Fireworks"));
}

TEST_F(LateIslandsTest, MissedEndingIsShownAtNextVisit) {
    LightTheBeacon();
    AwaitQuest("q_6_24");
    SailTo(1);
    SailTo(6);
    Hear("d_island_6");
    Press("EndingPanel/Panel/Close");
    AwaitThat([] { return !QueueShowManager::Instance()->Exists([](const QueueCommand&) { return true; }); },
              "all other popups to be shown");
    LookAndTap("Peter");
}

TEST_F(LateIslandsTest, HelpersArriveWithinReachOfLeadOnEveryIsland) {
    StartGameAt({.level = 21, .changeSave = [](GameData& data) { data.unlockCharacter.push_back(int(CharacterName::Grayson)); }});
    for (const bool areAllThere : {false, true}) {
        if (areAllThere)
            for (const CharacterName name : {CharacterName::Zach, CharacterName::August, CharacterName::Nylah})
                DataController::Data().unlockCharacter.push_back(int(name));
        for (const auto& island : ConfigWrapperMap::GetAllMapDatas()) {
            SailTo(island->mapId);
            const auto roster = CharacterController::Instance();
            const Vector2Int lead = roster->GetCharacter(CharacterName::Peter)->CellPos();
            for (const Handle<Character>& helper : roster->GetUnlockCharacters()) {
                if (!helper->CanMove() || helper->Name() == CharacterName::Zach) continue;  // he never leaves his place
                EXPECT_TRUE(IsometricPathFinding::Instance()->CanReach(lead, helper->CellPos()))
                    << helper->Object().name << " on island " << island->mapId;
            }
        }
    }
}

// On an unfinished island a kind of resource regrows only when none of it is left. A single unreachable one would prevent that
// forever.
TEST_F(LateIslandsTest, EveryResourceOnEveryIslandIsReachable) {
    StartGameAt({.level = 21, .changeSave = [](GameData& data) { data.unlockCharacter.push_back(int(CharacterName::Grayson)); }});
    for (const auto& island : ConfigWrapperMap::GetAllMapDatas()) {
        SailTo(island->mapId);
        for (const Handle<Bridge>& bridge : MapManager::Instance()->Registry().GetAll<Bridge>())
            DataWrapperBridge::UnlockBridge(bridge->ID());
        SailTo(island->mapId);
        const Vector2Int lead = CharacterController::Instance()->GetCharacter(CharacterName::Peter)->CellPos();
        for (const Handle<Mineral>& mineral : MapManager::Instance()->Registry().GetAll<Mineral>()) {
            const Vector2Int cell = mineral->CurrentCellPos();
            EXPECT_FALSE(IsometricPathFinding::Instance()->FindIsometricPathThroughObstacle(cell, lead).empty())
                << mineral->ID() << " at " << cell.x << ',' << cell.y << " on island " << island->mapId;
        }
    }
}
