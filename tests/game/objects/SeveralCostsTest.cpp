#include "game/save/island/DataWrapperResource.h"
#include "tests/support/GameTest.h"

namespace {
// Rocks are paid with two ferns and a piece of wood.
class SeveralCostsTest : public GameTest {
protected:
    SeveralCostsTest() {
        const std::string path = "texts/Map_1/Configs/ConfigResources.json", rock = "\"id\": \"r_23\",";
        std::string text = Content::Read(path).value();
        const std::size_t at = text.find(rock);
        if (at == std::string::npos) throw WrongValueError("there are no rocks");
        text.insert(at + rock.size(), R"("costs": [{"id": "m_20", "count": "2"}, {"id": "m_21", "count": "1"}],)");
        Files::Write(folder / "content" / path, text);
        auto folders = Content::Folders();
        folders.insert(folders.begin(), folder / "content");
        Content::SetFolders(folders);
        StartNewGame();
        PlayUntil([this] { return !Exists("Curtain"); });
        Tap(rockName);
        Play(500ms);
    }
    static constexpr std::string_view rockName = "r_23 at -5,-21";
};
}

TEST_F(SeveralCostsTest, AreHandedOverOneByOne) {
    ASSERT_TRUE(Exists("MultipleCostMineralUI"));
    EXPECT_TRUE(Exists("Row1/Buy"));
    EXPECT_FALSE(Exists("Row3"));
    Tap("Row1/Buy");
    EXPECT_FALSE(Exists("Row1/Paid")) << "without gems nothing is sold";

    DataWrapperItem::AddItem("m_20", 3);
    DataWrapperItem::AddItem("m_21", 1);
    Play(1s);
    Tap(rockName);
    Play(500ms);
    Tap("Row1/Use");
    EXPECT_EQ(Owned("m_20"), 1);
    EXPECT_TRUE(Exists("Row1/Paid"));
    Tap("MultipleCostMineralUI/Panel/Close");
    Play(1s);

    Tap(rockName);  // what was handed over stays so
    Play(500ms);
    EXPECT_FALSE(Exists("Row1/Use"));
    Tap("Row2/Use");
    Play(15s);
    EXPECT_FALSE(Exists("MultipleCostMineralUI"));
    EXPECT_EQ(Owned("m_22"), 2);
    EXPECT_TRUE(DataWrapperResource::GetResourceState({-5, -21})->upgradeCompleted.empty());
}
