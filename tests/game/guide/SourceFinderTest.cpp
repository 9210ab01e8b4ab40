#include "game/catalog/island/ConfigWrapperAnimal.h"
#include "game/catalog/island/ConfigWrapperBridge.h"
#include "game/catalog/island/ConfigWrapperBuilding.h"
#include "game/catalog/island/ConfigWrapperDecoration.h"
#include "game/catalog/island/ConfigWrapperMap.h"
#include "game/catalog/items/ConfigWrapperItem.h"
#include "game/catalog/quests/ConfigWrapperQuest.h"
#include "game/characters/Character.h"
#include "game/characters/CharacterController.h"
#include "game/core/Contains.h"
#include "game/island/CloudManager.h"
#include "game/island/GridBuildSystem.h"
#include "game/island/MapManager.h"
#include "game/island/TouchGridController.h"
#include "game/objects/resources/Mineral.h"
#include "game/save/island/DataWrapperPlant.h"
#include "game/save/player/DataWrapperItem.h"
#include "game/shell/BuildMenu.h"
#include "game/shell/SceneRoles.h"
#include "game/shell/popups/Notify.h"
#include "game/story/ArrowFind.h"
#include "game/travel/MapUIPopup.h"
#include "tests/support/Abroad.h"
#include "tests/support/OnTheFarm.h"

namespace {
class SourceFinderTest : public Abroad<OnTheFarm<GameTest>> {
protected:
    // Returns the ID that the arrow points at, or "island N" if the map points at an island, or "".
    std::string Find(std::string_view id) {
        ArrowFind::HideAll();
        if (MapUIPopup::HasInstance()) MapUIPopup::Instance()->Object().SetActive(false);
        FindSource(id);
        if (Exists("Home/Arrow")) return "island 1";
        if (Exists("Island2/Isle/Arrow")) return "island 2";
        return ArrowFind::Instance()->IsActive() ? ArrowFind::Instance()->SearchId() : "";
    }

    static void HarvestAll() {
        for (const auto& one : MapManager::Instance()->Registry().GetAll<Mineral>()) one->DeactivateMineral();
    }

    // Everything that the quests, bridges, buildings, recipes, resources and the farm of an island require. Quests with a cell of
    // their own are left out: they point at it without a search.
    static std::set<std::string> AllThatIsAskedFor(int island) {
        std::set<std::string> ids;
        const auto add = [&](const std::vector<CountObject>& items) {
            for (const CountObject& item : items) ids.insert(item.id);
        };
        for (const auto& quest : ConfigWrapperQuest::GetAllQuestByMap(island)) {
            if (Contains(quest->previous, quest->requirement.id)) continue;  // completes as soon as its dialog ends
            if (quest->focusCell.empty()) add({quest->requirement});
            if (const auto bridge = ConfigWrapperBridge::GetBridgeData(quest->requirement.id)) add(bridge->requirements);
        }
        if (const auto track = ConfigWrapperQuest::GetSideQuestData(island))
            for (const QuestData& task : track->quests) add({task.requirement});
        for (const auto& building : ConfigWrapperBuilding::GetAllBuildings()) {
            if (ConfigWrapperBuilding::GetBuildingMapId(building->id) != island) continue;
            add(building->requirements);
            for (const std::string& recipe : building->canCraft) add(ConfigWrapperItem::GetCraftableItem(recipe)->requirements);
        }
        for (const auto& mineral : MapManager::Instance()->Registry().GetAll<Mineral>()) {
            add({mineral->Data()->cost});
            add(mineral->Data()->costs);
        }
        if (island == 1) {
            for (const auto& quest : ConfigWrapperQuest::GetAllAutoQuest()) add({quest->requirement});
            for (const auto& animal : ConfigWrapperAnimal::GetAllAnimals()) add({animal->requirement});
            for (const auto& decoration : ConfigWrapperDecoration::GetAllDecorationData()) add({decoration->cost});
        }
        for (const char* noThing : {"", "ss_001", "ss_002", "ss_004"}) ids.erase(noThing);  // none, gems, video, free
        // The cave's points come from its own quests, and the hidden quest is not listed, so the player cannot search for either.
        for (const char* unsought : {"decor_quest_exp", "hidden_quest"}) ids.erase(unsought);
        return ids;
    }
};
}

