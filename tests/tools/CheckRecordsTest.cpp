#include "tests/tools/ToolTest.h"

class CheckRecordsTest : public ToolTest {
protected:
    std::string Mistakes(const std::string& code) {
        Write("src/Boat.h", code);
        return Run(std::filesystem::absolute("tools/checkrecords"), "src");
    }
    std::string MistakesAmong(const std::string& members) { return Mistakes("struct Boat {\n" + members + "};\n"); }
};

TEST_F(CheckRecordsTest, MemberMissingInFieldsIsReported) {
    EXPECT_THAT(MistakesAmong("    std::map<int, int> crew{{1, 2}};  // name -> age\n"
                              "    int oars = 2, masts = 1;\n"
                              "    FIELDS_AFTER(Ship, Boat, crew, oars)\n"),
                testing::StartsWith("src/Boat.h:3: masts is not in the FIELDS of Boat"));
    EXPECT_EQ(MistakesAmong("    static constexpr int most = 4;\n"
                            "    int oars = most;  // port -> starboard\n"
                            "    void Row(int strokes);\n"
                            "    FIELDS(Boat, oars)\n"
                            "    bool isRowing = false;\n"),
              "");
}

TEST_F(CheckRecordsTest, InheritedMemberMissingInFieldsIsReported) {
    const std::string base = "struct Hull {\n    int length = 3;\n    int leaks = 0;\n};\n";
    EXPECT_THAT(Mistakes(base + "struct Boat : Hull {\n    FIELDS(Boat, length)\n};\n"),
                testing::StartsWith("src/Boat.h:3: leaks is not in the FIELDS of Boat"));
    EXPECT_EQ(Mistakes(base + "struct Boat : Hull {\n    FIELDS(Boat, length)\n    using Hull::leaks;\n};\n"), "");
}
