#include "game/core/MessageManager.h"
#include "game/island/CameraController.h"
#include "game/island/GridBuildSystem.h"
#include "game/island/IsometricPathFinding.h"
#include "game/island/MapManager.h"
#include "game/island/PlaceObject.h"
#include "game/island/TouchGridController.h"
#include "game/objects/moving/BuildingManager.h"
#include "game/objects/resources/HarvestReward.h"
#include "game/objects/resources/HarvestSuggestion.h"
#include "game/objects/resources/Mineral.h"
#include "game/objects/resources/SharedHarvestMineralUI.h"
#include "game/save/DataController.h"
#include "game/save/island/DataWrapperResource.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/save/quests/DataWrapperQuest.h"
#include "game/shell/missing/MissingPrice.h"
#include "game/shell/missing/ResourceShowInfo.h"
#include "game/story/ArrowFind.h"
#include "tests/support/GameTest.h"

namespace {
class HarvestTest : public GameTest {
protected:
    HarvestTest() {
        StartNewGame();
        PlayUntil([this] { return !Exists("Curtain"); });
    }
    void Restart() {
        GameTest::Restart();
        PlayUntil([this] { return !Exists("Curtain"); });
    }
    void Harvest(std::string_view name) {
        Tap(name);
        Play(500ms);
        Tap("HarvestBubble/Bubble");
    }
    static std::string IdAt(Vector2Int cell) { return DataWrapperResource::GetResourceState(cell)->id; }
    static void FillStore(int free) {
        DataWrapperItem::AddItem("m_22", DataWrapperInfo::MaxInventory() - DataWrapperItem::InventoryCount() - free);
    }
    void LetMushroomsRipenAt(Vector2Int cell) {
        SceneObject& place = Scenes::Active()->NewObject("Elsewhere");
        place.SetActive(false);
        place.SetPosition(GridBuildSystem::CellToWorld(cell));
        Instantiate(Template::Load("objects/r_28"), &place);
        place.SetActive(true);
        Play(500ms);
        DataWrapperResource::GetResourceState(cell)->timeStampInit -= 600;
        Play(1500ms);
        EXPECT_FALSE(Exists("Elsewhere/r_28/Panel"));
    }
    // Returns the resource, which no helper can reach, and the rocks around it.
    static std::pair<Handle<Mineral>, std::vector<Handle<Mineral>>> PlaceBehindRocks(std::string_view id) {
        constexpr Vector2Int middle{-7, -28};
        const auto place = [](std::string_view resource, Vector2Int cell) {
            return PlaceObject(resource, GridBuildSystem::CellToWorld(cell), BuildingManager::GetGridObjectParent<Mineral>())
                ->Get<Mineral>();
        };
        std::vector<Handle<Mineral>> rocks;
        for (const Vector2Int cell : GridBound{middle}.AllPositionNextTo()) rocks.push_back(place("r_23", cell));
        return {place(id, middle), rocks};
    }
    static bool HasJob(Vector2Int cell) { return MapManager::Instance()->GetMineral(cell)->IsHarvesting(); }
};
}

TEST_F(HarvestTest, SecondTapFellsTreeForGood) {
    const int energy = Owned("ss_000");
    Tap("r_21 at -6,-25");
    Play(500ms);
    Tap("r_21 at -6,-25");
    EXPECT_EQ(Owned("ss_000"), energy) << "energy is paid when the harvest is finished";
    Play(15s);
    EXPECT_EQ(Owned("ss_000"), energy - 4);
    EXPECT_EQ(Owned("m_21"), 2);
    EXPECT_EQ(DataWrapperInfo::Exp(), 4);
    EXPECT_EQ(IdAt({-6, -25}), "r_22");
    EXPECT_TRUE(Exists("r_22 at -6,-25"));
    Restart();
    EXPECT_TRUE(Exists("r_22 at -6,-25"));
    EXPECT_FALSE(Exists("r_21 at -6,-25"));
}

