/*
 * Drives the brick level editor through its own screen: text goes into input fields, buttons and
 * wall cells are tapped, and the result is checked through the message text and the saved JSON.
 * Open must run first in the editor tests, because it puts a separate folder in front of the
 * content folders before the scene loads. Saved levels are read back from that folder, while
 * "content" serves as the reference. The last test needs no editor and checks how positions are
 * turned into text and back.
 */
#include "game/core/JsonHelper.h"
#include "minigames/brickbreak/BrickConfig.h"
#include "runtime/base/Files.h"
#include "runtime/ui/InputField.h"
#include "tests/support/GameTest.h"

namespace {
// Runs the level editor with its own content folder.
class BrickToolTest : public GameTest {
protected:
    void Open() {
        auto folders = Content::Folders();
        folders.insert(folders.begin(), folder / "own");
        Content::SetFolders(folders);
        Scenes::Load("BrickLevelTool");
        Await("Tool/Create");
    }
    // Taps a cell of a wall with `size` cells on each side. `size` must be even.
    void PressCell(int x, int y, int size) {
        // The middle of an even wall lies between two cells. With size 4, cell 0 is 1.5 cells
        // before the middle and cell 3 is 1.5 cells after it.
        const Vector3 middle = FindByName("Wall/Pictures")->Position();
        const float cell = 88 * FindByName("Wall/Pictures")->World().Scale().x;
        TapAt({middle.x + (float(x) - float(size - 1) / 2) * cell, middle.y + (float(y) - float(size - 1) / 2) * cell});
    }
    static void Write(std::string_view field, const std::string& text) { FindByName(field)->Get<InputField>()->SetText(text); }
    static BrickBreak::LevelBrickConfig Read(const std::filesystem::path& content, const std::string& level) {
        return JsonHelper::RecordFromJson<BrickBreak::LevelBrickConfig>(
            Files::Read(content / "texts/BrickLevels" / (level + ".json")).value());
    }
};

TEST_F(BrickToolTest, CreatedWallIsSavedInGameFormat) {
    Open();
    Write("Tool/Level", "4");
    Write("Tool/Size", "7");
    Press("Tool/Create");
    EXPECT_EQ(TextOf("Message/Words"), "Board size is incorrect!");
    Write("Tool/Size", "4");
    Press("Tool/Create");
    PressCell(0, 0, 4);  // adds one hit
    Press("Eggs/Egg2");
    Press("Tool/Turn");
    // The turned egg covers the tapped cell and the next one to the right. From x = 3 it would
    // need x = 4, but a wall of size 4 ends at 3.
    PressCell(3, 1, 4);  // does not fit there
    PressCell(2, 1, 4);
    Press("Eggs/Egg1");
    PressCell(0, 3, 4);
    Press("Tool/Remove");
    PressCell(0, 3, 4);
    Press("Tool/Keep");
    Press("Tool/Save");

    const BrickBreak::LevelBrickConfig made = Read(folder / "own", "Level4");
    EXPECT_NO_THROW(BrickBreak::Check(made));
    // The one tap on the first cell raised its brick from 1 to 2.
    EXPECT_EQ(made.bricks[0].state, 2);
    ASSERT_EQ(made.eggs.size(), 1U);
    EXPECT_EQ(made.eggs[0].bricks, (std::vector<Vector2Int>{{2, 1}, {3, 1}}));
    EXPECT_EQ(made.eggs[0].rotation, 1);
}

TEST_F(BrickToolTest, UnfinishedWallIsSavedWithWarningAndCanBeLoadedAgain) {
    Open();
    EXPECT_EQ(TextOf("Level/Hint"), "Level");
    EXPECT_EQ(TextOf("Size/Hint"), "Size, 3 to 6");
    Write("Tool/Level", "4");
    Write("Tool/Size", "4");
    Press("Tool/Create");
    Press("Tool/Save");
    EXPECT_THAT(TextOf("Message/Words"), testing::HasSubstr("has no egg"));
    Press("Eggs/Egg1");
    PressCell(0, 0, 4);
    for (int press = 0; press < 3; ++press) PressCell(0, 0, 4);  // removes the brick over the egg
    Press("Tool/Save");
    EXPECT_THAT(TextOf("Message/Words"), testing::HasSubstr("covers a cell without a brick"));

    // After the reset, the wall has to come from the file, which was written in spite of the
    // warning.
    Press("Tool/Reset");
    Press("Tool/Load");
    PressCell(0, 0, 4);
    Press("Tool/Save");
    // One tap on the empty cell brings the brick back, so the message names the file and no longer
    // warns.
    EXPECT_THAT(TextOf("Message/Words"), testing::EndsWith("Level4.json"));
    EXPECT_NO_THROW(BrickBreak::Check(Read(folder / "own", "Level4")));
}

TEST_F(BrickToolTest, LoadedWallIsSavedUnchanged) {
    Open();
    Write("Tool/Level", "77");
    Press("Tool/Load");
    EXPECT_EQ(TextOf("Message/Words"), "There is no level 77.");
    Write("Tool/Level", "29");
    Press("Tool/Load");
    Press("Tool/Load");  // must not add a second wall
    Press("Tool/Save");
    EXPECT_EQ(ToJson(Read(folder / "own", "Level29")), ToJson(Read("content", "Level29")));
}

TEST(BrickPlacesTest, PositionsRoundTripAsText) {
    using namespace BrickBreak;
    EXPECT_EQ(ConvertPositionToString(Vector3{0.6f, -1.8f, 0}), "0.6, -1.8, 0");
    EXPECT_EQ(ConvertPositionToString(ConvertStringToVector3(" 0.6,-1.8 , 0")), "0.6, -1.8, 0");
    EXPECT_EQ(ConvertPositionToString(ConvertStringToVector2Int("3,4")), "3, 4");
    std::vector<std::string> said;
    ListenToLog([&](LogLevel, std::string_view text) { said.emplace_back(text); });
    for (const char* wrong : {"3", "3,4,5", "a, 4"}) EXPECT_EQ(ConvertStringToVector2Int(wrong), Vector2Int());
    // The listener refers to the local list, so it is replaced before the list goes away.
    ListenToLog({});
    ASSERT_EQ(said.size(), 3U);
    EXPECT_EQ(said[0], "Invalid format! Expected format: \"x, y\"");
    EXPECT_EQ(said[2], "Failed to parse integers!");
}
}
