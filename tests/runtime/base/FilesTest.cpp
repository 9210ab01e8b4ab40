#include "runtime/base/Files.h"

#include "runtime/base/Strings.h"
#include "tests/support/RunTest.h"

namespace {
struct FilesTest : RunTest {};

TEST_F(FilesTest, WritingKeepsTheEarlierGenerationAndLeavesNothingElse) {
    const auto file = folder / "data" / "a.dat";
    Files::Write(file, "one", true);
    Files::Write(file, "two", true);
    EXPECT_EQ(Files::Read(file), "two");
    EXPECT_EQ(Files::Read(Files::OldGeneration(file)), "one");
    EXPECT_EQ(std::distance(std::filesystem::directory_iterator(folder / "data"), {}), 2);
}

TEST_F(FilesTest, PreferencesSurviveARestartAndADamagedFile) {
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

TEST(Strings, ArgumentsTakeNumberFormats) {
    EXPECT_EQ(Format("{0} of {1:D2}, {2:00.00} {x} {9}", {"3", "7", "2.5"}), "3 of 07, 02.50 {x} {9}");
}
}
