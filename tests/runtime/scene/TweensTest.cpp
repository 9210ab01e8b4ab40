#include "runtime/scene/Scene.h"
#include "runtime/scene/Tweens.h"
#include "tests/support/RunTest.h"

namespace {
using testing::ElementsAre;

struct TweensTest : RunTest {
    SceneObject& walker = Scenes::Make("island").NewObject("walker");
    std::vector<int> reached;
    bool ended = false;
};

TEST_F(TweensTest, FollowPathKeepsSpeedAndReportsEachPoint) {
    FollowPath(walker, {{0, 0}, {1, 0}, {1, 3}}, Speed{2}, [&](int point) { reached.push_back(point); }).OnEnd([&] { ended = true; });
    Play(250ms);
    EXPECT_NEAR(walker.Position().x, 0.5f, 0.05f);
    Play(1s);
    EXPECT_NEAR(walker.Position().y, 1.5f, 0.05f);
    EXPECT_THAT(reached, ElementsAre(0, 1));
    Play(1s);
    EXPECT_EQ(walker.Position(), (Vector3{1, 3}));
    EXPECT_THAT(reached, ElementsAre(0, 1, 2));
    EXPECT_TRUE(ended);
}

TEST_F(TweensTest, ZeroLengthPathEndsOnLaterFrame) {
    FollowPath(walker, {walker.Position()}, Speed{2}, [&](int point) { reached.push_back(point); }).OnEnd([&] { ended = true; });
    EXPECT_FALSE(ended);
    Step();
    Step();
    EXPECT_TRUE(ended);
    EXPECT_THAT(reached, ElementsAre(0));
    ended = false;
    MoveTo(walker, walker.Position(), Speed{3}).OnEnd([&] { ended = true; });
    Step();
    Step();
    EXPECT_TRUE(ended);
}

TEST_F(TweensTest, CurvedPathPassesThroughItsPoints) {
    std::vector<Vector3> at;
    FollowPath(walker, {{0, 0}, {2, 2}, {4, 0}}, 1, [&](int) { at.push_back(walker.Position()); }, PathShape::Curved);
    Play(1100ms);
    ASSERT_EQ(at.size(), 3u);
    EXPECT_LT((at[1] - Vector3{2, 2}).Length(), 0.15f);
    EXPECT_EQ(at[2], (Vector3{4, 0}));
}

TEST_F(TweensTest, JumpRisesAndLandsOnTarget) {
    JumpTo(walker, {2, 0}, 0.3f, 1, 0.5f).Ease(EaseKind::Linear);
    Play(267ms);
    EXPECT_NEAR(walker.Position().x, 1, 0.1f);
    EXPECT_NEAR(walker.Position().y, 0.3f, 0.02f);
    Play(500ms);
    EXPECT_EQ(walker.Position(), (Vector3{2, 0}));
}
}
