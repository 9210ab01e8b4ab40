#include "runtime/scene/Template.h"

#include "runtime/scene/Scene.h"
#include "runtime/scene/SceneEvent.h"
#include "tests/support/RunTest.h"

namespace {
enum class Wood { Oak, Pine };
struct Plank {
    std::string id;
    int count = 1;
    Handle<SceneObject> shelf;
    FIELDS(Plank, id, count, shelf)
};
}
ENUM_NAMES(Wood, Oak, Pine)

namespace {
class Shelf : public Component {
public:
    void Take(int count) { taken += count; }
    void Close() { Object().SetActive(false); }

    int width = 1;
    int taken = 0;
    Wood wood = Wood::Oak;
    Vector2Int cell;
    std::vector<std::string> names;
    std::vector<Plank> planks;
    Handle<Shelf> next;
    SceneEvent onClick;
    Template content;
    DESCRIBE(Shelf, Component, width, wood, cell, names, planks, next, onClick, content, Take, Close)
};
REGISTER(Shelf)

struct TemplateTest : RunTest {
    TemplateTest() { Content::SetFolders({folder / "content"}); }
    void Write(const std::string& key, const std::string& inside) {
        Files::Write(folder / "content" / "templates" / (key + ".xml"), "<template>\n" + inside + "\n</template>");
    }
    std::string ErrorOf(const std::string& inside) {
        Write("wrong" + std::to_string(++tries), inside);
        try {
            Template::Load("wrong" + std::to_string(tries));
        } catch (const ContentError& error) {
            return ReplaceAll(error.what(), (folder / "content" / "templates/").string(), "");
        }
        return "";
    }
    int tries = 0;
};

TEST_F(TemplateTest, CopyHasOwnFieldsReferencesAndEvents) {
    Write("shelves", R"(<object name="top" at="1,2">
        <Shelf width="3" wood="Pine" cell="-4,5" names="a, b" next="#low">
            <planks id="m_21" count="2" shelf="#low"/>
            <planks id="m_22"/>
            <on event="onClick" target="#low" do="Take" with="7"/>
        </Shelf>
        <object name="low"><Shelf/></object>
    </object>)");
    const Template shelves = Template::Load("shelves");
    for (int i = 0; i < 2; ++i) {
        Handle<SceneObject> top = Instantiate(shelves);
        Handle<Shelf> shelf = top->Get<Shelf>(), low = top->Find("low")->Get<Shelf>();
        EXPECT_EQ(top->Position(), (Vector3{1, 2, 0}));
        EXPECT_EQ(shelf->width, 3);
        EXPECT_EQ(shelf->wood, Wood::Pine);
        EXPECT_EQ(shelf->cell, (Vector2Int{-4, 5}));
        EXPECT_EQ(shelf->names, (std::vector<std::string>{"a", "b"}));
        EXPECT_EQ(shelf->next, low);
        ASSERT_EQ(shelf->planks.size(), 2u);
        EXPECT_EQ(shelf->planks[0].count, 2);
        EXPECT_EQ(shelf->planks[0].shelf.Peek(), &low->Object());
        shelf->onClick();
        EXPECT_EQ(low->taken, 7);
    }
}

TEST_F(TemplateTest, NestedTemplateCanBeChangedByItsUser) {
    Write("kit/shelf",
          R"(<object name="shelf" active="false"><Shelf width="3" cell="1,1"/><object name="board"><Shelf/></object></object>)");
    Write("room", R"(<object name="room">
        <object name="mine" template="kit/shelf" active="true">
            <Shelf width="5"/>
            <object name="board"><Shelf width="9"/><object name="vase"/></object>
        </object>
        <object name="other" template="kit/shelf"/>
    </object>)");
    Handle<SceneObject> room = Instantiate(Template::Load("room"));
    EXPECT_EQ(room->Find("mine")->Get<Shelf>()->width, 5);
    EXPECT_EQ(room->Find("mine")->Get<Shelf>()->cell, (Vector2Int{1, 1}));
    EXPECT_EQ(room->Find("mine/board")->Get<Shelf>()->width, 9);
    EXPECT_TRUE(room->Find("mine/board/vase"));
    EXPECT_FALSE(room->Find("other")->IsActive());
    EXPECT_EQ(room->Find("other/board")->Get<Shelf>()->width, 1);
}

TEST_F(TemplateTest, ErrorsContainFileAndLine) {
    EXPECT_EQ(ErrorOf("<object name='a'>\n<Shelff/></object>"), "wrong1.xml:3: unknown component Shelff");
    EXPECT_EQ(ErrorOf("<object name='a'><Shelf widht='3'/></object>"), "wrong2.xml:2: Shelf has no field 'widht'");
    EXPECT_EQ(ErrorOf("<object name='a'><Shelf wood='Birch'/></object>"), "wrong3.xml:2: 'Birch' is not one of Oak, Pine");
    EXPECT_EQ(ErrorOf("<object name='a'><Shelf next='#b'/></object>"), "wrong4.xml:2: there is no object #b in this file");
    EXPECT_EQ(ErrorOf("<object name='a' template='wrong5'/>"), "wrong5.xml:2: template wrong5 contains itself");
    EXPECT_EQ(ErrorOf("<object name='a'><Shelf><on event='onClick' do='Jump'/></Shelf></object>"),
              "wrong6.xml:2: 'a' has no operation 'Jump'");
    EXPECT_THAT(ErrorOf("<object name='a'>\n<b></object>"), testing::StartsWith("wrong7.xml:3: "));
    EXPECT_EQ(ErrorOf("<object name='a' template='none'/>"), "wrong8.xml:2: there is no template none");
}

TEST_F(TemplateTest, InstantiateLaterAnswersOnLaterFrameEvenIfMissing) {
    Write("hut", "<object name='hut'/>");
    std::vector<bool> answers;
    InstantiateLater("hut", {}, [&](Handle<SceneObject> hut) { answers.push_back(bool(hut)); });
    InstantiateLater("castle", {}, [&](Handle<SceneObject> castle) { answers.push_back(bool(castle)); });
    EXPECT_TRUE(answers.empty());
    Step();
    EXPECT_EQ(answers, (std::vector<bool>{true, false}));
}

TEST_F(TemplateTest, ScenesLoadOnLaterFrameSinglyOrAdditively) {
    for (const char* name : {"first", "second"})
        Files::Write(folder / "content" / "scenes" / (std::string(name) + ".xml"),
                     "<scene><object name='" + std::string(name) + " root'/></scene>");
    Scenes::MakePersistent(Scenes::Make("start").NewObject("keeper"));
    auto loading = Scenes::Load("first");
    EXPECT_FALSE(loading->isDone);
    Step();
    ASSERT_TRUE(loading->scene);
    EXPECT_FALSE(Scenes::Find("start"));
    EXPECT_TRUE(Scenes::FindObject("keeper"));
    auto second = Scenes::Load("second", Scenes::Mode::Additive);
    auto missing = Scenes::Load("third", Scenes::Mode::Additive);
    Step();
    EXPECT_TRUE(missing->isDone && !missing->scene);
    EXPECT_EQ(Scenes::Active()->name, "first");
    Scenes::Unload(Scenes::Find("first"));
    Step();
    EXPECT_EQ(Scenes::Active()->name, "second");
}
}
