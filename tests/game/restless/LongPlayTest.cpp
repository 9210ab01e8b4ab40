// Random play in a new game, and in an early, a middle and a late one whose saves are generated from the catalogues. Each test
// plays 3 minutes of game time. Environment variables set the length, the random seed, or a save to continue:
//
//     MIREL_PLAY_MINUTES=60 MIREL_PLAY_SEED=7 build/test/tests/game_restless_tests
//     MIREL_PLAY_SAVE=/tmp/save build/test/tests/game_restless_tests --gtest_filter='*GivenSave*'
#include "game/catalog/items/ConfigWrapperItem.h"
#include "game/catalog/items/ConfigWrapperLevel.h"
#include "game/catalog/quests/ConfigWrapperQuest.h"
#include "game/core/Constants.h"
#include "game/island/GridBuildSystem.h"
#include "game/save/DataController.h"
#include "game/save/files/SaveStore.h"
#include "game/save/island/DataWrapperBridge.h"
#include "game/save/island/DataWrapperBuilding.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/save/player/DataWrapperTutorialDialog.h"
#include "game/save/quests/DataWrapperQuest.h"
#include "runtime/tiles/TiledMap.h"
#include "tests/game/restless/RestlessPlayer.h"
#include "tests/support/WithEverything.h"

namespace {
int Asked(const char* name, int otherwise) {
    const char* value = std::getenv(name);
    return value ? int(ParseInt(value).value_or(otherwise)) : otherwise;
}

// Occupies and returns a free area of 3 × 3 cells near Peter, on the loaded home island.
Vector2Int TakeFreeGround() {
    GridBuildSystem& grid = *GridBuildSystem::Instance();
    const Vector2Int middle = GridBuildSystem::WorldToCell(FindByName("Peter")->Position());
    for (int reach = 2; reach < 60; ++reach)
        for (int x = -reach; x <= reach; ++x)
            for (const int y : {-reach, reach}) {
                const GridBound area{middle + Vector2Int{x, y}, {3, 3}};
                if (!grid.CanTakeArea(area)) continue;
                grid.SubscribeOccupiedTiles(area, grid.Object());
                return middle + Vector2Int{x, y};
            }
    throw GameError("no free place on the home island");
}

Vector2Int PlaceOfBuilding(const std::string& id, int island) {
    const TiledMap map("content/islands/island_" + std::to_string(island) + ".tmx");
    const auto drawn = std::ranges::find(map.Objects(), id, &TiledMap::Object::name);
    return drawn == map.Objects().end() ? TakeFreeGround() : drawn->cell;
}

// Plots are left out because they have no level, and the bench in the cave because decor quests raise its level.
void BuildWhatItAsks(const QuestData& quest) {
    const auto& [id, level] = std::tie(quest.requirement.id, quest.requirement.count);
    if (id.starts_with("br_")) {
        DataWrapperBridge::SubscribeBridgeState(id);
        DataWrapperBridge::UnlockBridge(id);
    } else if (id.starts_with("b_") && id != Constants::ID::FARM_ID && id != Constants::ID::TIME_BOOSTER_BUILDING_ID) {
        if (DataWrapperBuilding::GetBuildingLevel(id) < 0) DataWrapperBuilding::CreateBuilding(id, PlaceOfBuilding(id, quest.mapId));
        DataWrapperBuilding::GetBuildingState(id)->level = std::max(level, DataWrapperBuilding::GetBuildingLevel(id));
        DataWrapperQuest::GetAchievement(AchievementType::BuildHouse, id)->count = DataWrapperBuilding::GetBuildingLevel(id);
    }
}

void MarkAsPlayed(const QuestData& quest) {
    DataWrapperInfo::SetCurrentMap(DataController::LoadMapData(quest.mapId));
    DataWrapperInfo::CurrentMap().questStates.clear();
    if (AchievementType(quest.type) == AchievementType::BuildHouse) BuildWhatItAsks(quest);
    DataWrapperTutorialDialog::CompleteDialog(quest.dialogId);
    DataController::Data().questsCompleted.push_back(quest.id);
    DataController::SaveData(true);
}

class LongPlayTest : public RestlessPlayer {
protected:
    // Generates a save at this share (0 to 1) of the maximum level, with all earlier quests completed and their buildings built.
    void SaveGameAt(float share) {
        StartGameAt({});
        const int level = int(share * float(ConfigWrapperLevel::GetMaxLevel()));
        DataController::Data().level = level;
        for (const auto& material : ConfigWrapperItem::GetAllMaterialData()) DataWrapperItem::SetItem(material->id, level / 2);
        for (const auto& tool : ConfigWrapperItem::GetAllToolData()) DataWrapperItem::SetItem(tool->id, level / 8);
        DataWrapperItem::SetItem(Constants::ID::COIN_ID, 200 * level);
        for (const auto& quest : ConfigWrapperQuest::GetAllQuest())
            if (quest->unlockLevel < level) MarkAsPlayed(*quest);
        RunTest::Restart();
    }
    void PlayOn() { PlayRestlessly(std::chrono::minutes(Asked("MIREL_PLAY_MINUTES", 3)), unsigned(Asked("MIREL_PLAY_SEED", 1))); }
};
}

TEST_F(LongPlayTest, NewGameSurvivesRandomPlay) { PlayOn(); }

TEST_F(LongPlayTest, EarlyGameSurvivesRandomPlay) {
    SaveGameAt(0.2f);
    PlayOn();
}

TEST_F(LongPlayTest, MiddleGameSurvivesRandomPlay) {
    SaveGameAt(0.5f);
    PlayOn();
}

TEST_F(LongPlayTest, LateGameSurvivesRandomPlay) {
    SaveGameAt(0.9f);
    PlayOn();
}

// Two dice boards, a garden, the album, a discount and two minigames run at once.
using LongPlayEventsTest = WithEverything<LongPlayTest>;
TEST_F(LongPlayEventsTest, TimedEventsSurviveRandomPlay) {
    StartWithEverything();
    DataController::SaveData(true);
    RunTest::Restart();
    PlayOn();
}

// Continues a save such as `tools/playthrough --until QUEST --data FOLDER` creates. The folder itself is not changed.
TEST_F(LongPlayTest, GivenSaveSurvivesRandomPlay) {
    const char* save = std::getenv("MIREL_PLAY_SAVE");
    if (!save) GTEST_SKIP() << "set MIREL_PLAY_SAVE to the folder of a save";
    std::filesystem::copy(save, Files::DataFolder(), std::filesystem::copy_options::recursive);
    const auto data = SaveStore("save").Read<GameData>("data.dat", {});
    ASSERT_TRUE(data) << "there is no save in " << save;
    Clock::StartStepped(UtcTime(std::chrono::seconds(data->energyAddTimeStamp)) + 1h);
    Kill();
    PlayOn();
}
