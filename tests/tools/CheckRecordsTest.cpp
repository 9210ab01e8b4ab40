#include "tests/tools/ToolTest.h"

class CheckRecordsTest : public ToolTest {
protected:
    std::string Mistakes(std::string_view members) {
        Write("src/Boat.h", "struct Boat {\n" + std::string(members) + "};\n");
        return Run(std::filesystem::absolute("tools/checkrecords"), "src");
    }
};

TEST_F(CheckRecordsTest, AMemberAboveTheListOfFieldsStandsInIt) {
    EXPECT_EQ(Mistakes("    int oars = 2;\n    FIELDS(Boat, oars)\n"), "");
    EXPECT_THAT(
        Mistakes(
            "    std::map<int, int> crew{{1, 2}};  // by age\n    int oars = 2, masts = 1;\n    FIELDS_AFTER(Ship, Boat, crew, oars)\n"),
        testing::StartsWith("src/Boat.h:3: masts is not in FIELDS"));
}

TEST_F(CheckRecordsTest, WhatStandsBelowItAndOperationsNeedNot) {
    EXPECT_EQ(Mistakes("    static constexpr int most = 4;\n    int oars = most;\n    void Row(int strokes);\n"
                       "    FIELDS(Boat, oars)\n    bool isRowing = false;\n"),
              "");
}
