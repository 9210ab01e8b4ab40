#include "ToolTest.h"

class SavesTest : public ToolTest {};

TEST_F(SavesTest, SaveWrittenFromJsonCanBeReadBack) {
    Write("game.json", R"({"name":"Zoë","energy":60})");
    for (const std::string command : {"write", "write-text"}) {
        ASSERT_EQ(Run(SAVES, command + " game.json data.dat"), "");
        ASSERT_EQ(Run(SAVES, "read data.dat > read.json"), "");
        std::ifstream read(folder / "read.json");
        EXPECT_EQ(std::string((std::istreambuf_iterator<char>(read)), {}), "{\"name\":\"Zoë\",\"energy\":60}\n") << command;
    }
    EXPECT_EQ(Run(SAVES, "read game.json").starts_with("savefile: "), true);
}
