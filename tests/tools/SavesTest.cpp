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

TEST_F(SavesTest, UnscrambledFileCanBeRead) {
    using namespace std::string_literals;
    Write("ads_data.dat", "\0\1\0\0\0\xFF\xFF\xFF\xFF\1\0\0\0\0\0\0\0\6\1\0\0\0\2{}\v"s);
    ASSERT_EQ(Run(SAVES, "read ads_data.dat > read.json"), "");
    std::ifstream read(folder / "read.json");
    EXPECT_EQ(std::string((std::istreambuf_iterator<char>(read)), {}), "{}\n");
}