TEST_F(SourceFinderTest, EveryKindOfIdLeadsToItsSource) {
    StartGameAt({.level = 4, .quests = {"q3_03"}});
    const std::pair<std::string_view, std::string_view> ways[] = {
        {"m_21", "r_21"},
        {"r_23", "r_23"},
        {"r_22", "r_21"},
        {"r_71", "r_71"},
        {"ss_005", "r_006"},
        {"ss_000", "b_10"},
        {"t_01", "b_04"},
        {"b_02", "b_02"},
        {"br_1_2", "br_1_2"},
        {"m_41", "island 2"},
        {"q_2_1", "island 2"},
        {"map_2", "island 2"},
        {"b_2", "island 2"},
        {"map_1", ""},
        {"map_x", ""},
        {"", ""},
        {"r", ""},
        {"zz_1", ""},
        {"m_999", ""},
        {"r_999", ""},
        {"q_999", ""},
    };
    for (const auto& [id, way] : ways) EXPECT_EQ(Find(id), way) << id;
    EXPECT_THAT(errors, testing::IsEmpty());
}

TEST_F(SourceFinderTest, WoodSearchSuggestsOldLogOnlyWithAxe) {
    StartGameAt({.level = 8, .quests = {"q2_13", "q3_03"}, .bridges = {"br_1_1"}});
    const MapManager& island = *MapManager::Instance();
    const int here = island.GetZone(CharacterController::Instance()->GetCharacter(CharacterName::Peter)->CellPos());
    for (const char* forEnergy : {"r_21", "r_22"})
        for (const auto& one : std::vector(island.GetMineralsById(forEnergy)))
            if (island.GetZone(one->CurrentCellPos()) == here) one->DeactivateMineral();
    EXPECT_EQ(Find("m_21"), "r_21") << "the next tree is across the bridge";
    DataWrapperItem::AddItem("t_01", 1);
    EXPECT_EQ(Find("m_21"), "r_25");
}

TEST_F(SourceFinderTest, ResourceBehindGemButtonIsSuggestedLast) {
    StartGameAt({.level = 8, .quests = {"q2_13", "q3_03"}, .items = {{"t_01", 1}}, .bridges = {"br_1_1"}});
    const MapManager& island = *MapManager::Instance();
    const auto log = island.GetMineral({-14, -22}), tree = island.GetMineral({-6, -25}), mushrooms = island.GetMineral({-15, -23});
    for (const char* wood : {"r_21", "r_22", "r_25"})
        for (const auto& one : std::vector(island.GetMineralsById(wood)))
            if (one != log && one != tree) one->DeactivateMineral();
    FindHarvester(CharacterName::Peter)->PlaceAt(log->Object().Position());
    EXPECT_EQ(Find("m_21"), "r_25");
    mushrooms->GrowUp();  // as if harvested: the button that skips the wait for gems now covers the log
    Play(100ms);
    EXPECT_EQ(Find("m_21"), "r_21");
    tree->DeactivateMineral();
    EXPECT_EQ(Find("m_21"), "r_25") << "it is the only source left";
}

TEST_F(SourceFinderTest, EveryRequiredItemLeadsToSourceOrSaysNoneLeft) {
    StartGameAt({.level = 15, .quests = {"q3_03"}});
    for (const auto& map : ConfigWrapperMap::GetAllMapDatas()) {
        const int island = map->mapId;
        if (island != 1) SailTo(island);
        const std::set<std::string> asked = AllThatIsAskedFor(island);
        EXPECT_FALSE(asked.empty());
        const auto leadsSomewhere = [this](const std::string& id) {
            CloseBuildMenu();
            Notify::Instance()->Object().SetActive(false);
            Play(0.1s);
            EXPECT_FALSE(IsBuildMenuShowing());
            return !Find(id).empty() || IsBuildMenuShowing() || Exists("MapUIPopup");
        };
        for (const std::string& id : asked) EXPECT_TRUE(leadsSomewhere(id)) << id << " on island " << island;
        HarvestAll();
        for (const std::string& id : asked) {
            const bool isLed = leadsSomewhere(id), saysNone = TextOf("Notify") == "None left here";
            EXPECT_NE(isLed, saysNone) << id << " on the harvested island " << island;
        }
    }
}

TEST_F(SourceFinderTest, HarvestableResourcesComeFirstAndLockedZonesLast) {
    StartGameAt({});
    const auto zoneOfArrow = [] {
        const Vector3 tip = ArrowFind::Instance()->Object().Position();
        const auto standing = MapManager::Instance()->GetMineralsById(ArrowFind::Instance()->SearchId());
        const auto shown = std::ranges::min(standing, {}, [&](const auto& one) { return (one->GetArrowSpot().arrow - tip).XY().Length(); });
        return std::pair(MapManager::Instance()->IsZoneUnlock(shown->CurrentCellPos()),
                         FindHarvester(CharacterName::Peter)->CanMoveTo(*shown));
    };
    EXPECT_EQ(Find("m_21"), "r_21");
    EXPECT_EQ(zoneOfArrow(), std::pair(true, true));
    EXPECT_EQ(Find("m_23"), "r_24") << "copper is shown, although it is behind a bridge";
    EXPECT_EQ(zoneOfArrow(), std::pair(false, false));
}

