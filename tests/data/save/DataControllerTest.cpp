#include "game/save/DataController.h"

#include <sys/wait.h>
#include <unistd.h>

#include <csignal>
#include <random>

#include "game/save/CloudChoice.h"
#include "game/save/files/SaveCodec.h"
#include "game/save/island/DataWrapperMap.h"
#include "game/save/island/DataWrapperResource.h"
#include "game/save/quests/DataWrapperQuest.h"
#include "tests/data/DataTest.h"

namespace {
constexpr Vector2Int tree{-6, -25};

class DataControllerTest : public DataTest {
protected:
    DataControllerTest() {
        DataController::OnSaveDamaged->Add(&listener, [this](const std::string& file, bool) { damaged.push_back(file); });
    }

    // A change that affects both the player's file and the island's file.
    static void Harvest(int gems) {
        DataWrapperItem::SetGem(gems);
        DataWrapperResource::GetResourceState(tree)->timeStampHarvest = gems;
        DataController::SaveData(true);
    }
    static int GemsAtTree() { return int(DataWrapperResource::GetResourceState(tree)->timeStampHarvest); }

    std::string RunScript(const std::string& command) {
        std::string output;
        FILE* pipe = popen(command.c_str(), "r");
        for (int c; (c = std::fgetc(pipe)) != EOF;) output += char(c);
        pclose(pipe);
        return output;
    }
    std::filesystem::path File(const std::string& name) { return Files::DataFolder() / name; }

