#include "runtime/ui/TouchCamera.h"

#include "runtime/scene/Scene.h"
#include "runtime/ui/Pointer.h"
#include "tests/support/RunTest.h"

namespace {
struct TouchCameraTest : RunTest {
    TouchCameraTest() {
        touch.SetBoundary({-5, -3}, {5, 3});
        Step();
    }
    void Drag(Vector2 from, Vector2 to, int frames) {
        Pointer::Move(from);
        Pointer::Press();
        Step();
        for (int i = 1; i <= frames; ++i) {
            Pointer::Move(from + (to - from) * (float(i) / float(frames)));
            Step();
        }
    }
    Vector2 Place() const { return camera.Object().Position().XY(); }

    Camera& camera = Scenes::Make("island").NewObject("Camera").Add<Camera>();
    TouchCamera& touch = camera.Object().Add<TouchCamera>();
};

TEST_F(TouchCameraTest, IslandFollowsFingerAndGlidesAfterRelease) {
    const Vector3 tree = camera.ScreenToWorld({640, 360});
    Drag({640, 360}, {450, 300}, 10);
    EXPECT_NEAR(camera.WorldToScreen(tree).x, 450, 0.5f);
    EXPECT_NEAR(camera.WorldToScreen(tree).y, 300, 0.5f);
    const Vector2 before = Place();
    Pointer::Release();
    Play(2s);
    EXPECT_GT(Place().x, before.x + 0.1f);
    const Vector2 rest = Place();
    Play(1s);
    EXPECT_EQ(Place(), rest);
}

TEST_F(TouchCameraTest, RestingFingerBetweenPixelsDoesNotMoveIsland) {
    for (const float part : {0.25f, 0.5f, 0.75f}) {
        Drag({640, 360}, {600 + part, 340 + part}, 5);
        const Vector2 place = Place(), shown = camera.WorldToScreen({});
        for (int frame = 0; frame < 5; ++frame, Step()) {
            EXPECT_NEAR((Place() - place).Length(), 0, 1e-4f) << part;
            EXPECT_EQ(camera.WorldToScreen({}), shown) << part;
        }
        Pointer::Release();
        Play(2s);
    }
}

TEST_F(TouchCameraTest, FlickMovesIslandAtAnyFrameRate) {
    for (const double pictures : {5, 15, 60, 144}) {
        touch.MoveTo({});
        Pointer::Move({640, 360});
        Pointer::Press();
        Step(1 / pictures);
        for (double time = 0; time < 0.15; time += 1 / pictures) {
            Pointer::Move({640 - 1000 * float(std::min(time + 1 / pictures, 0.2)), 360});
            if (time + 1 / pictures >= 0.15) Pointer::Release();
            Step(1 / pictures);
        }
        Play(2s);
        EXPECT_GT(Place().x, 2) << pictures;
        EXPECT_LT(Place().x, 5) << pictures;
    }
}

TEST_F(TouchCameraTest, ShakyTapDoesNotMakeIslandGlide) {
    for (const int frames : {1, 3, 6}) {
        Drag({640, 360}, {644, 360}, frames);
        Pointer::Release();
        Play(1s);
    }
    EXPECT_NEAR(camera.WorldToScreen({}).x, 640 + 3 * 4, 1) << "the island must not glide away from a second tap";
}

TEST_F(TouchCameraTest, CameraStaysWithinBoundary) {
    for (int i = 0; i < 5; ++i) {
        Drag({1200, 100}, {100, 700}, 3);
        Pointer::Release();
        Step();
    }
    EXPECT_EQ(Place(), (Vector2{5, -3}));
}

TEST_F(TouchCameraTest, WheelZoomsTowardPointer) {
    Pointer::Move({900, 500});
    Step();
    const Vector3 tree = camera.ScreenToWorld({900, 500});
    Pointer::Turn(2);
    Step();
    EXPECT_LT(touch.Zoom(), 3.75f);
    EXPECT_NEAR(camera.WorldToScreen(tree).x, 900, 0.5f);
    Pointer::Turn(-100);
    Step();
    EXPECT_EQ(touch.Zoom(), 7);
}

TEST_F(TouchCameraTest, DisabledCameraIgnoresDrag) {
    Drag({640, 360}, {450, 300}, 2);
    touch.SetEnabled(false);
    const Vector2 place = Place();
    Pointer::Move({100, 100});
    Play(1s);
    EXPECT_EQ(Place(), place);
    touch.SetEnabled(true);
    Play(1s);
    EXPECT_EQ(Place(), place) << "a finger that was down before does not move the camera";
}
}
