#include "runtime/drawing/Camera.h"
#include "runtime/drawing/Painter.h"
#include "runtime/drawing/Screen.h"
#include "runtime/drawing/SpriteRenderer.h"
#include "runtime/scene/Scene.h"
#include "tests/support/RunTest.h"

namespace {
using testing::ElementsAre;

struct PainterTest : RunTest {
    PainterTest() { island.NewObject("Camera").Add<Camera>(); }

    // Creates a sprite with a unique colour, by which Painted() finds its name.
    SpriteRenderer& Stand(const std::string& name, Vector2 place, SceneObject* parent = nullptr) {
        SceneObject& object = island.NewObject(name);
        if (parent) object.SetParent(parent);
        object.SetPosition(Vector3(place));
        SpriteRenderer& sprite = object.Add<SpriteRenderer>();
        sprite.SetSprite("white");
        names.push_back(name);
        sprite.SetColor({float(names.size()) / 255, 0, 0, 1});
        return sprite;
    }
    std::vector<std::string> Painted() {
        Painter::Paint(list);
        std::vector<std::string> painted;
        for (std::size_t i = 0; i < list.Vertices().size(); i += 4) painted.push_back(names[(list.Vertices()[i].color & 255) - 1]);
        return painted;
    }

    Scene& island = Scenes::Make("island");
    std::vector<std::string> names;
    DrawList list;
};

TEST_F(PainterTest, DrawsBackToFront) {
    Stand("near", {0, -1});
    Stand("far", {0, 2});
    Stand("left", {-2, 1});
    Stand("right", {2, 1});
    Stand("lifted", {0, 3}).SetOrder(20);
    Stand("cloud", {0, 3}).SetLayer(SortingLayer::Foreground);
    Stand("shadow", {0, -3}).SetLayer(SortingLayer::Background);
    EXPECT_THAT(Painted(), ElementsAre("shadow", "far", "left", "right", "near", "lifted", "cloud"));
}

TEST_F(PainterTest, SortingGroupIsDrawnAsOneUnit) {
    SpriteRenderer& house = Stand("house", {0, 0});
    house.Object().Add<SortingGroup>();
    Stand("neighbour", {0, 0.5f});
    Stand("roof", {0, 1}, &house.Object()).SetOrder(1);
    Stand("visitor", {0, -1});
    EXPECT_THAT(Painted(), ElementsAre("neighbour", "house", "roof", "visitor"));
}

TEST_F(PainterTest, SkipsHiddenAndOffScreenSprites) {
    Stand("here", {0, 0});
    Stand("away", {100, 0});
    Stand("hidden", {1, 0}).Object().SetActive(false);
    Stand("gone", {1, 0});
    Destroy(*Scenes::FindObject("gone"));
    EXPECT_THAT(Painted(), ElementsAre("here"));
}

TEST_F(PainterTest, OnlyNewClipRectangleStartsNewDrawCall) {
    const WorldPose pose;
    Painter::Paint(list);
    list.AddRect(pose, {0, 0, 10, 10}, {});
    list.PushClip(pose, {100, 100, 50, 50});
    list.AddRect(pose, {110, 110, 10, 10}, {});
    list.AddRect(pose, {0, 0, 10, 10}, {});  // clipped completely
    list.PushClip(pose, {120, 0, 500, 500});
    list.AddRect(pose, {110, 110, 100, 100}, {});
    list.PopClip();
    list.PopClip();
    list.AddRect(pose, {0, 0, 10, 10}, {});
    ASSERT_EQ(list.Calls().size(), 4u);
    EXPECT_EQ(list.Calls()[1].indexCount, 6u);
    EXPECT_EQ(list.Calls()[1].clip, (DrawList::Area{100, 570, 150, 620}));
    EXPECT_EQ(list.Calls()[2].clip, (DrawList::Area{120, 570, 150, 620})) << "a nested clip is the intersection with the outer one";
    EXPECT_EQ(list.Calls()[3].clip, (DrawList::Area{0, 0, 1280, 720}));
}

TEST_F(PainterTest, BackgroundBecomesClearColorOnlyWhenItCoversFrame) {
    constexpr Color sea{0, 0, 1, 1};
    list.Begin({200, 100});
    list.AddBackground(sea);
    EXPECT_EQ(list.FirstColor(), 0xFFFF0000);
    EXPECT_TRUE(list.Indices().empty());
    const std::pair<const char*, std::function<void()>> cases[] = {
        {"over something", [&] { list.AddRect({}, {0, 0, 50, 50}, {}); }},
        {"while it fades", [&] { list.SetOpacity(0.5f); }},
        {"within a frame", [&] { list.PushClip({}, {0, 0, 50, 50}); }},
    };
    for (const auto& [what, prepare] : cases) {
        list.Begin({200, 100});
        prepare();
        const std::size_t before = list.Indices().size();
        list.AddBackground(sea);
        EXPECT_EQ(list.Indices().size(), before + 6) << what;
    }
}

TEST_F(PainterTest, TrianglesMatchVerticesOfSprite) {
    list.Begin({200, 100});
    list.SetView({{50, 20}, 10});
    const Sprite wave = Sprite::Find("World/wave");
    list.AddSprite(*wave, {}, {1, 2, 4, 3}, {1, 0, 0, 1});
    const DrawList::Corner corners[] = {{{1, 2}, {0, 0}, {1, 0, 0, 1}}, {{5, 2}, {1, 0}, {1, 0, 0, 1}}, {{1, 5}, {0, 1}, {1, 0, 0, 1}}};
    const int triangle[] = {0, 1, 2};
    list.AddTriangles(&*wave, corners, triangle);
    ASSERT_EQ(list.Vertices().size(), 7u);
    for (std::size_t i = 0; i < 3; ++i) {
        const DrawList::Vertex &sprite = list.Vertices()[i], &free = list.Vertices()[4 + i];
        EXPECT_THAT((std::array{free.x, free.y, free.u, free.v}),
                    testing::Pointwise(testing::FloatEq(), std::array{sprite.x, sprite.y, sprite.u, sprite.v}));
        EXPECT_EQ(free.color, sprite.color);
    }
    EXPECT_EQ(list.Indices()[6], 4) << "indices are relative to the call's first vertex";
}
}
