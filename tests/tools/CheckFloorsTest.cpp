#include "tests/tools/ToolTest.h"

class CheckFloorsTest : public ToolTest {
protected:
    CheckFloorsTest() {
        Write("src/floors.txt", "ground  # the lowest\ngame/farm game/trade game/gifts\n");
        Write("src/ground/Soil.h", "");
        Write("src/game/farm/Plot.h", "#include \"ground/Soil.h\"\n");
        Write("src/game/trade/Boat.h", "#include \"game/farm/Plot.h\"\n");
        Write("src/game/gifts/Wheel.h", "#include \"game/trade/Boat.h\"\n");
    }
    std::string Mistakes() { return Run(std::filesystem::absolute("tools/checkfloors"), "src"); }
};

TEST_F(CheckFloorsTest, UpwardIncludeIsReportedWithLine) {
    EXPECT_EQ(Mistakes(), "");
    Write("src/ground/Soil.cpp", "#include \"ground/Soil.h\"\n\n#include \"game/farm/Plot.h\"\n");
    EXPECT_EQ(Mistakes(), "src/ground/Soil.cpp:3: ground includes game/farm, which is on a higher layer\n");
}

TEST_F(CheckFloorsTest, IncludeCycleOnOneFloorIsReported) {
    Write("src/game/farm/Plot.cpp", "#include \"game/gifts/Wheel.h\"\n");
    EXPECT_THAT(
        Mistakes(),
        testing::HasSubstr("src/game/farm/Plot.cpp:1: this include closes the cycle game/farm -> game/gifts -> game/trade -> game/farm"));
}

TEST_F(CheckFloorsTest, FolderWithoutFloorIsReported) {
    Write("src/game/fishing/Rod.h", "");
    EXPECT_THAT(Mistakes(), testing::HasSubstr("src/game/fishing/Rod.h:1: its folder is not listed in"));
}
