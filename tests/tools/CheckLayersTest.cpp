#include "tests/tools/ToolTest.h"

class CheckLayersTest : public ToolTest {
protected:
    CheckLayersTest() {
        Write("src/layers.txt", "ground  # the lowest\ngame/farm game/trade game/gifts\n");
        Write("src/ground/Soil.h", "");
        Write("src/game/farm/Plot.h", "#include \"ground/Soil.h\"\n");
        Write("src/game/trade/Boat.h", "#include \"game/farm/Plot.h\"\n");
        Write("src/game/gifts/Wheel.h", "#include \"game/trade/Boat.h\"\n");
    }
    std::string Mistakes() { return Run(std::filesystem::absolute("tools/checklayers"), "src"); }
};

TEST_F(CheckLayersTest, UpwardIncludeIsReportedWithLine) {
    EXPECT_EQ(Mistakes(), "");
    Write("src/ground/Soil.cpp", "#include \"ground/Soil.h\"\n\n#include \"game/farm/Plot.h\"\n");
    EXPECT_EQ(Mistakes(), "src/ground/Soil.cpp:3: ground includes game/farm, which is on a higher layer\n");
}

TEST_F(CheckLayersTest, IncludeCycleInOneLayerIsReported) {
    Write("src/game/farm/Plot.cpp", "#include \"game/gifts/Wheel.h\"\n");
    EXPECT_THAT(
        Mistakes(),
        testing::HasSubstr("src/game/farm/Plot.cpp:1: this include closes the cycle game/farm -> game/gifts -> game/trade -> game/farm"));
}

TEST_F(CheckLayersTest, FolderWithoutLayerIsReported) {
    Write("src/game/fishing/Rod.h", "");
    EXPECT_THAT(Mistakes(), testing::HasSubstr("src/game/fishing/Rod.h:1: its folder is not listed in"));
}
