#include "runtime/base/Files.h"

#include <sys/fsuid.h>
#include <sys/resource.h>
#include <unistd.h>

#include <csignal>
#include <thread>

#include "runtime/base/PrivateFiles.h"
#include "runtime/base/Strings.h"
#include "tests/support/RunTest.h"

namespace {
struct FilesTest : RunTest {};

TEST_F(FilesTest, WriteKeepsPreviousGenerationAndNoOtherFiles) {
    const auto file = folder / "data" / "a.dat";
    Files::Write(file, "one", true);
    Files::Write(file, "two", true);
    EXPECT_EQ(Files::Read(file), "two");
    EXPECT_EQ(Files::Read(Files::OldGeneration(file)), "one");
    EXPECT_EQ(std::distance(std::filesystem::directory_iterator(folder / "data"), {}), 2);
}

TEST_F(FilesTest, LinkWithNameOfTemporaryFileIsNotFollowed) {
    Files::Write(folder / "letter", "dear");
    std::filesystem::create_symlink(folder / "letter", folder / "a.dat.new");
    Files::Write(folder / "a.dat", "one");
    EXPECT_EQ(Files::Read(folder / "letter"), "dear");
    EXPECT_EQ(Files::Read(folder / "a.dat"), "one");
}

TEST_F(FilesTest, FailedWriteKeepsOldFileAndLeavesNoPartialFile) {
    const auto file = folder / "data" / "island.page";
    Files::Write(file, "small");
    rlimit usual{};
    getrlimit(RLIMIT_FSIZE, &usual);
    const auto onLimit = std::signal(SIGXFSZ, SIG_IGN);
    const rlimit small{1000, usual.rlim_max};
    setrlimit(RLIMIT_FSIZE, &small);
    EXPECT_THROW(Files::Write(file, std::string(2000, 'x')), std::exception);
    setrlimit(RLIMIT_FSIZE, &usual);
    std::signal(SIGXFSZ, onLimit);
    EXPECT_EQ(Files::Read(file), "small");
    EXPECT_EQ(std::distance(std::filesystem::directory_iterator(folder / "data"), {}), 1);
}

// Some disks do not support permissions, such as a USB stick that was formatted on another system. A folder of root in which everybody may
// write simulates one.
TEST_F(FilesTest, CredentialsAreStoredWhenPermissionsCannotBeChanged) {
    if (geteuid() != 0) GTEST_SKIP() << "needs root, to change the owner of a folder";
    using std::filesystem::perms;
    const std::filesystem::path place = PrivateFiles::PathOf("buyer").parent_path();
    create_directories(place);
    permissions(place, perms::all);
    for (auto above = place.parent_path(); above != folder.parent_path(); above = above.parent_path())
        permissions(above, perms::group_exec, std::filesystem::perm_options::add);
    setfsuid(65534);
    PrivateFiles::Write("buyer", "secret");
    setfsuid(0);
    EXPECT_EQ(PrivateFiles::Read("buyer"), "secret");
    EXPECT_THAT(errors, testing::IsEmpty());
}

TEST_F(FilesTest, EncryptedCredentialsAreReadableOnlyOnThisMachine) {
    PrivateFiles::WriteEncrypted("token", "secret");
    EXPECT_EQ(PrivateFiles::ReadEncrypted("token"), "secret");
    std::string file = PrivateFiles::Read("token");
    EXPECT_THAT(file, testing::Not(testing::HasSubstr("secret")));
    file.back() ^= 1;  // as if another machine had another key
    PrivateFiles::Write("token", file);
    EXPECT_EQ(PrivateFiles::ReadEncrypted("token"), "");
    EXPECT_EQ(PrivateFiles::ReadEncrypted("missing"), "");
}

TEST_F(FilesTest, PlainCredentialIsEncryptedWhenItIsRead) {
    PrivateFiles::Write("token", "secret");
    EXPECT_EQ(PrivateFiles::ReadEncrypted("token"), "secret");
    EXPECT_THAT(PrivateFiles::Read("token"), testing::Not(testing::HasSubstr("secret")));
    EXPECT_EQ(PrivateFiles::ReadEncrypted("token"), "secret");
}

TEST_F(FilesTest, HasRoomForSavesChecksFreeSpace) {
    EXPECT_TRUE(Files::HasRoomForSaves(folder));
    EXPECT_FALSE(Files::HasRoomForSaves(folder, std::filesystem::space(folder).available));
    EXPECT_TRUE(Files::HasRoomForSaves("/proc"));  // like some network drives, it reports no size
}

TEST_F(FilesTest, PauseWaitsForPendingWrites) {
    const auto file = folder / "data" / "a.dat";
    Worker::Do([file] {
        std::this_thread::sleep_for(50ms);  // a slow disk
        Files::Write(file, "one");
    });
    Frame::Pause(true);
    EXPECT_EQ(Files::Read(file), "one");
}

TEST_F(FilesTest, PreferencesSurviveRestartAndDamagedFile) {
    Preferences::SetInt("CurrentMap", 2);
    Preferences::SetDouble("visited", 1767607200.123);
    Restart();
    EXPECT_EQ(Preferences::GetInt("CurrentMap"), 2);
    EXPECT_EQ(Preferences::GetDouble("visited"), 1767607200.123);
    Preferences::SetText("name", "Mara");
    Restart();
    Files::Write(folder / "data" / "preferences.json", "{ half");
    Kill();
    EXPECT_EQ(Preferences::GetInt("CurrentMap"), 2);
    EXPECT_TRUE(std::filesystem::exists(folder / "data" / "preferences.json.damaged1"));
}

TEST(Strings, FormatSupportsNumberFormats) {
    EXPECT_EQ(Format("{0} of {1:D2}, {2:00.00} {x} {9}", {"3", "7", "2.5"}), "3 of 07, 02.50 {x} {9}");
}
}
