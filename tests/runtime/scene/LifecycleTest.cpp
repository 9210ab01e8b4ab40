#include "runtime/scene/Scene.h"
#include "runtime/scene/Singleton.h"
#include "tests/support/RunTest.h"

namespace {
using testing::ElementsAre;

std::vector<std::string> story;

class Diary : public Component {
public:
    void OnCreated() override { Write("created"); }
    void OnEnabled() override { Write("enabled"); }
    void OnFirstFrame() override { Write("first"); }
    void OnFrame() override { Write("frame"); }
    void OnLateFrame() override { Write("late"); }
    void OnDisabled() override { Write("disabled"); }
    void OnDestroyed() override { Write("destroyed"); }
    void Write(const std::string& what) { story.push_back(Object().name + " " + what); }

    Routine Wait() {
        co_await NextFrame();
        Write("waited");
    }
    DESCRIBE(Diary, Component)
};
REGISTER(Diary)

Event<>* news = nullptr;

class Listener : public Component {
public:
    void OnEnabled() override { news->SubscribeWhileEnabled(this, &Listener::OnNews); }
    void OnNews() { story.push_back(Object().name + " heard"); }
    DESCRIBE(Listener, Component)
};
REGISTER(Listener)

class Opener : public Component {
public:
    Handle<SceneObject> door;
    void OnFrame() override { door->SetActive(true); }
    DESCRIBE(Opener, Component, door)
};
REGISTER(Opener)

class Early : public Diary, public Singleton<Early> {
public:
    static constexpr int creationOrder = -10;
    void OnCreated() override {
        Register(this);
        Diary::OnCreated();
    }
    DESCRIBE(Early, Diary)
};
REGISTER(Early)

struct LifecycleTest : RunTest {
    LifecycleTest() { story.clear(); }
    std::vector<std::string> Told() { return std::exchange(story, {}); }
};

TEST_F(LifecycleTest, CallbacksRunInOrderAndDestroyTakesEffectAtEndOfFrame) {
    SceneObject& hut = Scenes::Make("island").NewObject("hut");
    Handle<Diary> diary = &hut.Add<Diary>();
    EXPECT_THAT(Told(), ElementsAre("hut created", "hut enabled"));
    Step();
    EXPECT_THAT(Told(), ElementsAre("hut first", "hut frame", "hut late"));
    const auto answer = IfAlive(diary.Peek(), [&](const std::string& what) { diary->Write(what); });
    answer("answered");
    EXPECT_THAT(Told(), ElementsAre("hut answered"));
    Destroy(hut);
    EXPECT_FALSE(diary);
    EXPECT_THROW(diary->Write("x"), DeadHandleError);
    answer("answered too late");
    EXPECT_THAT(Told(), ElementsAre());
    Step();
    EXPECT_THAT(Told(), ElementsAre("hut disabled", "hut destroyed"));
}

TEST_F(LifecycleTest, HidingEndsRoutinesButNotDelayedCalls) {
    SceneObject& yard = Scenes::Make("island").NewObject("yard");
    auto* hut = new SceneObject("hut");
    hut->SetParent(&yard);
    Diary& diary = hut->Add<Diary>();
    diary.InvokeUnique("later", 0.1, [&] { diary.Write("invoked"); });
    diary.StartRoutine(diary.Wait());
    Told();
    yard.SetActive(false);
    EXPECT_FALSE(diary.StartRoutine(diary.Wait()));
    Step(0.2);
    yard.SetActive(true);
    EXPECT_THAT(Told(), ElementsAre("hut disabled", "hut invoked", "hut enabled"));
}

TEST_F(LifecycleTest, DestroyEndsRoutinesInSameFrame) {
    SceneObject& hut = Scenes::Make("island").NewObject("hut");
    Diary& diary = hut.Add<Diary>();
    diary.StartRoutine(diary.Wait());
    Told();
    Destroy(hut);
    Step();
    EXPECT_THAT(Told(), ElementsAre("hut disabled", "hut destroyed"));
}

TEST_F(LifecycleTest, ListenerPausesWhileHiddenAndIsRemovedWhenDestroyed) {
    Event<> shout;
    news = &shout;
    SceneObject& hut = Scenes::Make("island").NewObject("hut");
    Listener& listener = hut.Add<Listener>();
    shout();
    hut.SetActive(false);
    shout();
    listener.EndOnDisable(shout.Listen([] { story.push_back("never"); }));  // ends at once, because the object is already hidden
    shout();
    hut.SetActive(true);
    shout();
    EXPECT_THAT(Told(), ElementsAre("hut heard", "hut heard"));
    Destroy(hut);
    Step();
    EXPECT_EQ(shout.Count(), 0);
}

TEST_F(LifecycleTest, NeverActiveObjectGetsNoCallbacks) {
    SceneObject& hut = Scenes::Make("island").NewObject("hut");
    hut.SetActive(false);
    hut.Add<Diary>();
    Destroy(hut);
    Step();
    EXPECT_TRUE(story.empty());
}

TEST_F(LifecycleTest, SceneCreatesAllThenEnablesAllInCreationOrder) {
    auto* hut = new SceneObject("hut");
    hut->Add<Diary>();
    auto* grid = new SceneObject("grid");
    grid->Add<Early>();
    Scenes::Make("island").Adopt({hut, grid});
    EXPECT_THAT(Told(), ElementsAre("grid created", "hut created", "grid enabled", "hut enabled"));
    EXPECT_EQ(Early::Instance().Peek(), grid->Get<Early>().Peek());
    Destroy(*grid);
    EXPECT_FALSE(Early::Instance());
}

TEST_F(LifecycleTest, ObjectShownAgainByAnotherOnFrameActsOncePerFrame) {
    SceneObject& door = Scenes::Make("island").NewObject("door");
    door.Add<Diary>();
    Scenes::Active()->NewObject("opener").Add<Opener>().door = &door;
    Step();
    door.SetActive(false);
    Step();
    Told();
    Step();
    EXPECT_THAT(Told(), ElementsAre("door frame", "door late"));
}

TEST_F(LifecycleTest, FailingCallbackIsLoggedAndFrameContinues) {
    SceneObject& hut = Scenes::Make("island").NewObject("hut");
    Handle<SceneObject> nothing;
    hut.Add<Diary>().DelayInvoke([=] { nothing->SetActive(true); });
    Step();
    EXPECT_THAT(errors, ElementsAre(testing::HasSubstr("used an empty handle to SceneObject")));
}

TEST_F(LifecycleTest, ChildPoseFollowsParent) {
    SceneObject& boat = Scenes::Make("island").NewObject("boat");
    auto* mast = new SceneObject("mast");
    mast->SetParent(&boat, SceneObject::Keep::LocalPose);
    mast->SetLocalPosition({1, 0, 0});
    boat.SetLocalPosition({10, 5, 0});
    boat.SetLocalAngle(90);
    boat.SetLocalScale(2);
    EXPECT_NEAR(mast->Position().x, 10, 1e-5);
    EXPECT_NEAR(mast->Position().y, 7, 1e-5);
    mast->SetParent(nullptr);
    EXPECT_NEAR(mast->LocalPosition().y, 7, 1e-5);
    EXPECT_NEAR(mast->LocalAngle(), 90, 1e-4);
    EXPECT_NEAR(mast->LocalScale().x, 2, 1e-5);
}

TEST_F(LifecycleTest, RectFollowsAnchors) {
    SceneObject& screen = Scenes::Make("island").NewObject("screen");
    screen.SetRect({.size = {1280, 720}});
    auto* bar = new SceneObject("bar");
    bar->SetParent(&screen, SceneObject::Keep::LocalPose);
    bar->SetRect({.anchorMin = {0, 1}, .anchorMax = {1, 1}, .pivot = {0.5f, 1}, .position = {0, -10}, .size = {-100, 50}});
    EXPECT_EQ(bar->Size(), (Vector2{1180, 50}));
    EXPECT_EQ(bar->Position(), (Vector3{0, 350, 0}));
    screen.SetSize({800, 600});
    EXPECT_EQ(bar->Size(), (Vector2{700, 50}));
    EXPECT_EQ(bar->Position(), (Vector3{0, 290, 0}));
    bar->SetPosition({5, 280, 0});
    EXPECT_EQ(bar->GetRect().position, (Vector2{5, -20}));
}
}

TEST(ComponentTypeTest, DuplicateComponentNameIsRejected) {
    const auto another = []() -> const ComponentType& { return *ComponentType::Find("Camera"); };
    EXPECT_THROW(ComponentType::Add("Camera", another), WrongValueError);
}
