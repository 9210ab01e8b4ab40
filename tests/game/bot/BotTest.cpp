#include "debug/bot/AutoPlayController.h"
#include "debug/bot/AutoPlayFindPathToObject.h"
#include "debug/bot/AutoPlayState.h"
#include "debug/bot/AutoPlaySteps.h"
#include "debug/bot/AutoPlayUtils.h"
#include "debug/playthrough/Allowance.h"
#include "game/island/IsometricPathFinding.h"
#include "game/island/MapManager.h"
#include "game/objects/buildings/BuildingObject.h"
#include "game/objects/resources/Mineral.h"
#include "game/save/DataController.h"
#include "game/save/player/DataWrapperItem.h"
#include "game/save/player/DataWrapperTutorialDialog.h"
#include "game/save/quests/DataWrapperQuest.h"
#include "game/shell/popups/Notify.h"
#include "tests/support/GameTest.h"
#include "tests/support/Placed.h"

namespace {
using Quest = std::tuple<std::string, AchievementType, CountObject>;

class BotTest : public GameTest {
protected:
    // Adds these quests before the home island's own ones. All are active at once, in this order.
    void StartWithQuests(const std::vector<Quest>& quests, Progress progress = {.level = 3}) {
        std::string text = "[";
        for (const auto& [id, type, goal] : quests)
            text += Format(R"({"id": "{0}", "mapId": 1, "type": {1}, "requirement": {"id": "{2}", "count": "{3}"}, "unlockLevel": 1},)",
                           {id, std::to_string(int(type)), goal.id, std::to_string(goal.count)});
        ChangeContent("texts/Map_1/Configs/ConfigQuests.json", "[", text);
        progress.items.insert(progress.items.end(), {{"ss_000", 500}, {"ss_001", 500}});
        StartGameAt(progress);
    }

    static AutoPlayController& Bot() { return *AutoPlayController::Instance(); }
    static const std::string& StateShown() { return Bot().Current()->name; }
    void SwitchOn() { *AutoPlayController::active = true; }
    void PlayUntilDone(const std::string& quest) {
        for (int frame = 0; frame < 3000 && !DataWrapperQuest::IsQuestCompleted(quest); ++frame) Step(0.1);
        EXPECT_TRUE(DataWrapperQuest::IsQuestCompleted(quest)) << quest << " is not completed, the bot is in state " << StateShown();
    }
};
using enum AchievementType;

// A task that throws in every tick.
class ClumsyTask : public AutoPlayState {
public:
    void Begin() {
        Activate();
        AutoPlayController::CurrentState() = Object().name;
    }
    void Tick() override { throw GameError("it slipped"); }
    DESCRIBE(ClumsyTask, AutoPlayState)
};
REGISTER(ClumsyTask)
}

TEST_F(BotTest, PlaysOnlyWhileSwitchedOn) {
    StartWithQuests({{"q_test", MiningResource, {"r_20", 30}}});
    Play(3s);
    EXPECT_EQ(StateShown(), "None");
    EXPECT_EQ(Owned("m_20"), 0);

    SwitchOn();
    PlayUntil([&] { return Owned("m_20") > 0; });
    EXPECT_EQ(AutoPlayController::CurrentState(), "AutoPlayHarvestQuest");

    *AutoPlayController::active = false;
    const int harvested = Owned("m_20");
    Play(8s);
    EXPECT_EQ(AutoPlayController::CurrentState(), "None");
    EXPECT_EQ(Owned("m_20"), harvested);
}

TEST_F(BotTest, TakesNoQuestBeforeBridgeTutorialIsCompleted) {
    StartWithQuests({{"q_test", MiningResource, {"r_20", 1}}});
    std::erase(DataController::Data().tutorials, "tt2_9");
    SwitchOn();
    Play(8s);
    EXPECT_EQ(Owned("m_20"), 0);

    DataWrapperTutorialDialog::CompleteTutorial("tt2_9");
    PlayUntilDone("q_test");
}

TEST_F(BotTest, SkipsSpecialAndDecorationQuests) {
    StartWithQuests(
        {{"qs_test", MiningResource, {"r_21", 1}}, {"q1_test", PlaceDecor, {"d_01", 1}}, {"q2_test", ReceiveItem, {"m_22", 3}}});
    SwitchOn();
    PlayUntilDone("q2_test");
    EXPECT_EQ(Owned("m_22"), 4) << "two rocks give two stones each";
    EXPECT_FALSE(DataWrapperQuest::IsQuestCompleted("qs_test"));
}

TEST_F(BotTest, SkipsBuildingQuestAbovePlayerLevel) {
    StartWithQuests({{"q1_test", BuildHouse, {"b_02", 4}}, {"q2_test", MiningResource, {"r_20", 1}}},
                    {.level = 3, .buildings = {{"b_02", 2}}});
    SwitchOn();
    PlayUntil(Notify::IsShowing);
    EXPECT_THAT(TextOf("Notify"), testing::EndsWith("de nang cap nha b_02 len level 4"));
    PlayUntilDone("q2_test");
}

TEST_F(BotTest, GathersMissingBuildingMaterials) {
    StartWithQuests({{"q_test", BuildHouse, {"b_02", 2}}});
    SwitchOn();
    PlayUntilDone("q_test");
    EXPECT_LT(Owned("ss_000"), 500) << "at home, the bot must spend energy to harvest the materials";
    EXPECT_THAT(errors, testing::IsEmpty());
}