TEST_F(HarvestTest, SecondTapHitsChosenResourceBehindHouse) {
    DataController::Data().level = 2;
    const Vector2Int cell{-4, -27};
    const auto fern = MapManager::Instance()->GetMineral(cell);
    fern->Object().SetPosition(FindByName("b_03")->Position() + Vector3{0, 0.8f});
    ArrowFind::Instance()->Show(fern);
    Play(1500ms);
    const Vector2 place = ScreenPointOf(fern->Object());
    TapAt(place);
    Play(500ms);
    EXPECT_FALSE(HasJob(cell));
    SharedHarvestMineralUI::Get().Deactivate();  // like a tap elsewhere
    ArrowFind::Instance()->Show(fern);
    Play(1500ms);
    TapAt(place);
    Play(500ms);
    EXPECT_FALSE(HasJob(cell));
    TapAt(place);
    EXPECT_TRUE(HasJob(cell));
    EXPECT_FALSE(Exists("UpgradeHouseUI"));
    Play(500ms);
    TapAt(place);
    EXPECT_TRUE(Exists("UpgradeHouseUI")) << "without a price bubble, the tap hits the house";
}

TEST_F(HarvestTest, TapOnOverlappingResourceSelectsIt) {
    DataController::Data().level = 2;
    const auto chosen = MapManager::Instance()->GetMineral({-4, -27}), other = MapManager::Instance()->GetMineral({-4, -28});
    other->Object().SetPosition(chosen->Object().Position() + Vector3{0.2f, -0.1f});
    const Vector2 place = ScreenPointOf(other->Object());
    for (const bool isOfferedByTheGame : {false, true}) {
        if (isOfferedByTheGame) chosen->ForceClick();
        else TapAt(ScreenPointOf(chosen->Object()) - Vector2{10, 0});
        Play(500ms);
        ASSERT_TRUE(SharedHarvestMineralUI::Get().IsShownFor(chosen->Object()));
        SharedHarvestMineralUI::Get().Deactivate();  // like a tap elsewhere
        Tap("HarvestBubble/Bubble");
        Play(500ms);
        TapAt(place);
        EXPECT_FALSE(chosen->IsHarvesting());
        EXPECT_TRUE(SharedHarvestMineralUI::Get().IsShownFor(other->Object()));
        Play(500ms);
    }
}

TEST_F(HarvestTest, HelperInFrontOfResourcesDoesNotChangeTaps) {
    DataController::Data().level = 2;
    const auto chosen = MapManager::Instance()->GetMineral({-4, -27}), other = MapManager::Instance()->GetMineral({-4, -28});
    other->Object().SetPosition(chosen->Object().Position() + Vector3{0.2f, -0.1f});
    const Vector2 alone = ScreenPointOf(chosen->Object()) - Vector2{10, 0}, both = ScreenPointOf(other->Object());
    const auto tapPastHelper = [&](Vector2 place) {
        FindHarvester(CharacterName::Peter)->PlaceAt(chosen->Object().Position() + Vector3{0, -0.3f});
        TapAt(place);
        Play(500ms);
    };
    tapPastHelper(alone);
    ASSERT_TRUE(SharedHarvestMineralUI::Get().IsShownFor(chosen->Object()));
    tapPastHelper(both);
    EXPECT_FALSE(chosen->IsHarvesting()) << "the other resource is in front of it";
    ASSERT_TRUE(SharedHarvestMineralUI::Get().IsShownFor(other->Object()));
    tapPastHelper(alone);
    tapPastHelper(alone);
    EXPECT_TRUE(chosen->IsHarvesting());
}

TEST_F(HarvestTest, UnaffordableJobIsRefusedWhileAnotherIsQueued) {
    std::erase(DataController::Data().tutorials, "tt_energy");  // the notice is shown only until this tutorial has been played
    DataWrapperItem::SetEnergy(7);
    Harvest("r_21 at -6,-25");
    Harvest("r_21 at -8,-24");
    EXPECT_TRUE(Exists("Notify"));
    Play(10s);
    EXPECT_EQ(Owned("m_21"), 2);
    EXPECT_EQ(IdAt({-8, -24}), "r_21");
}