    Referable listener;
    std::vector<std::string> damaged;
};

TEST_F(DataControllerTest, NewPlayerStartsOnHomeIslandWithSeventyEnergy) {
    EXPECT_EQ(Owned("ss_000"), 70);
    EXPECT_EQ(DataWrapperInfo::CurrentMap().id, 1);
    EXPECT_TRUE(DataWrapperInfo::CurrentMap().bridgeStates.at(0)->isUnlocked);
    EXPECT_TRUE(errors.empty());
}

TEST_F(DataControllerTest, PythonReaderDecodesSaveFiles) {
    DataController::SaveData(true);
    DataController::CheckSaveData(true);
    const std::string text = RunScript("python3 tests/data/readsave.py " + File("data.dat").string() + " " + File("MAP_1.dat").string());
    EXPECT_THAT(text, testing::HasSubstr(R"("inventory":[{"id":"ss_000","count":"70"}])"));
    EXPECT_THAT(text, testing::HasSubstr(R"("maps":[],)"));
    EXPECT_THAT(text, testing::HasSubstr("\n{\"id\":1,"));
}

TEST_F(DataControllerTest, ChangesAreSavedWithinFiveSecondsOfPlay) {
    Harvest(1);
    Play(5.1s);
    Worker::Finish();
    Harvest(2);
    const auto first = std::filesystem::last_write_time(File("data.dat"));
    Play(4.5s);
    Worker::Finish();
    EXPECT_EQ(std::filesystem::last_write_time(File("data.dat")), first);
    DataController::SaveData(false);  // must not drop the pending change of the island
    Play(1s);
    Worker::Finish();
    Kill();
    EXPECT_EQ(DataWrapperItem::Gem(), 2);
    EXPECT_EQ(GemsAtTree(), 2);
}

TEST_F(DataControllerTest, KillDuringTutorialRestoresStateBeforeIt) {
    Harvest(10);
    DataController::SaveBackUp();
    Harvest(20);
    Play(20s);
    Kill();
    EXPECT_EQ(DataWrapperItem::Gem(), 0) << "ordinary saves wait until the tutorial ends";

    Harvest(10);
    DataController::SaveBackUp();
    Harvest(20);
    Frame::Pause(true);
    Frame::Pause(false);
    Harvest(30);
    Play(20s);
    Kill();
    EXPECT_EQ(DataWrapperItem::Gem(), 10) << "a pause writes the state before the tutorial, which stays the last save";
    EXPECT_EQ(GemsAtTree(), 10);

    DataController::SaveBackUp();
    Harvest(40);
    DataController::ClearBackUp();
    Play(6s);
    Kill();
    EXPECT_EQ(DataWrapperItem::Gem(), 40);
    EXPECT_EQ(GemsAtTree(), 40);
}

TEST_F(DataControllerTest, DamagedFileIsSetAsideAndPreviousSaveIsLoaded) {
    for (const int gems : {1, 2}) {
        Harvest(gems);
        DataController::CheckSaveData(true);
    }
    RunTest::Kill();
    Files::Write(File("data.dat"), "scrambled eggs");
    StartData();
    EXPECT_EQ(DataWrapperItem::Gem(), 1);
    EXPECT_EQ(GemsAtTree(), 1);
    EXPECT_EQ(Files::Read(File("data.dat.damaged1")), "scrambled eggs");
}

TEST_F(DataControllerTest, MissingOrWrongFileCountsAsDamaged) {
    const std::function<void()> mishaps[] = {
        [&] { std::filesystem::remove(File("data.dat")); },
        [&] { std::filesystem::remove(File("MAP_1.dat")); },
        [&] { Files::Write(File("MAP_1.dat"), SaveCodec::Encode(ToJson(MapState(2)))); },
    };
    for (const auto& mishap : mishaps) {
        for (const int gems : {5, 9}) {
            Harvest(gems);
            DataController::CheckSaveData(true);
        }
        mishap();
        Kill();
        EXPECT_EQ(Owned("ss_001"), 5);
        EXPECT_EQ(GemsAtTree(), 5);
    }
}

TEST_F(DataControllerTest, MissingFileOfVisitedIslandCountsAsDamaged) {
    DataWrapperInfo::SetCurrentMap(DataController::LoadMapData(2));
    DataWrapperMap::SetMapInitTimeStamp(2, 1);
    for (const int gems : {5, 9}) {
        Harvest(gems);
        DataController::CheckSaveData(true);
    }
    DataWrapperInfo::SetCurrentMap(DataController::LoadMapData(1));
    Harvest(10);
    DataController::CheckSaveData(true);
    CloudChoice::Save("ana");

    const auto treesAfterLosing = [&](std::initializer_list<const char*> files) {
        RunTest::Kill();
        for (const char* file : files) std::filesystem::remove(File(file));
        damaged.clear();
        StartData();
        DataController::OnSaveDamaged->Add(&listener, [this](const std::string& file, bool) { damaged.push_back(file); });
        const int trees = int(DataController::LoadMapData(2)->resourceStates.size());
        EXPECT_EQ(damaged, std::vector<std::string>{"MAP_2.dat"});
        return trees;
    };
    EXPECT_EQ(treesAfterLosing({"MAP_2.dat"}), 1);
    EXPECT_TRUE(CloudChoice::IsMadeFor("ana"));
    EXPECT_EQ(treesAfterLosing({"MAP_2.dat"}), 0);
    EXPECT_FALSE(CloudChoice::IsMadeFor("ana")) << "the cloud may still have the island";
}

TEST_F(DataControllerTest, DamagedIslandCostsNoProgressAtHome) {
    DataWrapperMap::SetMapInitTimeStamp(2, 1);
    DataController::LoadMapData(2);
    for (const int gems : {5, 9}) {
        Harvest(gems);
        DataController::SaveIsland(2);
        DataController::CheckSaveData(true);
    }
    RunTest::Kill();
    std::filesystem::remove(File("MAP_2.dat"));
    StartData();
    DataController::LoadMapData(2);
    Kill();
    EXPECT_EQ(Owned("ss_001"), 9);
    EXPECT_EQ(GemsAtTree(), 9);
}

TEST_F(DataControllerTest, SaveWithImpossibleContentIsSetAside) {
    for (const auto& [from, to] : {std::pair{R"("tt1_1_2")", R"("tt1_1_3")"}, {R"("level":8)", R"("level":[])"}}) {
        for (const int gems : {5, 9}) {
            DataController::Data().level = 8;
            Harvest(gems);
            DataController::CheckSaveData(true);
        }
        RunTest::Kill();
        std::string text = SaveCodec::Decode(Files::Read(File("data.dat")).value());
        const std::size_t at = text.find(from);
        ASSERT_NE(at, std::string::npos) << from;
        Files::Write(File("data.dat"), SaveCodec::Encode(text.replace(at, std::string_view(from).size(), to)));
        StartData(false);
        EXPECT_EQ(DataWrapperInfo::Level(), 8) << to;
        EXPECT_EQ(Owned("ss_001"), 5);
    }
    EXPECT_TRUE(std::filesystem::exists(File("data.dat.damaged2")));
}

TEST_F(DataControllerTest, LostPreferencesDoNotLoseProgress) {
    Harvest(5);
    RunTest::Restart();
    std::filesystem::remove(File("preferences.json.old"));
    Files::Write(File("preferences.json"), "[]");
    Kill();
    EXPECT_EQ(Owned("ss_001"), 5);
    EXPECT_TRUE(std::filesystem::exists(File("preferences.json.damaged1")));
}

TEST_F(DataControllerTest, SnapshotKeepsChangesOfIslandThatWasJustLeft) {
    Harvest(5);
    DataWrapperInfo::SetCurrentMap(DataController::LoadMapData(2));
    DataController::SaveData(true);
    DataController::CheckSaveData(true);
    DataWrapperInfo::SetCurrentMap(DataController::LoadMapData(1));
    Harvest(9);
    DataWrapperInfo::SetCurrentMap(DataController::LoadMapData(2));
    DataController::SaveBackUp();
    Restart();
    EXPECT_EQ(Owned("ss_001"), 9);
    EXPECT_EQ(GemsAtTree(), 9);
}

TEST_F(DataControllerTest, OutOfRangeNumbersInSaveAreClamped) {
    const auto data = FromJson<GameData>(R"({"level": 2147483647, "exp": 2147483647, "energyAddTimeStamp": -9223372036854775807,
        "inventory": [{"id": "ss_001", "count": "-7"}], "maps": [{"id": 1, "loots": [{"position": {"x": 2147483647, "y": 3}}],
        "mineralAdsInitTimeStamp": [{"id": "r_63", "count": "1767607200"}]}]})");
    EXPECT_EQ(data.level, 1000);
    EXPECT_EQ(data.exp, CountObject::largest);
    EXPECT_GT(data.energyAddTimeStamp, -1'000'000'000'000);
    EXPECT_EQ(data.inventory[0]->count, 0);
    EXPECT_EQ(data.maps[0]->loots[0]->position, Vector2Int(10'000, 3));
    EXPECT_THAT(ToJson(*data.maps[0]), testing::HasSubstr(R"({"id":"r_63","count":"1767607200"})"));
}

TEST_F(DataControllerTest, FormerEventsInOldSaveFormatAreKept) {
    const auto data = FromJson<GameData>(R"({"formerAlbum": {"initTimeStamp": "1767607200", "starExchange": 7},
        "unfinishedGardenEvent": {"id": 2, "startTimeStamp": "1767607200", "endTimeStamp": "1768816800"}})");
    const auto saved = FromJson<GameData>(ToJson(data));
    ASSERT_EQ(saved.formerAlbums.size(), 1u);
    EXPECT_EQ(saved.formerAlbums[0]->starExchange, 7);
    ASSERT_EQ(saved.formerRuns.size(), 1u);
    EXPECT_EQ(FromJson<GardenEventState>(saved.formerRuns[0].record).id, 2);
}

TEST_F(DataControllerTest, FailedSaveIsReportedOnceAndRetried) {
    int reports = 0;
    DataController::OnSaveFailed->Add(&listener, [&] { ++reports; });
    Harvest(4);
    DataController::CheckSaveData(true);  // the first write of a game always contains all islands
    std::filesystem::create_directory(File("data.dat.next.new"));
    Harvest(5);
    for (int tries = 0; tries < 3; ++tries) {
        Play(5.1s);
        Worker::Finish();
    }
    Step();
    EXPECT_EQ(reports, 1);
    EXPECT_EQ(errors.size(), 3u);
    std::filesystem::remove(File("data.dat.next.new"));
    Play(6s);
    Kill();
    EXPECT_EQ(DataWrapperItem::Gem(), 5);
    EXPECT_EQ(GemsAtTree(), 5);
}

TEST_F(DataControllerTest, FailedSaveAllLosesNoIsland) {
    DataWrapperMap::SetMapInitTimeStamp(2, 1);
    DataWrapperInfo::SetCurrentMap(DataController::LoadMapData(2));
    Harvest(7);
    Restart();
    std::filesystem::create_directory(File("data.dat.next.new"));
    DataController::SaveAllData();
    Step();
    EXPECT_EQ(DataController::LoadMapData(2)->resourceStates.size(), 1u);
}

TEST_F(DataControllerTest, NewGameDoesNotLoadIslandsOfPreviousGame) {
    DataWrapperInfo::SetCurrentMap(DataController::LoadMapData(2));
    Harvest(7);
    DataController::CheckSaveData(true);
    DataController::SaveBackUp();  // a tutorial was running
    DataController::ResetData();
    EXPECT_EQ(DataController::LoadMapData(2)->resourceStates.size(), 0u);
    Harvest(1);
    DataController::CheckSaveData(true);
    Restart();
    EXPECT_EQ(DataWrapperItem::Gem(), 1);
    EXPECT_EQ(DataController::LoadMapData(2)->resourceStates.size(), 0u);
}

TEST_F(DataControllerTest, TutorialSnapshotOfNewGameRemovesIslandsOfPreviousGame) {
    DataWrapperInfo::SetCurrentMap(DataController::LoadMapData(2));
    Harvest(7);
    DataController::CheckSaveData(true);
    DataController::ResetData();
    DataController::SaveBackUp();
    Harvest(1);
    DataController::CheckSaveData(true);
    Kill();
    EXPECT_EQ(DataController::LoadMapData(2)->resourceStates.size(), 0u);
}

TEST_F(DataControllerTest, DamagedIslandIsNotReplacedByOneOfPreviousGame) {
    DataWrapperInfo::SetCurrentMap(DataController::LoadMapData(2));
    Harvest(7);
    DataController::CheckSaveData(true);
    DataController::ResetData();
    DataController::CheckSaveData(true);
    DataWrapperInfo::SetCurrentMap(DataController::LoadMapData(2));
    DataController::SaveData(true);
    DataController::CheckSaveData(true);
    Files::Write(File("MAP_2.dat"), "scrambled eggs");
    Kill();
    EXPECT_EQ(DataController::LoadMapData(2)->resourceStates.size(), 0u);
}

TEST_F(DataControllerTest, CloudSaveReplacesAllIslandsOrNone) {
    Harvest(3);
    DataWrapperMap::SetMapInitTimeStamp(1, 1);
    DataWrapperMap::SetMapInitTimeStamp(2, 1);
    DataController::LoadMapData(2);
    DataController::SaveBackUp();

    const auto half = std::make_shared<GameData>(FromJson<GameData>(DataController::GetDataJSON()));
    half->maps.push_back(std::make_shared<MapState>(1));
    EXPECT_THROW(DataController::ReplaceData(half), GameError);
    EXPECT_EQ(DataWrapperItem::Gem(), 3);

    const auto rootOnly = std::make_shared<GameData>(FromJson<GameData>(DataController::GetDataJSON()));
    FindById(rootOnly->inventory, "ss_001")->count = 99;
    DataController::ReplaceData(rootOnly);
    DataController::SaveAllData();
    Kill();
    EXPECT_EQ(DataWrapperItem::Gem(), 99);
    EXPECT_EQ(GemsAtTree(), 3) << "the islands are unchanged";
}

// Saves continuously in a child process, which is killed at random moments.
TEST(DataControllerKilled, RandomKillsNeverLoseOrMixSaves) {
    std::string pattern = (std::filesystem::temp_directory_path() / "mirel-kill-XXXXXX").string();
    const std::filesystem::path folder = mkdtemp(pattern.data());
    const auto begin = [&](std::uint64_t seed) {
        ListenToLog([](LogLevel, std::string_view) {});
        auto run = std::make_unique<::Run>();
        Clock::StartStepped(*ParseUtc("2026-01-05T10:00:00Z"));
        Random::Seed(seed);
        Files::SetDataFolder(folder);
        StartData();
        return run;
    };
    const auto gems = [] { return DataWrapperItem::Gem(); };
    const auto tree = [] { return int(DataWrapperResource::GetResourceState({1, 1})->timeStampHarvest); };

    std::mt19937 moments(7);
    int saved = 0;
    for (int round = 0; round < 20; ++round) {
        int progress[2];
        ASSERT_EQ(pipe(progress), 0);
        const pid_t player = fork();
        if (player == 0) {
            const auto run = begin(1);
            while (true) {
                DataWrapperItem::SetGem(gems() + 1);
                DataWrapperResource::GetResourceState({1, 1})->timeStampHarvest = gems();
                Preferences::SetInt("gifts", gems());
                DataController::SaveData(true);
                DataController::CheckSaveData(true);
                const int written = gems();
                if (write(progress[1], &written, sizeof(written)) < 0) _exit(1);
            }
        }
        close(progress[1]);
        int last = 0;
        ASSERT_EQ(read(progress[0], &last, sizeof(last)), ssize_t(sizeof(last)));
        usleep(moments() % 20000);
        kill(player, SIGKILL);
        waitpid(player, nullptr, 0);
        for (int next; read(progress[0], &next, sizeof(next)) == ssize_t(sizeof(next));) last = next;
        close(progress[0]);

        const auto run = begin(1);
        EXPECT_EQ(gems(), tree());
        EXPECT_GE(gems(), last) << "saved gems are not lost";
        EXPECT_LE(gems(), last + 1);
        EXPECT_LE(Preferences::GetInt("gifts"), gems()) << "a gift is never marked as given before it is saved";
        EXPECT_GT(gems(), saved);
        saved = gems();
    }
    ListenToLog({});
    std::filesystem::remove_all(folder);
}
}
