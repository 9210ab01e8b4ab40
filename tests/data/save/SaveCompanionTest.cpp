#include "game/save/SaveCompanion.h"

#include "game/core/Utils.h"
#include "game/save/SaveExport.h"
#include "game/save/island/DataWrapperMap.h"
#include "tests/data/DataTest.h"
#include "tests/support/SavedHammers.h"

namespace {
// The player's gems and the companion's hammers are always changed together, so they must stay equal.
class SaveCompanionTest : public RunTest {
protected:
    SaveCompanionTest() { Open(); }

    void Open() {
        hammers = std::make_unique<SavedHammers>();
        SaveCompanion::Join(hammers.get());
        StartData();
    }
    void Kill() {
        RunTest::Kill();
        Open();
    }
    void Own(int count) {
        DataWrapperItem::SetGem(count);
        hammers->record.hammers = count;
        DataController::SaveData(true);
    }
    void Save() { DataController::CheckSaveData(true); }
    // Returns the number of gems and hammers, or -1 if they differ.
    int Owned() const { return DataWrapperItem::Gem() == hammers->record.hammers ? hammers->record.hammers : -1; }
    std::filesystem::path File(const std::string& name) { return Files::DataFolder() / name; }

    std::unique_ptr<SavedHammers> hammers;
};

TEST_F(SaveCompanionTest, DamagedFileRollsBackSaveAndCompanionTogether) {
    hammers->Start(4, 0);
    for (const std::string file : {"HammerData_T4_2026.dat", "data.dat", "MAP_1.dat"}) {
        for (const bool isGone : {false, true}) {
            for (const int count : {5, 9}) {
                Own(count);
                Save();
            }
            if (isGone) std::filesystem::remove(File(file));
            else Files::Write(File(file), "scrambled eggs");
            Kill();
            EXPECT_EQ(Owned(), 5) << file << isGone;
        }
    }
}

TEST_F(SaveCompanionTest, DamagedIslandBringsBackNoEndedRecord) {
    DataWrapperMap::SetMapInitTimeStamp(2, 1);
    DataController::LoadMapData(2);
    hammers->Start(4, 0);
    Own(5);
    Save();
    hammers->Drop();
    Own(0);
    Save();
    RunTest::Kill();
    std::filesystem::remove(File("MAP_2.dat"));
    Open();
    DataController::LoadMapData(2);
    Kill();
    EXPECT_EQ(hammers->record.month, 0);
    EXPECT_EQ(Owned(), 0);
}

TEST_F(SaveCompanionTest, SnapshotAfterFailedWriteKeepsItsCompanions) {
    hammers->Start(4, 0);
    Own(5);
    Save();
    std::filesystem::create_directory(File("data.dat.next.new"));  // makes the write fail
    DataController::SaveAllData();
    Step();
    std::filesystem::remove(File("data.dat.next.new"));
    Own(7);
    DataController::SaveBackUp();
    hammers->Drop();
    Own(0);
    Save();
    Kill();
    EXPECT_EQ(Owned(), 7);
}

TEST_F(SaveCompanionTest, TutorialRollbackIncludesCompanions) {
    hammers->Start(4, 0);
    Own(5);
    DataController::SaveBackUp();
    Own(9);
    Play(6s);
    Save();
    Kill();
    EXPECT_EQ(Owned(), 5);

    DataController::SaveBackUp();
    Own(9);
    DataController::ReleaseBackUp();
    Save();
    Kill();
    EXPECT_EQ(Owned(), 9);
}

TEST_F(SaveCompanionTest, ReplacedRecordDeletesItsFileWithNextSuccessfulWrite) {
    hammers->Start(4, 0);
    Own(5);
    Save();
    hammers->Start(5, 0);
    Own(7);
    std::filesystem::create_directory(File("data.dat.next.new"));  // makes the write fail
    Save();
    Step();
    std::filesystem::remove(File("data.dat.next.new"));
    EXPECT_TRUE(std::filesystem::exists(File("HammerData_T4_2026.dat")));
    Save();
    EXPECT_FALSE(std::filesystem::exists(File("HammerData_T4_2026.dat")));
    Kill();
    EXPECT_EQ(hammers->record.month, 5);
    EXPECT_EQ(Owned(), 7);
}

TEST_F(SaveCompanionTest, NewOrReplacedGameDropsCompanions) {
    const std::function<void()> changes[] = {
        [] { DataController::ResetData(); },
        [] { DataController::ReplaceData(std::make_shared<GameData>(FromJson<GameData>(DataController::GetDataJSON()))); },
    };
    for (const auto& change : changes) {
        hammers->Start(4, 5);
        Own(5);
        Save();
        change();
        EXPECT_EQ(hammers->record.month, 0);
        DataController::SaveAllData();
        Kill();
        EXPECT_EQ(hammers->record.month, 0);
        EXPECT_FALSE(std::filesystem::exists(File("HammerData_T4_2026.dat")));
    }
}

TEST_F(SaveCompanionTest, LastChangeOfFinishedRecordIsRetriedAfterFailedWrite) {
    const std::string name = "HammerData_T4_2026.dat";
    hammers->Start(4, 0);
    hammers->record.isOver = true;
    Own(5);
    Save();
    const auto first = std::filesystem::last_write_time(File(name));
    DataController::SaveData(true);
    Save();
    EXPECT_EQ(std::filesystem::last_write_time(File(name)), first);
    hammers->record.hammers = 6;
    DataController::SaveData(false);
    std::filesystem::create_directory(File("data.dat.next.new"));
    Save();
    Step();
    std::filesystem::remove(File("data.dat.next.new"));
    Save();
    Kill();
    EXPECT_EQ(hammers->record.hammers, 6);
}

TEST_F(SaveCompanionTest, FileContainsOnlyEncodedText) {
    hammers->Start(4, 5);
    Own(5);
    Save();
    const std::string bytes = Files::Read(File("HammerData_T4_2026.dat")).value();
    EXPECT_EQ(Utils::XOROperator(bytes), R"({"month":4,"hammers":5,"isOver":false})");
}

TEST_F(SaveCompanionTest, CloudCopiesMatchSnapshot) {
    hammers->Start(4, 5);
    hammers->mayBePosted = false;
    EXPECT_EQ(SaveExport::Capture(false).companions.size(), 0u);
    DataController::SaveBackUp();
    hammers->mayBePosted = true;
    EXPECT_EQ(SaveExport::Capture(false).companions.size(), 0u) << "the snapshot was taken before the upload was allowed";
    DataController::SaveBackUp();
    hammers->record.hammers = 9;
    EXPECT_EQ(SaveExport::Capture(false).companions.at("Hammers_T4_2026"), R"({"month":4,"hammers":5,"isOver":false})");
    DataController::ClearBackUp();
    EXPECT_EQ(SaveExport::Capture(false).companions.at("Hammers_T4_2026"), R"({"month":4,"hammers":9,"isOver":false})");
}
}
