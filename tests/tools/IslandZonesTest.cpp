#include "runtime/base/Strings.h"
#include "runtime/base/Text.h"
#include "tests/support/RunTest.h"
#include "tools/islandzones/IslandZones.h"

using testing::HasSubstr;
using testing::IsEmpty;

namespace {
// Two banks of two cells each, with a river between them. Cell (5, 9) is the upper corner in the editor.
const std::string banks = R"(<map width="3" height="2" tilewidth="64" tileheight="32">
  <properties><property name="mapId" value="7"/><property name="originX" value="5"/><property name="originY" value="9"/></properties>
  <tileset firstgid="1" source="banks.tsx"/>
  <layer name="buildable"><data encoding="csv">1,0,1,
1,0,1</data></layer>
  <layer name="zones"><data encoding="csv">2,0,3,
2,0,3</data></layer>
  <objectgroup>
    <object id="1" name="0" type="zone" x="16" y="16"><properties><property name="adjacent" value="1"/></properties><point/></object>
    <object id="2" name="1" type="zone" x="80" y="48"><properties><property name="adjacent" value="0"/></properties><point/></object>
    <object id="3" name="br_7_1" type="bridge" x="32" y="0" width="32" height="32"><properties><property name="connects" value="0,1"/></properties></object>
    <object id="4" name="br_7_1" type="bridgeAnchor" x="16" y="16"><point/></object>
    <object id="5" name="r_21" type="resource" x="80" y="16"><point/></object>
  </objectgroup>
</map>)";

class IslandZonesTest : public RunTest {
protected:
    IslandZonesTest() {
        Write("banks.tsx", R"(<tileset><tile id="0" type="buildable"/>
            <tile id="1" type="zone_0"><properties><property name="zone" value="0"/></properties></tile>
            <tile id="2" type="zone_1"><properties><property name="zone" value="1"/></properties></tile></tileset>)");
    }
    void Write(const std::string& name, const std::string& text) { Files::Write(folder / name, text); }
    TiledMap Draw(const std::string& text) {
        Write("island.tmx", text);
        return TiledMap(folder / "island.tmx");
    }
};
}

TEST_F(IslandZonesTest, ZonesAndBridgesAreExportedFromMap) {
    const TiledMap map = Draw(banks);
    const IslandZones zones(map);
    EXPECT_THAT(zones.Errors(), IsEmpty());
    EXPECT_EQ(zones.Text(), R"({
  "mapId": 7,
  "zones": [
    {"zoneId": 0, "anchor": {"x": 5, "y": 9}, "positionsWithin": [{"x": 5, "y": 9}, {"x": 4, "y": 9}]},
    {"zoneId": 1, "anchor": {"x": 4, "y": 7}, "positionsWithin": [{"x": 5, "y": 7}, {"x": 4, "y": 7}]}
  ],
  "bridges": [
    {"id": "br_7_1", "connectZones": [0, 1], "bridgePositions": [{"x": 5, "y": 8}], "anchorPositions": [{"x": 5, "y": 9}]}
  ]
}
)");
}

TEST_F(IslandZonesTest, ErrorsContainFileAndObject) {
    const std::string tree = R"(type="resource" x="80" y="16")";
    const struct {
        std::string drawn, instead, complaint;
    } mistakes[] = {
        {tree, R"(type="resource" x="48" y="16")", "object 5, resource r_21: stands on (5, 8), which is not in a zone"},
        {tree, R"(type="wizard" x="80" y="16")", "object 5, wizard r_21: has the unknown type"},
        {tree, R"(type="building" x="64" y="0" width="32" height="96")", "stands on (3, 7), which is not in a zone"},
        {"1,0,1,\n1,0,1", "1,1,1,\n1,0,1", "cell (5, 8) is walkable, but not in a zone"},
        {R"("adjacent" value="0")", R"("adjacent" value="")", "zone 0 is adjacent to 1, but not the other way round"},
        {R"("br_7_1" type="bridge")", R"("br_7_3" type="bridge")", "object 3, bridge br_7_3: must be called br_7_ and"},
        {R"("0" type="zone")", R"("4" type="zone")", "zone 0 has no anchor"},
    };
    for (const auto& [drawn, instead, complaint] : mistakes) {
        const TiledMap map = Draw(ReplaceAll(banks, drawn, instead));
        const IslandZones zones(map);
        EXPECT_THAT(zones.Errors(), testing::Contains(testing::AllOf(HasSubstr("island.tmx: "), HasSubstr(complaint))));
    }
    EXPECT_ANY_THROW(Draw(ReplaceAll(banks, "3</data>", "99</data>")));
}

// Behind the bridge lies a long strip of cells under clouds. They are cleared only by harvesting trees nearby.
TEST_F(IslandZonesTest, CloudsThatNoTreeClearsAreReported) {
    std::string ground = "1,0", zones = "2,0";
    for (int column = 2; column < 30; ++column) ground += ",1", zones += ",3";
    for (const auto& [trees, areAllCleared] :
         {std::pair{std::vector{10, 15, 20, 25}, true}, {{10, 20, 25}, false}, {{10, 15, 20}, false}}) {
        std::string objects;
        for (const int column : trees)
            objects +=
                R"(<object id="5" name="r_21" type="resource" y="16" x=")" + std::to_string(32 * column + 16) + R"("><point/></object>)";
        const TiledMap map = Draw(Format(R"(<map width="30" height="1" tilewidth="64" tileheight="32">
            <properties><property name="mapId" value="7"/><property name="originX" value="0"/><property name="originY" value="0"/></properties>
            <tileset firstgid="1" source="banks.tsx"/>
            <layer name="buildable"><data encoding="csv">{0}</data></layer>
            <layer name="zones"><data encoding="csv">{1}</data></layer>
            <objectgroup>
                <object id="1" name="0" type="zone" x="16" y="16"><properties><property name="adjacent" value="1"/></properties><point/></object>
                <object id="2" name="1" type="zone" x="80" y="16"><properties><property name="adjacent" value="0"/><property name="clouds" value="true"/></properties><point/></object>
                <object id="3" name="br_7_1" type="bridge" x="32" y="0" width="32" height="32"><properties><property name="connects" value="0,1"/></properties></object>
                <object id="4" name="br_7_1" type="bridgeAnchor" x="16" y="16"><point/></object>{2}
            </objectgroup></map>)",
                                         {ground, zones, objects}));
        EXPECT_THAT(IslandZones(map).Errors(), testing::SizeIs(areAllCleared ? 0 : 1));
    }
}
