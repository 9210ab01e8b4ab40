// Small components that scenes are built from.
#include "game/shell/interface/ColliderEventSender.h"
#include "game/shell/interface/PointerEventSender.h"
#include "game/shell/interface/ScrollViewHelper.h"
#include "runtime/animation/Puppet.h"
#include "runtime/drawing/Screen.h"
#include "runtime/drawing/SpriteRenderer.h"
#include "runtime/ui/LayoutGroup.h"
#include "tests/support/GameTest.h"

namespace {
struct ScenePartsTest : GameTest {
    void Show(const std::string& objects) {
        Content::SetFolders({folder / "content", "content", Paths::GeneratedContent()});
        Files::Write(folder / "content/scenes/Parts.xml", "<scene>" + objects + "</scene>");
        Scenes::Load("Parts");
        Play(100ms);
    }
};

TEST_F(ScenePartsTest, CameraSizeFitsBackgroundAndStaticCameraStaysPut) {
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

TEST_F(ScenePartsTest, ColliderEventSenderReportsEnterStayAndExit) {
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

TEST_F(ScenePartsTest, PointerEventSenderTellsTapFromLongPress) {
    Show(R"(<object name="Eye"><Camera/></object><object name="Sign"><BoxCollider size="2,2"/><PointerEventSender/></object>)");
    const Handle<PointerEventSender> sign = FindByName("Sign")->Get<PointerEventSender>();
    int taps = 0;
    sign->onPointerUpAsButton.Add(sign.Peek(), [&] { ++taps; });
    constexpr Vector2 middle{640, 360};
    HoldAt(middle, 1s);
    EXPECT_EQ(taps, 0);
    TapAt(middle);
    EXPECT_EQ(taps, 1);
}

TEST_F(ScenePartsTest, ClonedPointerEventSenderFiresSameEvents) {
    Show(R"(<object name="Lamp"><StateMachine/><object name="Off"/><object name="On"/></object>
            <object name="Sign"><PointerEventSender><on event="onPointerOver" target="#Lamp" do="ChangeTo" with="On"/></PointerEventSender></object>
            <object name="Copy"><PointerEventSender/></object>)");
    PointerEventSender& copy = *FindByName("Copy")->Get<PointerEventSender>();
    copy.Clone(*FindByName("Sign")->Get<PointerEventSender>());
    copy.OnPointerEnter();
    EXPECT_TRUE(Exists("Lamp/Off"));
    Step();
    EXPECT_TRUE(Exists("Lamp/On"));
}

TEST_F(ScenePartsTest, ScrollViewHelperFitsListToContentAndScrolls) {
    Show(R"(<object name="Screen"><Canvas/>
                <object name="List" size="300,200"><Mask/><ScrollView content="#Rows"/><ScrollViewHelper resize="true" vertical="true"/>
                    <object name="Rows" anchors="top-stretch"><LayoutGroup fitSize="true"/>
                        <object name="First" size="300,150"/><object name="Second" size="300,150"/><object name="Third" size="300,150"/>
                    </object>
                </object>
                <object name="Elsewhere"/>
            </object>)");
    const Handle<SceneObject> list = FindByName("List");
    const Handle<ScrollView> scroll = list->Get<ScrollView>();
    const Handle<ScrollViewHelper> helper = list->Get<ScrollViewHelper>();
    EXPECT_EQ(list->Size().y, 200);
    EXPECT_TRUE(scroll->IsEnabled());

    const RoutineHandle leading = helper->StartRoutine(helper->MakeElementVisible(FindByName("Third"), 0.2f));
    Play(400ms);
    EXPECT_FALSE(scroll->IsEnabled()) << "the list cannot be dragged while it scrolls";
    PlayUntil([&] { return !leading; });
    EXPECT_TRUE(scroll->IsEnabled());
    EXPECT_NEAR(scroll->NormalizedPosition().y, 0, 1e-4);
    helper->ScrollToElement(*FindByName("Second"));
    Play(1s);
    EXPECT_NEAR(scroll->NormalizedPosition().y, 0.4f, 1e-4) << "scrolled by 150 of 250 pixels";
    helper->ScrollToElement(*FindByName("Elsewhere"));
    EXPECT_FALSE(Tween::IsAnyRunning(scroll.Peek()));

    FindByName("Second")->SetActive(false);
    FindByName("Third")->SetActive(false);
    Play(100ms);
    EXPECT_EQ(list->Size().y, 150);
    EXPECT_FALSE(scroll->IsEnabled());
    EXPECT_EQ(scroll->NormalizedPosition().y, 1);
    FindByName("Rows")->Child(1).SetActive(true);
    Play(100ms);
    EXPECT_EQ(list->Size().y, 200);
}

TEST_F(ScenePartsTest, DelayActivateEventFiresOnTimeAndAgainAfterHiding) {
    Show(R"(<object name="Lamp"><StateMachine/><object name="Off"/><object name="On"/></object>
            <object name="Timer"><DelayActivateEvent>
                <eventsToActivate delay="2"><on event="onActivate" target="#Lamp" do="ChangeTo" with="Off"/></eventsToActivate>
                <eventsToActivate delay="1"><on event="onActivate" target="#Lamp" do="ChangeTo" with="On"/></eventsToActivate>
            </DelayActivateEvent></object>)");
    Play(1s);
    EXPECT_TRUE(Exists("Lamp/On"));
    FindByName("Timer")->SetActive(false);
    Play(2s);
    EXPECT_TRUE(Exists("Lamp/On"));
    FindByName("Timer")->SetActive(true);
    Play(2100ms);
    EXPECT_TRUE(Exists("Lamp/Off"));
}

TEST_F(ScenePartsTest, SpriteLoaderSetsSpriteAndTextCanLetTapsThrough) {
    Show(R"(<object name="Tree"><SpriteRenderer/><SpriteLoader sprite="Gameplay/r_21.png" color="#FF0000"/></object>
            <object name="Screen"><Canvas/><DisableTextRaycast/>
                <object name="Go" template="kit/Button"/><object name="Label" size="300,90"><Text text="Go"/></object>
            </object>)");
    const SpriteRenderer& tree = *FindByName("Tree")->Get<SpriteRenderer>();
    EXPECT_EQ(tree.GetSprite().Key(), "Gameplay/r_21.png");
    EXPECT_EQ(tree.GetColor().g, 0);
    EXPECT_FALSE(CanBeTapped(*FindByName("Go")));
    CallOperation(OwnerOfOperation(*FindByName("Screen"), "DisableRaycastTarget"), "DisableRaycastTarget");
    EXPECT_TRUE(CanBeTapped(*FindByName("Go")));
}

TEST_F(ScenePartsTest, PuppetPausesOffscreenAndSameClipDoesNotRestartIt) {
    Files::Write(folder / "content/animations/walker.json",
                 R"({"clips": {"Walk": {"length": 10, "tracks": [{"part": "Leg", "what": "x", "keys": [[0, 0], [10, 1]]}]}}})");
    Show(R"(<object name="Eye"><Camera/></object>
            <object name="Walker"><Puppet motion="walker" startAnimation="Walk"/><SkeletonDisablerOnInvisible/>
                <object name="Leg"><SpriteRenderer sprite="Gameplay/r_21.png"/></object>
            </object>)");
    const auto stride = [this] {
        const float before = FindByName("Leg")->LocalPosition().x;
        FindByName("Walker")->Get<Puppet>()->PlayUnlessPlaying("Walk", true);
        Step();
        return FindByName("Leg")->LocalPosition().x - before;
    };
    Play(2s);
    EXPECT_GT(stride(), 0);
    FindByName("Eye")->SetPosition({100, 0, 0});
    Step();
    EXPECT_EQ(stride(), 0);
    FindByName("Eye")->SetPosition({});
    Step();
    EXPECT_GT(stride(), 0);
}

TEST_F(ScenePartsTest, LayoutRunsOnlyOnChangeAndOneElementFillsRest) {
    Show(R"(<object name="Screen"><Canvas/>
                <object name="Row" size="500,50"><LayoutGroup flow="Horizontal" spacing="10,0"/><LayoutGroupHelper/>
                    <object name="Icon" size="50,50"><LayoutGroupElementHelper/></object>
                    <object name="Name" size="10,50"><LayoutElementResize/></object>
                </object>
            </object>)");
    const Handle<LayoutGroup> row = FindByName("Row")->Get<LayoutGroup>();
    const SceneObject& name = *FindByName("Name");
    EXPECT_EQ(name.Size().x, 440);
    EXPECT_FALSE(row->IsEnabled());
    const float place = name.LocalPosition().x;
    FindByName("Icon")->SetActive(false);
    Step();
    EXPECT_TRUE(row->IsEnabled());
    EXPECT_EQ(name.LocalPosition().x, place - 60);
    Step();
    EXPECT_FALSE(row->IsEnabled());
}
}
