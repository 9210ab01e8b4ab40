#include "game/island/CameraController.h"
#include "game/island/ITouchableGridObject.h"
#include "game/island/TouchGridController.h"
#include "game/shell/touch/TouchInputHelper.h"
#include "runtime/scene/Scene.h"
#include "runtime/ui/Canvas.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Pointer.h"
#include "tests/support/RunTest.h"

// A touchable object that counts its taps.
class TestBell : public Component, public ITouchableGridObject {
public:
    void OnClick() override { ++taps; }
    SceneObject& GetSceneObject() const override { return Object(); }
    Vector3 GetRenderPosition() const override { return Object().Position(); }
    int taps = 0;

private:
    DESCRIBE(TestBell, Component)
};
REGISTER(TestBell)

namespace {
class TapTest : public RunTest {
protected:
    TapTest() {
        Scene& scene = Scenes::Make("MAP_1");
        SceneObject& view = scene.NewObject("View");
        view.tag = "MainCamera";
        camera = &view.Add<Camera>();
        view.Add<TouchCamera>().SetBoundary({-5, -3}, {5, 3});
        input = &view.Add<TouchInputHelper>();
        controller = &view.Add<CameraController>();
        scene.NewObject("Taps").Add<TouchGridController>();
        Step();
    }
    TestBell& Hang(Vector2 place) {
        SceneObject& object = Scenes::Active()->NewObject("Bell");
        object.SetPosition(place);
        object.Add<BoxCollider>().SetBox({0, 0.5f}, {1, 1});
        return object.Add<TestBell>();
    }
    void Press(Vector2 world) {
        Pointer::Move(camera->WorldToScreen(world));
        Pointer::Press();
        Step();
    }
    void Release(Vector2 world) {
        Pointer::Move(camera->WorldToScreen(world));
        Pointer::Release();
        Step();
        Step();
    }
    void Tap(Vector2 world) {
        Press(world);
        Release(world);
    }
    Vector2 Looked() const { return camera->Object().Position().XY(); }

    Handle<Camera> camera;
    Handle<TouchInputHelper> input;
    Handle<CameraController> controller;
};
}

TEST_F(TapTest, FrontmostObjectIsTapped) {
    const TestBell& behind = Hang({0, 0.4f});
    const TestBell& inFront = Hang({0, 0});
    Tap({0, 0.7f});
    EXPECT_EQ(inFront.taps, 1);
    EXPECT_EQ(behind.taps, 0);
    Tap({0, 1.2f});
    EXPECT_EQ(behind.taps, 1);
}

TEST_F(TapTest, OnlyShortUncoveredPressOnSameObjectIsTap) {
    const TestBell& bell = Hang({0, 0});
    const TestBell& other = Hang({2, 0});
    Press({0, 0.5f});
    Play(250ms);
    Release({0, 0.5f});
    EXPECT_EQ(bell.taps, 0) << "a long press is not a tap";

    SceneObject& canvas = Scenes::Active()->NewObject("Screen");
    canvas.Add<Canvas>();
    SceneObject& button = Scenes::Active()->NewObject("Button");
    button.SetRect({});
    button.SetParent(&canvas, SceneObject::Keep::LocalPose);
    button.Add<Image>();
    Step();
    Tap({0, 0.3f});
    EXPECT_EQ(bell.taps, 0) << "the object is behind a UI element";
    Destroy(canvas);
    Step();
    Tap({0, 0.3f});
    EXPECT_EQ(bell.taps, 1);

    Press({0, 0.5f});
    Release({2, 0.5f});
    EXPECT_EQ(bell.taps + other.taps, 1) << "released on another object";
}

TEST_F(TapTest, TapWithinOneSlowFrameCounts) {
    const TestBell& bell = Hang({0, 0});
    constexpr double slow = 0.4;
    Pointer::Move(camera->WorldToScreen({0, 0.5f}));
    Pointer::Press();
    Pointer::Release();
    for (int i = 0; i < 3; ++i) Step(slow);
    EXPECT_EQ(bell.taps, 1);

    Pointer::Press();
    Step(slow);
    Pointer::Release();
    Step(slow);
    EXPECT_EQ(bell.taps, 2) << "press and release in different frames";

    Pointer::Press();
    Step(slow);
    Step(slow);
    Pointer::Release();
    Step(slow);
    EXPECT_EQ(bell.taps, 2) << "a long press is not a tap";
}

TEST_F(TapTest, CancelledPressNeitherTapsNorDrags) {
    const TestBell& bell = Hang({0, 0});
    Press({0, 0.5f});
    Pointer::Cancel();
    Step();
    Release({0, 0.5f});  // the release is reported nevertheless
    EXPECT_EQ(bell.taps, 0);

    Press({0, 0.5f});
    Pointer::Cancel();
    Step();
    Pointer::Move(camera->WorldToScreen({2, 0.5f}));
    Play(1s);
    EXPECT_EQ(Looked(), Vector2());
    Tap({0, 0.5f});
    EXPECT_EQ(bell.taps, 1);
}

TEST_F(TapTest, IslandIgnoresTouchUntilAllBlockersAreGone) {
    const TestBell& bell = Hang({0, 0});
    SceneObject& popup = Scenes::Active()->NewObject("Popup");
    SceneObject& lesson = Scenes::Active()->NewObject("Lesson");
    input->SubscribeTouchBlocker(popup);
    input->SubscribeTouchBlocker(popup);
    input->SubscribeTouchBlocker(lesson);
    input->UnsubscribeTouchBlocker(popup);
    Tap({0, 0.5f});
    EXPECT_EQ(bell.taps, 0);
    EXPECT_FALSE(input->GetTouchCamera()->IsEnabled());
    Destroy(lesson);  // without unsubscribing
    Step();
    Tap({0, 0.5f});
    EXPECT_EQ(bell.taps, 1);
    EXPECT_TRUE(input->GetTouchCamera()->IsEnabled());
}

TEST_F(TapTest, TouchIsBlockedWhileCameraMoves) {
    controller->MoveTo(Vector3{3, 1}, 1);
    Play(500ms);
    controller->MoveTo(Vector3{-3, 1}, 1);
    Play(700ms);
    EXPECT_TRUE(input->IsBlocked()) << "the second movement has not ended yet";
    Play(400ms);
    EXPECT_FALSE(input->IsBlocked());
    EXPECT_EQ(Looked(), Vector2(-3, 1));
    controller->MoveTo(Vector3{-3.05f, 1}, 1);
    EXPECT_FALSE(input->IsBlocked()) << "the camera is already there";
}

TEST_F(TapTest, ScrollingStopsAtIslandBounds) {
    for (int i = 0; i < 30; ++i) {
        controller->MoveByDirection({2, 0});
        Step();
    }
    EXPECT_NEAR(Looked().x, 3.5f, 0.01f);
    for (int i = 0; i < 30; ++i) {
        controller->MoveByDirection({1, 0});
        Step();
    }
    EXPECT_EQ(Looked().x, 5);
}
