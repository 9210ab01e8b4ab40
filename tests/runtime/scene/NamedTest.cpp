#include "runtime/scene/Named.h"

#include "runtime/scene/Scene.h"
#include "runtime/scene/SceneEvent.h"
#include "runtime/scene/Template.h"
#include "runtime/tiles/Cells.h"
#include "tests/support/RunTest.h"

class Guide : public Component {
public:
    void PointAt(Handle<SceneObject> object) { shown.push_back(object); }

    SceneEvent onStep;
    Named<> goal;
    std::vector<Handle<SceneObject>> shown;
    DESCRIBE(Guide, Component, onStep, goal, PointAt)
};
REGISTER(Guide)

// Created on first use, like a popup.
class Signpost : public Component {
public:
    static Handle<Signpost> Instance() {
        if (const auto made = Scenes::FindFirst<Signpost>()) return made;
        SceneObject& object = Scenes::Active()->NewObject("Post");
        Scenes::Active()->NewObject("Arrow").SetParent(&object);
        return &object.Add<Signpost>();
    }
    void Turn() { ++turns; }

    int turns = 0;
    DESCRIBE(Signpost, Component, Turn)
};
REGISTER(Signpost)

namespace {
struct NamedTest : RunTest {
    Guide& Make(const std::string& attributes, const std::string& wiring) {
        const std::string key = "guide" + std::to_string(++files);
        Files::Write(folder / "content/templates" / (key + ".xml"), "<template><object name=\"Lesson\"><Guide " + attributes + ">" +
                                                                        wiring + "</Guide><object name=\"Own\"/></object></template>");
        Content::SetFolders({folder / "content"});
        return *Instantiate(Template::Load(key))->Get<Guide>();
    }
    SceneObject& Place(const std::string& id, Vector2Int cell) {
        SceneObject& object = island.NewObject(id);
        object.SetPosition(CellCenterToWorld(cell));
        return object;
    }
    Scene& island = Scenes::Make("island");
    int files = 0;
};

TEST_F(NamedTest, ArgumentCanBeIdCellOrObjectOfSameFile) {
    std::string wiring;
    for (const std::string name : {"@br_1_1", "@r_21 at 3,-4", "#Own", "@at 7,8"})
        wiring += R"(<on event="onStep" do="PointAt" with=")" + name + "\"/>";
    Guide& guide = Make("", wiring);
    const SceneObject& bridge = Place("br_1_1", {0, 0});
    Place("r_21", {1, 1});
    const SceneObject& tree = Place("r_21", {3, -4});
    guide.onStep();
    ASSERT_EQ(guide.shown.size(), 4u);
    EXPECT_EQ(guide.shown[0].Peek(), &bridge);
    EXPECT_EQ(guide.shown[1].Peek(), &tree);
    EXPECT_EQ(guide.shown[2], guide.Object().Find("Own")) << "refers to the copy's object, not the template's";
    EXPECT_EQ(WorldToCell(guide.shown[3]->Position().XY()), (Vector2Int{7, 8}));
}

TEST_F(NamedTest, CallCreatesSingletonOnFirstUse) {
    Guide& guide = Make(R"(goal="@Signpost/Arrow")", R"(<on event="onStep" target="@Signpost" do="Turn"/>)");
    EXPECT_FALSE(Scenes::FindFirst<Signpost>());
    guide.onStep();
    EXPECT_EQ(Signpost::Instance()->turns, 1);
    EXPECT_EQ(guide.goal.Find(), Signpost::Instance()->Object().Find("Arrow"));
}

TEST_F(NamedTest, FieldIsResolvedAtEachLookup) {
    Guide& guide = Make(R"(goal="@b_07")", "");
    EXPECT_FALSE(guide.goal.Find());
    const SceneObject& kiln = Place("b_07", {2, 2});
    EXPECT_EQ(guide.goal.Find().Peek(), &kiln);
    Guide& other = Make(R"(goal="#Own")", "");
    EXPECT_EQ(other.goal.Find(), other.Object().Find("Own"));
}

TEST_F(NamedTest, ErrorsAreReportedOnLoadingOrElseOnCall) {
    EXPECT_THROW(Make("", R"(<on event="onStep" target="@Signpost" do="Trun"/>)"), ContentError);
    EXPECT_THROW(Make("", R"(<on event="onStep" do="PointAt" with="br_1_1"/>)"), ContentError);
    Guide& guide = Make("", R"(<on event="onStep" target="@b_99" do="Turn"/><on event="onStep" do="PointAt" with="#Own"/>)");
    guide.onStep();
    EXPECT_THAT(errors, testing::ElementsAre("[Turn] there is no 'b_99'"));
    EXPECT_EQ(guide.shown.size(), 1u);
}
}