TEST_F(HarvestTest, LootBeyondStoreCapacityStaysUntilCollectedOnce) {
    FillStore(1);
    Harvest("r_21 at -6,-25");
    Play(10s);
    EXPECT_EQ(Owned("m_21"), 1);
    ASSERT_EQ(DataWrapperInfo::CurrentMap().loots.size(), 1u);
    Restart();
    ASSERT_TRUE(Exists("r_010"));
    Tap("r_010");
    Play(1s);
    EXPECT_EQ(Owned("m_21"), 1) << "the storehouse is still full";

    DataWrapperItem::RemoveItem("m_22", 50);
    Tap("r_010");
    Tap("r_010");
    Play(1s);
    EXPECT_EQ(Owned("m_21"), 2);
    EXPECT_TRUE(DataWrapperInfo::CurrentMap().loots.empty());
    EXPECT_FALSE(Exists("r_010"));
}

TEST_F(HarvestTest, OverfullStoreAcceptsItemsThatTakeNoSpace) {
    FillStore(-1);
    const GrantedReward granted = GrantHarvest({{"m_53", 2}, {"t_10", 1}, {"m_21", 1}}, "r_54");
    EXPECT_EQ(granted.left, (std::vector<CountObject>{{"m_21", 1}}));
    SpawnItemToGround("r_010", {-6, -27}, {{"m_53", 3}});
    Play(500ms);
    Tap("r_010");
    Play(1s);
    EXPECT_EQ(Owned("m_53"), 5);
}

TEST_F(HarvestTest, HarvestCompletedTwicePaysOnce) {
    Harvest("r_21 at -6,-25");
    Play(800ms);
    const auto tree = MapManager::Instance()->GetMineral({-6, -25});
    tree->CompleteHarvestResource(Mineral::Means::Sickle);
    tree->CompleteHarvestResource(Mineral::Means::Sickle);
    Play(5s);
    EXPECT_EQ(Owned("m_21"), 2);
}

TEST_F(HarvestTest, UnreachableJobIsCancelledAndReleasesEnergy) {
    Harvest("r_21 at -6,-25");
    Harvest("r_21 at -8,-24");
    const GridBound tree{{-8, -24}};
    IsometricPathFinding::Instance()->SubscribeObstacle(tree.AllPositionNextTo(), Scenes::Active()->NewObject("Wall"));
    Play(10s);
    EXPECT_TRUE(HasJob(tree.position));
    Play(8s);
    EXPECT_FALSE(HasJob(tree.position));
    EXPECT_EQ(Owned("m_21"), 2);
    EXPECT_EQ(ReservedAmount("ss_000"), 0);
}

TEST_F(HarvestTest, TapElsewhereDimsBubbleAndNextTapWakesIt) {
    Tap("r_21 at -6,-25");
    Play(500ms);
    Tap("at -7,-28");
    Tap("HarvestBubble/Bubble");
    EXPECT_TRUE(Exists("HarvestBubble/Bubble")) << "the first tap only highlights the bubble again";
    Step();
    Tap("HarvestBubble/Bubble");
    EXPECT_FALSE(Exists("HarvestBubble/Bubble"));
    EXPECT_TRUE(HasJob({-6, -25}));
}

TEST_F(HarvestTest, PopupsAndCloudsBlockTaps) {
    const Vector2 tree = ScreenPointOf(*FindByName("r_21 at -6,-25"));
    ResourceShowInfo::Instance()->Show("m_21");
    Play(500ms);
    TapAt(tree);
    EXPECT_FALSE(Exists("HarvestBubble"));
    ResourceShowInfo::Instance()->OnClickClose();
    Play(500ms);
    CameraController::Instance()->MoveTo(FindByName("r_20 at -10,-9"), {}, 0.1f);
    Play(500ms);
    Tap("r_20 at -10,-9");
    EXPECT_FALSE(Exists("HarvestBubble"));
    EXPECT_FALSE(Exists("Notify"));
}

