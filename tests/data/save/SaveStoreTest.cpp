#include "game/save/files/SaveStore.h"

#include "tests/support/RunTest.h"

namespace {
struct Numbered {
    int number = 0;
    FIELDS(Numbered, number)
};

// Writes two files with the same number, which must stay equal whatever happens to them.
struct SaveStoreTest : RunTest {
    void WritePair(int number, std::function<void(bool)> then = {}) {
        const std::string json = ToJson(Numbered{number});
        store.Write({{"root.dat", json}, {"island.dat", json}}, std::move(then));
    }
    int Read(const std::string& file) {
        const auto record = store.Read<Numbered>(
            file, [this](const std::string& name, bool isReplaced) { damaged.push_back(name + (isReplaced ? " replaced" : " lost")); });
        return record ? record->number : -1;
    }
    void Damage(const std::string& file) { Files::Write(Files::DataFolder() / file, "half a fi"); }

    SaveStore store{"test"};
    std::vector<std::string> damaged;
};

TEST_F(SaveStoreTest, DamagedFileRollsBackAllFilesOfSameWrite) {
    WritePair(1);
    WritePair(2);
    Worker::Finish();
    Damage("root.dat");
    EXPECT_EQ(Read("root.dat"), 1);
    EXPECT_EQ(Read("island.dat"), 1);
    EXPECT_EQ(damaged, std::vector<std::string>{"root.dat replaced"});
    EXPECT_TRUE(std::filesystem::exists(Files::DataFolder() / "root.dat.damaged1"));

    Damage("root.dat");
    EXPECT_EQ(Read("root.dat"), -1);
    EXPECT_EQ(damaged.back(), "root.dat lost");
}

TEST_F(SaveStoreTest, InterruptedRollbackIsContinued) {
    WritePair(1);
    WritePair(2);
    Worker::Finish();
    Damage("root.dat");
    const std::filesystem::path island = Files::DataFolder() / "island.dat", kept = Files::DataFolder() / "kept";
    std::filesystem::rename(island, kept);
    std::filesystem::create_directory(island);  // prevents the previous version from being restored
    EXPECT_ANY_THROW(Read("root.dat"));
    std::filesystem::remove(island);
    std::filesystem::rename(kept, island);
    EXPECT_EQ(Read("root.dat"), 1);
    EXPECT_EQ(Read("island.dat"), 1);
}

TEST_F(SaveStoreTest, FailedWriteKeepsOldFilesAndIsReported) {
    WritePair(1);
    Worker::Finish();
    std::filesystem::create_directory(Files::DataFolder() / "island.dat.next.new");  // prevents the second file from being written
    std::optional<bool> result;
    WritePair(2, [&](bool ok) { result = ok; });
    Worker::Finish();
    Step();
    EXPECT_EQ(result, false);
    EXPECT_EQ(Read("root.dat"), 1);
    EXPECT_EQ(Read("island.dat"), 1);
}

TEST_F(SaveStoreTest, InterruptedWriteIsFinishedBeforeNextOne) {
    WritePair(1);
    Worker::Finish();
    const std::filesystem::path island = Files::DataFolder() / "island.dat";
    std::filesystem::remove(island);
    std::filesystem::create_directory(island);  // prevents the second file from being replaced
    WritePair(2);
    Worker::Finish();
    std::filesystem::remove(island);
    store.Write({{"root.dat", ToJson(Numbered{3})}});
    EXPECT_EQ(Read("root.dat"), 3);
    EXPECT_EQ(Read("island.dat"), 2);
}

TEST_F(SaveStoreTest, ForeignListChangesNoFileOutsideOfFolder) {
    const std::filesystem::path letter = folder / "letter";
    Files::Write(letter, "dear");
    WritePair(1);
    Worker::Finish();
    Files::Write(Files::DataFolder() / "test.pending", "-" + letter.string() + "\n-../letter\n");
    EXPECT_EQ(Read("root.dat"), 1);
    EXPECT_TRUE(std::filesystem::exists(letter));
}
}
