// The small parts that scenes are put together from.
#include "game/shell/interface/ColliderEventSender.h"
#include "runtime/drawing/Screen.h"
#include "tests/support/GameTest.h"

namespace {
struct ScenePartsTest : GameTest {
    void Show(const std::string& objects) {
        Content::SetFolders({folder / "content", "content", Paths::MadeContent()});
        Files::Write(folder / "content/scenes/Parts.xml", "<scene>" + objects + "</scene>");
        Scenes::Load("Parts");
        Play(100ms);
    }
};

TEST_F(ScenePartsTest, ABackgroundSuitsTheScreenAndACameraStaysInItsPlace) {
    const auto heightOn = [&](Vector2Int screen) {
        Screen::SetSize(screen);
        Show(R"(<object name="Screen"><Canvas/><CameraSize Bg="#Sea"/><object name="Sea" size="50,50"/></object>
                <object name="Eye"><Camera/><StaticCamera position="3,4,0"/></object>)");
        return FindByName("Sea")->Size().y;
    };
    EXPECT_EQ(heightOn({1920, 1080}), 290);
    EXPECT_EQ(heightOn({1600, 1200}), 390);
    FindByName("Eye")->SetPosition({9, 9, 0});
    Step();
    EXPECT_EQ(FindByName("Eye")->Position(), (Vector3{3, 4, 0}));
}

TEST_F(ScenePartsTest, ADoorOpensForWhoeverEnters) {
    Show(R"(<object name="Door"><BoxCollider size="2,2"/><StateMachine startWithFirst="false"/>
                <Setup><on event="onInitialize" target="#Door" do="ChangeTo" with="Closed"/></Setup>
                <ColliderEventSender>
                    <on event="onOverlapEnter" target="#Door" do="ChangeTo" with="Open"/>
                    <on event="onOverlapExit" target="#Door" do="ChangeTo" with="Closed"/>
                </ColliderEventSender>
                <object name="Open"/><object name="Closed"/>
            </object>
            <object name="Cat" at="5,0"><BoxCollider moves="true"/></object>)");
    EXPECT_TRUE(Exists("Door/Closed"));
    const Handle<ColliderEventSender> door = FindByName("Door")->Get<ColliderEventSender>();
    std::string inside;
    door->onOverlapStay.Add(door.Peek(), [&] { inside += door->Other()->Object().name; });
    FindByName("Cat")->SetPosition({});
    Step();
    EXPECT_TRUE(Exists("Door/Open"));
    EXPECT_EQ(inside, "Cat");
    Destroy(FindByName("Cat"));
    Step();
    Step();
    EXPECT_TRUE(Exists("Door/Closed"));
    EXPECT_EQ(inside, "Cat");
}
}