TEST_F(HarvestTest, MushroomsRegrowWithTimeOrForGems) {
    const Vector2Int ring{-2, -36};
    Look("r_27 at -2,-36");
    Harvest("r_27 at -2,-36");
    Play(5s);
    EXPECT_TRUE(Exists("r_28 at -2,-36"));
    DataWrapperResource::GetResourceState(ring)->timeStampInit += 100'000;  // as if the clock had been set back
    Play(9min);
    EXPECT_EQ(IdAt(ring), "r_28");
    Play(65s);
    EXPECT_TRUE(Exists("r_27 at -2,-36"));

    Harvest("r_27 at -2,-36");
    Play(5s);
    TapAt(Camera::Main()->WorldToScreen(GridBuildSystem::CellToWorld(ring)));
    Play(500ms);
    EXPECT_FALSE(Exists("HarvestBubble")) << "mushrooms that are still growing cannot be harvested";
    DataWrapperItem::SetGem(3);
    Tap("r_28/Panel/Finish");
    Play(500ms);
    EXPECT_EQ(DataWrapperItem::Gem(), 3) << "gems are spent only after a confirmation";
    LetMushroomsRipenAt({-60, -36});  // the open question is about the other mushrooms
    Tap("ResourceMissingSingle/Panel/Buy");
    Play(1s);
    EXPECT_EQ(DataWrapperItem::Gem(), 1);
    EXPECT_TRUE(Exists("r_27 at -2,-36"));
}

TEST_F(HarvestTest, ResourceLockedByQuestShowsPadlockAndReason) {
    EXPECT_TRUE(Exists("r_25/Padlock"));
    SharedHarvestMineralUI::Get().Show({.target = FindByName("r_25"), .cost = {"t_01", 1}, .unlockQuest = "q2_13"});
    EXPECT_EQ(TextOf("Bubble/Locked/Reason"), "Quest");
    DataWrapperQuest::CompleteQuest("q2_13");
    MessageManager::SendMessage({QenMessageType::OnCompleteQuest, "q2_13"});
    Step();
    EXPECT_FALSE(Exists("r_25/Padlock"));
}

TEST_F(HarvestTest, SuccessorOfMirroredResourceIsMirroredWithSwappedArea) {
    RunTest::Restart();
    ChangeContent("templates/objects/r_22.xml", R"(<Mineral id="r_22")", R"(<Mineral id="r_22" area="2,1")");
    StartGame();
    Await("r_21 at -6,-25");
    FindByName("r_21 at -6,-25")->GetInChildren<SpriteRenderer>()->SetFlipped(true);
    Harvest("r_21 at -6,-25");
    Play(15s);
    const Handle<Mineral> stump = MapManager::Instance()->GetMineral({-6, -25});
    ASSERT_EQ(stump->ID(), "r_22");
    EXPECT_TRUE(stump->Object().GetInChildren<SpriteRenderer>()->IsFlipped());
    EXPECT_EQ(stump->Area().size, Vector2Int(1, 2));
}

TEST_F(HarvestTest, ResourceMissingFromCatalogueKeepsCellRecord) {
    Harvest("r_21 at -6,-25");
    Play(15s);
    RunTest::Restart();
    ChangeContent("texts/Map_1/Configs/ConfigResources.json", R"("id": "r_21",)", R"("id": "r_0",)");
    StartGame();
    Play(1s);
    EXPECT_EQ(IdAt({-6, -25}), "r_22");
}

TEST_F(HarvestTest, IslandWithDamagedZoneConfigIsNotEnteredAndKeepsRecords) {
    Harvest("r_21 at -6,-25");
    Play(15s);
    RunTest::Restart();
    Files::Write(folder / "broken/texts/Map_1/Configs/ZoneConfig_1.json", "{");
    Content::SetFolders({folder / "broken", "content", Paths::GeneratedContent()});
    SceneController::Instance().LoadSceneInstantly("Splash");
    PlayUntilScene("Unreachable");
    Restart();
    EXPECT_TRUE(Exists("r_22 at -6,-25"));
}

