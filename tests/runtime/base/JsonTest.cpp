#include "runtime/base/Json.h"

#include "tests/support/RunTest.h"

namespace {
struct Tool {
    std::string id;
    int count = 3;
    FIELDS(Tool, id, count)
};
struct Chest : Tool {
    std::vector<std::shared_ptr<Tool>> tools;
    Vector2Int cell;
    float rate = 0.1f;
    std::shared_ptr<Tool> gift;
    std::map<std::string, bool> flags;
    FIELDS_AFTER(Tool, Chest, tools, cell, rate, gift, flags)
};

TEST(Json, RecordsAreWrittenInDeclaredOrderAndReadBack) {
    Chest chest;
    chest.id = "r_002 \"é\"\n";
    chest.tools.push_back(std::make_shared<Tool>(Tool{"t_01", 2}));
    chest.cell = {-4, 7};
    chest.flags["open"] = true;
    const std::string text = ToJson(chest);
    EXPECT_EQ(
        text,
        R"({"id":"r_002 \"é\"\n","count":3,"tools":[{"id":"t_01","count":2}],"cell":{"x":-4,"y":7},"rate":0.1,"gift":null,"flags":{"open":true}})");
    EXPECT_EQ(ToJson(FromJson<Chest>(text)), text);
}

TEST(Json, VectorsAndQuaternionsAreWrittenAsCoordinates) {
    const std::string point = R"({"x":1.5,"y":-2.0,"z":0.0})", turn = R"({"x":0.0,"y":0.0,"z":0.5,"w":0.8660254})";
    EXPECT_EQ(ToJson(FromJson<Vector3>(point)), point);
    EXPECT_EQ(ToJson(FromJson<Quaternion>(turn)), turn);
    EXPECT_NEAR(FromJson<Quaternion>(turn).FlatDegrees(), 60, 0.001f);
    EXPECT_EQ(ToJson(Quaternion::Flat(60)), turn);
}

TEST(Json, MissingMembersKeepDefaultsAndInvalidOnesAreIgnored) {
    const Chest chest = FromJson<Chest>(R"({"new":[1],"id":7,"count":"12","cell":{"y":2},"tools":5})");
    EXPECT_EQ(chest.id, "7");
    EXPECT_EQ(chest.count, 12);
    EXPECT_EQ(chest.cell, (Vector2Int{0, 2}));
    EXPECT_FLOAT_EQ(chest.rate, 0.1f);
}

TEST(Json, ParseErrorHasLineAndInvalidCharactersAreReplaced) {
    try {
        Json::Parse("{\n\"a\": 1,\n oops }");
        FAIL();
    } catch (const JsonError& error) {
        EXPECT_EQ(error.line, 3);
    }
    EXPECT_EQ(Json::Parse("[\"\xC3\x28\",\"\\ud800\",\"\\ud83d\\ude00\"]").ToText(), "[\"\uFFFD(\",\"\uFFFD\",\"😀\"]");
    EXPECT_FALSE(Json::TryParse(std::string(100000, '[')));
}

TEST(Json, ValuesKnowTheirLine) {
    const std::string text = "[\n1,\n2\n,\"a\"\n]";
    std::vector<int> lines;
    for (const Json& item : Json::Parse(text).Items()) lines.push_back(Json::LineAt(text, item.offset));
    EXPECT_EQ(lines, (std::vector{2, 3, 4}));
}

TEST(Json, MessagePackRoundTripKeepsValues) {
    const Json batch = Json::Parse(R"([["level_log",[["a","1"]]]])");
    const std::string bytes = batch.ToMessagePack();
    EXPECT_EQ(bytes, "\x91\x92\xa9level_log\x91\x92\xa1"
                     "a\xa1"
                     "1");
    EXPECT_EQ(Json::ParseMessagePack(bytes).ToText(), batch.ToText());
}
}
