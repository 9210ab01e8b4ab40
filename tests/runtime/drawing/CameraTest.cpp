#include "runtime/drawing/Camera.h"
#include "runtime/drawing/Screen.h"
#include "runtime/drawing/SpriteRenderer.h"
#include "runtime/scene/Scene.h"
#include "tests/support/RunTest.h"

namespace {
struct CameraTest : RunTest {
    Scene& island = Scenes::Make("island");
    Camera& camera = island.NewObject("Camera").Add<Camera>();
};

void ExpectNear(Vector2 a, Vector2 b) {
    EXPECT_NEAR(a.x, b.x, 0.01f);
    EXPECT_NEAR(a.y, b.y, 0.01f);
}

TEST_F(CameraTest, WorldAndScreenPointsConvertBothWays) {
    camera.Object().SetPosition({10, -4, -10});
    for (const Vector2Int size : {Vector2Int{1280, 720}, Vector2Int{2400, 1080}, Vector2Int{1280, 960}}) {
        Screen::SetSize(size);
        ExpectNear(camera.WorldToScreen({10, -4}), {float(size.x) / 2, float(size.y) / 2});
        ExpectNear(camera.WorldToScreen({10, -4 + camera.OrthographicSize()}), {float(size.x) / 2, float(size.y)});
        ExpectNear(camera.ScreenToWorld(camera.WorldToScreen({11.5f, -3.25f})).XY(), {11.5f, -3.25f});
    }
}

TEST_F(CameraTest, RestingViewBetweenPixelsDoesNotJitter) {
    Screen::SetSize({1280, 735});
    camera.GetView();
    camera.Object().SetPosition({0.5f, 0.25f});  // the next cell, 24.5 pixels higher
    const Vector2 origin = camera.GetView().origin;
    EXPECT_EQ(camera.GetView().origin, origin);
}

TEST_F(CameraTest, SeesOnlyObjectsInViewAndInOwnScene) {
    SpriteRenderer& tree = island.NewObject("tree").Add<SpriteRenderer>();
    tree.SetSprite("World/cloud");
    EXPECT_TRUE(tree.IsSeen());
    tree.Object().SetPosition({50, 0});
    EXPECT_FALSE(tree.IsSeen());

    SpriteRenderer& card = Scenes::Make("minigame").NewObject("card").Add<SpriteRenderer>();
    card.SetSprite("World/cloud");
    EXPECT_FALSE(card.IsSeen()) << "the camera sees only its own scene";
    Scenes::MakePersistent(card.Object());
    EXPECT_TRUE(card.IsSeen()) << "the active scene's camera sees objects that survive scene changes";
}
}