TEST_F(HarvestTest, HarvestedResourceRegrowsNextDay) {
    Harvest("r_20 at -4,-27");
    Play(5s);
    Restart();
    EXPECT_FALSE(Exists("r_20 at -4,-27"));
    Clock::SetUtc(Clock::UtcNow() + 24h);
    Restart();
    EXPECT_TRUE(Exists("r_20 at -4,-27"));
}

TEST_F(HarvestTest, ResourcesRegrowWhenPlayerReturnsToOpenWindowNextDay) {
    const auto hasGrownAfter = [this](std::chrono::seconds sleep, bool isPointerMoved) {
        Clock::Sleep(double(sleep.count()));
        if (isPointerMoved) Pointer::Move(Pointer::Position() + Vector2{9, 0});
        Play(5s);
        return Exists("r_20 at -4,-27");
    };
    Harvest("r_20 at -4,-27");
    Play(5s);
    Clock::Sleep(10 * 3600);
    TapAt({640, 5});  // a short visit in the evening
    Await("r_21 at -6,-25");
    EXPECT_FALSE(hasGrownAfter(4h + 30min, true)) << "it is the next day, but the player was away only briefly";
    EXPECT_FALSE(hasGrownAfter(1h, false)) << "the player has not returned";
    EXPECT_TRUE(hasGrownAfter(0s, true)) << "a pointer that only moved did not count as a visit";
}

TEST_F(HarvestTest, HarvestRecordFollowsResourceToItsNewCell) {
    Harvest("r_20 at -4,-27");
    Play(5s);
    const std::int64_t when = DataWrapperResource::GetResourceState({-4, -27})->timeStampHarvest;
    ASSERT_GT(when, 0);
    Instantiate(Template::Load("objects/MovedFern"));
    EXPECT_EQ(DataWrapperResource::GetResourceState({-4, -28})->timeStampHarvest, when);
    EXPECT_EQ(DataWrapperResource::GetResourceState({-4, -27})->timeStampHarvest, 0) << "the record was moved, not copied";
    Restart();
    EXPECT_FALSE(Exists("r_20 at -4,-28"));
}

TEST_F(HarvestTest, NextResourceIsSuggestedFromLevelFour) {
    DataController::Data().level = 4;
    Harvest("r_20 at -4,-27");
    Play(100ms);
    Tap("HarvestBubble/Bubble");  // the next bubble has opened by itself
    Play(5s);
    EXPECT_EQ(Owned("m_20"), 2) << "the suggested fern was harvested, too";
}

TEST_F(HarvestTest, SuggestionDoesNotCloseBubbleOpenedByPlayer) {
    DataController::Data().level = 4;
    Harvest("r_21 at -6,-25");
    Tap("r_20 at -4,-27");
    AwaitGone("r_21 at -6,-25");
    Play(500ms);
    EXPECT_TRUE(SharedHarvestMineralUI::Get().IsShownFor(*FindByName("r_20 at -4,-27"))) << "and not for the new stump";
}

TEST_F(HarvestTest, SuggestionLaterOpenedByPlayerStaysOpen) {
    DataController::Data().level = 4;
    Harvest("r_21 at -6,-25");
    AwaitGone("r_21 at -6,-25");
    Play(500ms);
    SceneObject& stump = *FindByName("r_22 at -6,-25");
    ASSERT_TRUE(SharedHarvestMineralUI::Get().IsShownFor(stump));
    Harvest("r_21 at -8,-24");
    Tap("r_22 at -6,-25");
    AwaitGone("r_21 at -8,-24");
    Play(500ms);
    EXPECT_TRUE(SharedHarvestMineralUI::Get().IsShownFor(stump)) << "and not for the second stump";
}