TEST_F(SourceFinderTest, EnergySearchSkipsResourcesThatNeedTools) {
    StartGameAt({});
    const auto log = MapManager::Instance()->GetMineral({-14, -22});
    FindHarvester(CharacterName::Peter)->PlaceAt(log->Object().Position());
    EXPECT_EQ(Find("r_any"), log->ID()) << "the log is the nearest resource, but it needs an axe";
    const std::string shown = Find("r_energy");
    ASSERT_FALSE(shown.empty());
    EXPECT_EQ(MapManager::Instance()->GetMineralsById(shown).front()->Data()->cost.id, "ss_000") << shown;
}

TEST_F(SourceFinderTest, ExhaustedResourceShowsNoneLeft) {
    StartGameAt({.level = 3});
    HarvestAll();
    for (const std::string id : {"m_25", "r_26", "r_energy", "ss_005"}) {
        EXPECT_EQ(Find(id), "") << id;
        EXPECT_EQ(TextOf("Notify"), "None left here") << id;
        Notify::Instance()->Object().SetActive(false);
    }
}

TEST_F(SourceFinderTest, ArrowTipLiesOnTappableArea) {
    StartGameAt({.level = 12, .quests = {"q10_03"}, .bridges = {"br_1_1", "br_1_2"}});
    PutUpPlots(1);
    const auto tip = [] { return FindByName("Arrow/Hanging")->Position().XY(); };
    const auto isOn = [&](const SceneObject& thing) { return thing.GetInChildren<Collider>()->Contains(tip()); };
    const auto stump = MapManager::Instance()->GetMineralsById("r_22").front();
    ArrowFind::Instance()->Show(stump);
    EXPECT_TRUE(isOn(stump->Object()));
    for (const auto& [sought, id] :
         {std::pair<std::string, std::string>{"b_02", "b_02"}, {"b_09", "b_09"}, {"br_1_3", "br_1_3"}, {"p_01", "b_01"}}) {
        EXPECT_EQ(Find(sought), id);
        Play(100ms);  // the arrow follows its target
        EXPECT_TRUE(isOn(*FindByName(id))) << id;
    }
    ArrowFind::Instance()->Show(Vector2Int{-6, -25});
    EXPECT_EQ(tip(), GridBuildSystem::CellToWorld({-6, -25}).XY()) << "the tip points at the ground of the cell";
}

TEST_F(SourceFinderTest, CloudsOpenOnlyOverShownResource) {
    StartGameAt({});
    const auto copper = MapManager::Instance()->GetMineralsById("r_24");
    const auto isHidden = [](const auto& vein) { return CloudManager::Instance()->GetCloudAtPosition(vein->CurrentCellPos())->IsActive(); };
    ASSERT_TRUE(std::ranges::all_of(copper, isHidden));
    EXPECT_EQ(Find("m_23"), "r_24");
    Play(1s);
    EXPECT_FALSE(std::ranges::all_of(copper, isHidden));
    EXPECT_TRUE(std::ranges::any_of(copper, isHidden)) << "the clouds above the other resources stay";
}

TEST_F(SourceFinderTest, TapReachesArrowTargetBehindOtherObject) {
    StartGameAt({});
    const auto fern = MapManager::Instance()->GetMineral({-4, -27}), tree = MapManager::Instance()->GetMineral({-6, -25});
    tree->Object().SetPosition(fern->Object().Position() - Vector3{0, 0.2f});
    const auto tapFern = [&] {
        Play(1.5s);
        TapAt(ScreenPointOf(fern->Object()));
        return TouchGridController::LatestClickedObject();
    };
    ArrowFind::Instance()->Show(fern);
    EXPECT_EQ(tapFern(), Handle<IOutlineGridObject>(fern));
    Play(10s);
    EXPECT_EQ(tapFern(), Handle<IOutlineGridObject>(tree)) << "without the arrow, the tap hits the tree in front";
}

TEST_F(SourceFinderTest, CoveredResourceIsSkippedForVisibleOne) {
    StartGameAt({});
    const auto shown = [&] {
        EXPECT_EQ(Find("r_20"), "r_20");
        const Vector3 tip = ArrowFind::Instance()->Object().Position();
        return std::ranges::min(MapManager::Instance()->GetMineralsById("r_20"), {},
                                [&](const auto& fern) { return (fern->GetArrowSpot().arrow - tip).XY().Length(); });
    };
    const Handle<Mineral> nearest = shown();
    const auto tree = MapManager::Instance()->GetMineral({-6, -25});
    tree->Object().SetPosition(nearest->Object().Position() - Vector3{0, 0.2f});
    EXPECT_NE(shown(), nearest);
}