TEST_F(BotTest, BuysAnimalAndFeedsItRepeatedly) {
    StartWithQuests({{"q_test", StartCrafting, {"a_02", 3}}}, {.level = 5, .items = {{"m_10", 10}}});
    SwitchOn();
    PlayUntilDone("q_test");
    EXPECT_EQ(Owned("m_30"), 2);
}

TEST_F(BotTest, CraftsToolsNeededForSalvageQuest) {
    StartWithQuests({{"q_test", StartCrafting, {"t_69", 2}}}, {.level = 10, .buildings = {{"b_17", 1}}});
    SwitchOn();
    PlayUntilDone("q_test");
}

// The player got the first item from a toolbox, so no quest asks for it any more. But only crafting it unlocks the second recipe.
TEST_F(BotTest, CraftsLighthouseRecipesInOrder) {
    StartWithQuests({{"q_test", ReceiveItem, {"t_lh_02", 1}}}, WithPlaced("b_18", {.level = 12}));
    SwitchOn();
    Await("NewRecipe/Continue");
    Play(300ms);
    TapAt({640, 100});
    PlayUntilDone("q_test");
}

TEST_F(BotTest, TaskContinuesAfterTickThrows) {
    StartWithQuests({});
    SwitchOn();
    Bot().CreateAutoPlayState<ClumsyTask>();
    Bot().GetState<ClumsyTask>().Begin();
    Play(1.6s);
    const auto failure = testing::HasSubstr("ClumsyTask");
    EXPECT_THAT(std::exchange(errors, {}), testing::ElementsAre(failure, failure));
}

TEST_F(BotTest, PlaythroughAllowanceLeavesPlayersItemsUntouched) {
    StartWithQuests({});
    Allowance allowance;
    allowance.TopUp();
    DataWrapperItem::RemoveItem("ss_000", 2000);
    DataWrapperItem::RemoveItem("ss_001", 2000);
    allowance.TakeBack();
    EXPECT_EQ(Owned("ss_000"), 500);
    EXPECT_EQ(Owned("ss_001"), 500);
}

TEST_F(BotTest, PathCrossesOnlyObstaclesThatPlayerCanClear) {
    StartWithQuests({}, {.level = 2});
    const MapManager& island = *MapManager::Instance();
    const Handle<Mineral> tree = island.GetMineralsById("r_21").front(), boulder = island.GetMineralsById("r_29").front();
    const Vector2Int peter = AutoPlaySteps::Lead().CellPos(), sea{500, 500};

    EXPECT_THAT(AutoPlayUtils::FindIsometricPathThroughObstacle(peter, peter, nullptr), testing::ElementsAre(peter));
    EXPECT_THAT(AutoPlayUtils::FindIsometricPathThroughObstacle(peter, sea, nullptr), testing::IsEmpty());
    EXPECT_TRUE(AutoPlayUtils::IsTileBruteForceMovable(tree->CurrentCellPos(), nullptr));
    EXPECT_FALSE(AutoPlayUtils::IsTileBruteForceMovable(island.GetMineralsById("r_27").front()->CurrentCellPos(), nullptr))
        << "r_27 grows again";
    EXPECT_FALSE(AutoPlayUtils::IsTileBruteForceMovable(boulder->CurrentCellPos(), nullptr));
    EXPECT_TRUE(AutoPlayUtils::IsTileBruteForceMovable(boulder->CurrentCellPos(), &boulder->Object()));
    DataController::Data().level = 3;
    EXPECT_TRUE(AutoPlayUtils::IsTileBruteForceMovable(boulder->CurrentCellPos(), nullptr));
}

TEST_F(BotTest, PathPrefersWayAroundTree) {
    StartWithQuests({});
    const auto isFree = [](Vector2Int cell) { return IsometricPathFinding::Instance()->IsTileMoveable(cell); };
    for (const Handle<Mineral>& tree : MapManager::Instance()->GetMineralsById("r_21")) {
        const Vector2Int cell = tree->CurrentCellPos(), from = cell - Vector2Int{1, 0}, to = cell + Vector2Int{1, 0};
        const std::vector<Vector2Int> around{to, to + Vector2Int{0, 1}, cell + Vector2Int{0, 1}, from + Vector2Int{0, 1}, from};
        if (!std::ranges::all_of(around, isFree)) continue;
        using testing::Ne;
        EXPECT_THAT(AutoPlayUtils::FindIsometricPathThroughObstacle(from, to, nullptr),
                    testing::ElementsAre(to, Ne(cell), Ne(cell), Ne(cell), from));
        return;
    }
    FAIL() << "found no tree with free cells around it";
}

TEST_F(BotTest, BlockedTargetCellDoesNotHangPathFinding) {
    StartWithQuests({{"q_test", MiningResource, {"r_20", 30}}});
    SwitchOn();
    Step();
    const Vector2Int cell = AutoPlaySteps::Lead().CellPos() + Vector2Int{1, 0};
    IsometricPathFinding::Instance()->SubscribeObstacle({cell}, MapManager::Instance()->GetBuildingById("b_02")->Object());
    Bot().GetState<AutoPlayFindPathToObject>().Activate(cell);
    Play(3s);
    EXPECT_EQ(StateShown(), "AutoPlayFindPathToObject");
    EXPECT_THAT(errors, testing::IsEmpty());
}