TEST_F(HarvestTest, SuggestionIsNotConfirmedByNextOne) {
    DataController::Data().level = 4;
    for (const std::string_view quest : {std::string_view("q2_13"), MissingPrice::unlockQuest}) DataWrapperQuest::CompleteQuest(quest);
    DataWrapperItem::SetGem(50);
    PlaceObject("r_25", GridBuildSystem::CellToWorld({-5, -28}), BuildingManager::GetGridObjectParent<Mineral>());
    Harvest("r_25 at -5,-28");  // refused: the player has no axe
    Play(500ms);
    ASSERT_TRUE(Exists("HarvestBubble/Bubble")) << "something else is suggested";
    Await("ResourceMissingSingle/Panel/Buy");
    Hold("ResourceMissingSingle/Panel/Buy", 300ms);  // a short tap elsewhere would make the bubble pale
    Play(500ms);
    EXPECT_EQ(HarvestSuggestion::Taken().size(), 1u) << "only the resource whose price was bought";
}

TEST_F(HarvestTest, ResourcesThatBlockPathAreGreyForFiveSeconds) {
    const auto [fern, rocks] = PlaceBehindRocks("r_20");
    const auto isGrey = [](const auto& mineral) { return mineral->Object().template GetInChildren<SpriteRenderer>()->GetColor().r < 1; };
    const auto areSomeGrey = [&] { return std::ranges::any_of(rocks, isGrey); };
    fern->ForceClick();
    EXPECT_TRUE(areSomeGrey());
    EXPECT_FALSE(isGrey(fern)) << "it is outlined";
    Play(5500ms);
    EXPECT_FALSE(areSomeGrey());
    EXPECT_FALSE(TouchGridController::LatestClickedObject());
    fern->ForceClick();
    EXPECT_TRUE(areSomeGrey());
    fern->CompleteHarvestResource(Mineral::Means::Explosion);
    EXPECT_FALSE(areSomeGrey()) << "the resource behind them is gone";
}

TEST_F(HarvestTest, SuccessorOutOfReachIsNotSuggested) {
    DataController::Data().level = 4;
    PlaceBehindRocks("r_21").first->CompleteHarvestResource(Mineral::Means::Sickle);
    Play(1s);
    EXPECT_EQ(TextOf("Notify"), "");
    EXPECT_FALSE(ArrowFind::Instance()->IsActive()) << "the camera would follow it, while the player goes on cutting";
}

TEST_F(HarvestTest, ResourceUnderCloudIsNotSuggested) {
    DataController::Data().level = 4;
    SceneObject& fern = *FindByName("r_20 at -4,-28");
    fern.SetPosition(FindByName("Cloud")->Position());
    Harvest("r_20 at -4,-27");
    Play(100ms);
    EXPECT_FALSE(SharedHarvestMineralUI::Get().IsShownFor(fern));
}

TEST_F(HarvestTest, RefusedResourceIsNotSuggestedNext) {
    DataController::Data().level = 4;
    DataWrapperItem::SetEnergy(0);
    Harvest("r_20 at -4,-27");
    Play(100ms);
    EXPECT_FALSE(SharedHarvestMineralUI::Get().IsShownFor(*FindByName("r_20 at -4,-27")));
    EXPECT_TRUE(HarvestSuggestion::Taken().empty()) << "no helper has a job there";
}

TEST_F(HarvestTest, OneRewardSetIsDrawnByItsRate) {
    ResourceData chest;
    chest.rewards = {{"m_20", 1}};
    EXPECT_EQ(DrawRewards(chest).front().id, "m_20");
    chest.randomRewards = {{{{"m_21", 1}}}, {{{"m_22", 1}}}};
    const std::vector<std::pair<std::vector<int>, std::string>> cases = {
        {{100}, "m_21"}, {{0, 100}, "m_22"}, {{0}, "m_22"}, {{0, 0}, "m_22"}};
    for (const auto& [rates, expected] : cases) {
        chest.randomRates = rates;
        EXPECT_EQ(DrawRewards(chest).front().id, expected);
    }
}