TEST_F(SourceFinderTest, ItemsMadeAtHomePointHomeFromAbroad) {
    StartGameAt({.level = 4, .quests = {"q3_03"}});
    MapUIPopup::Instance()->Show();
    MapUIPopup::Instance()->GoToMap(2);
    PlayUntilScene("MAP_2");
    EXPECT_EQ(Find("t_01"), "island 1");
    EXPECT_EQ(Find("b_07"), "island 1");
    EXPECT_EQ(Find("m_41"), "r_41");
    EXPECT_EQ(Find("m_21"), "island 1");
}

TEST_F(SourceFinderTest, LocalWoodIsPreferredToHomeUntilUsedUp) {
    StartOnIsland(3, {.level = 15, .quests = {"q3_03"}});
    EXPECT_EQ(Find("m_21"), "r_21");
    EXPECT_EQ(Find("m_23"), "island 1") << "there is no copper on this island";
    HarvestAll();
    EXPECT_EQ(Find("m_21"), "island 1") << "no trees are left on this island";
    EXPECT_EQ(Find("q_any"), "island 1") << "there is no quest on this island";
}

TEST_F(SourceFinderTest, ArrowShowsSoughtItemOnceAfterTravel) {
    StartGameAt({.level = 4, .quests = {"q3_03"}});
    const auto sailHome = [this] {
        MapUIPopup::Instance()->GoToMap(1);
        PlayUntilScene("MAP_1");
        AwaitGone("Curtain");
        Play(500ms);
    };
    SailTo(2);
    EXPECT_EQ(Find("t_01"), "island 1");
    sailHome();
    EXPECT_TRUE(ArrowFind::Instance()->IsActive());
    EXPECT_EQ(ArrowFind::Instance()->SearchId(), "b_04");

    SailTo(2);
    EXPECT_EQ(Find("t_01"), "island 1");
    MapUIPopup::Instance()->OnClickClose();
    Play(1s);
    MapUIPopup::Instance()->Show();  // for another reason
    sailHome();
    EXPECT_FALSE(ArrowFind::Instance()->IsActive());
}

TEST_F(SourceFinderTest, ObstacleSearchShowsVariantNotYetCleared) {
    for (const std::string id : {"b_131", "b_132", "b_133", "b_134"})
        ChangeContent("templates/objects/" + id + ".xml", "<Obstacle ", R"(<Obstacle isBuildingVariant="true" buildingBaseId="b_131" )");
    StartGameAt({.level = 15, .buildings = {{"b_131", 1}, {"b_132", 1}, {"b_134", 1}}});
    EXPECT_EQ(Find("b_131"), "b_133");
}

TEST_F(SourceFinderTest, FarmItemLeadsToBuildCardUntilPlaced) {
    StartGameAt({.level = 5, .items = {{"m_21", 15}}});
    const std::pair<std::string_view, std::string_view> cards[] = {{"b_07", "Cards/b_07/Hand"}, {"m_10", "Cards/b_01/Hand"},
                                                                   {"m_30", "Cards/a_02"},      {"p_01", "Cards/b_01"},
                                                                   {"d_01", "Cards/d_01/Hand"}, {"ss_003", "Cards/d_09"}};
    for (const auto& [id, card] : cards) {
        FindSource(id);
        EXPECT_TRUE(Exists(card)) << id;
        CloseBuildMenu();
        Play(0.1s);
    }
    PutUpPlots(2);
    PlaceFromMenu("Animals", "a_02");
    PlaceFromMenu("Decorations", "d_09");
    DataWrapperPlant::CreatePlant("p_02", 2);
    for (const auto& [id, way] : {std::pair{"m_30", "a_02"}, {"a_02", "a_02"}, {"ss_003", "d_09"}, {"m_10", "b_01"}, {"p_02", "b_01"}})
        EXPECT_EQ(Find(id), way) << id;
    const auto isAt = [](std::size_t plot) {
        return ArrowFind::Instance()->Object().Position().XY() == Plot(plot)->GetArrowSpot().arrow.XY();
    };
    EXPECT_TRUE(isAt(1)) << "points at the plot where it grows";
    EXPECT_EQ(Find("m_11"), "b_01");
    EXPECT_TRUE(isAt(0)) << "points at the empty plot, because the crop is not ripe";
    Plot(1)->ForceComplete();
    EXPECT_EQ(Find("m_11"), "b_01");
    EXPECT_TRUE(isAt(1));
}

TEST_F(SourceFinderTest, HomeQuestToFinishSecondIslandPointsThere) {
    StartGameAt({.level = 5, .quests = {"qs_isle_2_3"}});
    Await("qs_hoanthanhdao2");
    Tap("qs_hoanthanhdao2");
    Play(1s);
    Tap("qs_hoanthanhdao2");
    Play(0.5s);
    EXPECT_TRUE(Exists("Island2/Isle/Arrow"));
}
