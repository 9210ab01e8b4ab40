// The dice, without the rules of their boards.
#include "game/events/die/BoxVolume.h"
#include "game/events/die/DiceFakeShadow.h"
#include "game/events/die/DiceRoller.h"
#include "game/events/die/DiceSetup.h"
#include "game/events/die/MeshHolder.h"
#include "game/events/die/MeshRenderer.h"
#include "game/events/die/MeshToPlaneCollider.h"
#include "game/events/die/Rotation3D.h"
#include "runtime/base/Device.h"
#include "runtime/drawing/Painter.h"
#include "runtime/drawing/ParticleEffect.h"
#include "runtime/scene/Scene.h"
#include "runtime/scene/Template.h"
#include "tests/support/RunTest.h"

#if __has_feature(address_sanitizer)
#include <sanitizer/lsan_interface.h>
#endif

namespace {
constexpr DiceName bothDice[] = {DiceName::Classic, DiceName::Noel};

MATCHER_P(IsNear, point, "") { return (arg - point).Length() < 0.001f; }

struct DieTest : RunTest {
    DiceRoller& Place(DiceName name) {
        stage = Instantiate(Template::Load(name == DiceName::Classic ? "dice/DiceStage" : "dice/DiceStageNoel"));
        return *DiceSetup::GetInstance(name)->Dice();
    }
    // Rolls the die, and returns the seconds until it lies still.
    double Throw(DiceRoller& die, int face) {
        const int before = landings;
        double seconds = 0;
        die.Roll(face, [this] { ++landings; });
        for (; landings == before && seconds < 20; seconds += 1.0 / 60) Step();
        return seconds;
    }
    static Vector3 Up(const DiceRoller& die) { return FromEuler(die.OriginRotation()) * Vector3{0, 1, 0}; }
    // The face on top, or 0 if the die lies askew.
    static int OnTop(const DiceRoller& die) {
        const Quaternion cube = Rotation3D::Of(*die.Object().Find("Cube"));
        for (int face = 1; face <= 6; ++face)
            if ((cube * (Inverse(DiceRoller::SetDiceFace(face)) * Vector3{0, 1, 0}) - Up(die)).Length() < 0.001f) return face;
        return 0;
    }

    Scene& board = Scenes::Make("board");
    Handle<SceneObject> stage;
    int landings = 0;
};

TEST_F(DieTest, RollEndsOnRequestedFaceInTimeAndNearCentre) {
    for (const DiceName name : bothDice) {
        DiceRoller& die = Place(name);
        for (int seed = 0; seed < 10; ++seed)
            for (int face = 1; face <= 6; ++face) {
                SCOPED_TRACE(testing::Message() << NameOfValue(name) << ", seed " << seed << ", face " << face);
                Random::Seed(std::uint64_t(seed * 6 + face));
                const double seconds = Throw(die, face);
                EXPECT_GT(seconds, 1.5);
                EXPECT_LT(seconds, 4);
                EXPECT_EQ(OnTop(die), face);
                const Vector3 place = die.Object().Position();
                EXPECT_NEAR(Dot(place, Up(die)), 0.55f, 0.03f) << "the die rests on the board";
                EXPECT_LT(std::abs(place.x), 2.2f);
                EXPECT_LT(std::abs(place.y), 1.5f);
                Play(500ms);
                EXPECT_EQ(landings, seed * 6 + face) << "the callback runs once for each throw";
                die.ReturnToOrigin();
                EXPECT_EQ(OnTop(die), 2);
            }
        landings = 0;
    }
    EXPECT_THAT(errors, testing::IsEmpty());
}

TEST_F(DieTest, DieHiddenDuringRollHasLandedWhenShownAgain) {
    DiceRoller& die = Place(DiceName::Classic);
    for (const auto moment : {300ms, 900ms, 1300ms, 1900ms}) {
        landings = 0;
        die.Roll(6, [this] { ++landings; });
        Play(moment);
        stage->SetActive(false);
        Play(5s);
        EXPECT_EQ(landings, 0);
        stage->SetActive(true);
        Play(1s);
        EXPECT_EQ(landings, 1);
        EXPECT_EQ(OnTop(die), 6);
        die.ReturnToOrigin();
    }
    EXPECT_THAT(errors, testing::IsEmpty());
}

TEST_F(DieTest, CancelledRollNeverLands) {
    DiceRoller& die = Place(DiceName::Noel);
    const Vector3 waits = die.Object().Position();
    for (const auto moment : {300ms, 900ms, 1300ms, 2100ms}) {
        die.Roll(4, [] { FAIL(); });
        Play(moment);
        die.ReturnToOrigin();
        Play(5s);
        EXPECT_THAT(die.Object().Position(), IsNear(waits));
    }
    Throw(die, 1);
    EXPECT_EQ(OnTop(die), 1);
}

TEST_F(DieTest, StageDestroyedDuringRollLeavesNothingBehind) {
    for (const auto moment : {300ms, 900ms, 1300ms, 2100ms}) {
        Place(DiceName::Classic).Roll(4, [] { FAIL(); });
        Play(moment);
        Destroy(stage);
        EXPECT_FALSE(DiceSetup::GetInstance(DiceName::Classic));
        Play(3s);
    }
    EXPECT_TRUE(board.Roots().empty());
    EXPECT_THAT(errors, testing::IsEmpty());
#if __has_feature(address_sanitizer)
    EXPECT_EQ(__lsan_do_recoverable_leak_check(), 0);
#endif
}

TEST_F(DieTest, DiceOfTwoBoardsRollIndependently) {
    DiceRoller &ivory = Place(DiceName::Classic), &red = Place(DiceName::Noel);
    red.Roll(3, [this] { ++landings; });
    Throw(ivory, 5);
    Play(1s);
    EXPECT_EQ(landings, 2);
    EXPECT_EQ(OnTop(ivory), 5);
    EXPECT_EQ(OnTop(red), 3);
}

TEST_F(DieTest, FirstBounceRaisesDustAndShadowLiesOnBoard) {
    DiceRoller& die = Place(DiceName::Classic);
    const Handle<ParticleEffect> dust = die.Object().Find("Dust")->Get<ParticleEffect>();
    for (int seed = 0; seed < 10; ++seed) {
        Random::Seed(std::uint64_t(seed));
        die.Roll(5, {});
        Play(1020ms);
        EXPECT_FALSE(dust->IsAlive()) << "no dust while the die is in the air";
        for (float height = 10; Dot(die.Object().Position(), Up(die)) < height; Step()) height = Dot(die.Object().Position(), Up(die));
        EXPECT_TRUE(dust->IsAlive()) << "dust after the first bounce";
        Play(3s);
    }
    die.Roll(5, {});
    Play(1300ms);

    const SceneObject& shadow = *stage->Find("Shadow");
    for (const Vector3& corner : shadow.Get<MeshHolder>()->GetMesh().vertices)
        ASSERT_NEAR(Dot(Rotation3D::ToWorld(shadow, corner), Up(die)), 0, 0.001f);
    const DiceFakeShadow& cast = *shadow.Get<DiceFakeShadow>();
    const Vector3 onBoard = Rotation3D::Of(*stage->Find("Plane")) * Vector3{1, 0, -2};
    EXPECT_THAT(cast.ProjectPointOntoPlane(onBoard), IsNear(onBoard));
    EXPECT_THAT(cast.ProjectPointOntoPlane(onBoard + Up(die)), IsNear(onBoard));
}

TEST_F(DieTest, PathIsDrawnOnlyOnDeveloperDevice) {
    const auto redBalls = [] {
        DrawList list;
        Painter::Paint(list);
        return std::ranges::count(list.Vertices(), 0xFF0000FFu, &DrawList::Vertex::color) / 4;
    };
    Throw(Place(DiceName::Classic), 3);
    EXPECT_EQ(redBalls(), 0);
    Destroy(stage);

    Files::Write(folder / "content/settings.json", R"({"developerDevice":")" + Device::Id() + R"("})");
    Content::SetFolders({folder / "content", "content", Paths::GeneratedContent()});
    Throw(Place(DiceName::Classic), 3);
    EXPECT_GT(redBalls(), 100);
}

TEST_F(DieTest, EachBoardTriangleBecomesThinSlab) {
    SceneObject& object = board.NewObject("board");
    object.SetPosition({3, 0, 0});
    object.Add<MeshRenderer>();
    Mesh square;
    square.vertices = {{0, 0, 0}, {0, 0, 1}, {1, 0, 1}, {1, 0, 0}};
    square.triangles = {0, 1, 2, 0, 2, 3};
    object.Add<MeshHolder>().SetMesh(square);
    object.Add<MeshToPlaneCollider>().GenerateCollider();
    object.Get<MeshToPlaneCollider>()->GenerateCollider();  // the second call replaces the colliders of the first
    Step();
    ASSERT_EQ(object.Children().size(), 2u);
    EXPECT_EQ(object.Child(1).name, "Triangle_2");
    EXPECT_TRUE(object.Child(1).Get<ConvexCollider>());
    const Mesh& slab = object.Child(0).Get<MeshHolder>()->GetMesh();
    EXPECT_EQ(slab.triangles.size(), 24u);
    ASSERT_EQ(slab.vertices.size(), 6u);
    EXPECT_THAT(Rotation3D::ToWorld(object.Child(0), slab.vertices[1]), IsNear(Vector3{3, 0, 1}));
    EXPECT_THAT(Rotation3D::ToWorld(object.Child(0), slab.vertices[4]), IsNear(Vector3{3, 0.1f, 1}));

    EXPECT_FALSE(MeshToPlaneCollider::ExtrudeMesh({}, 1));
    EXPECT_THAT(errors, testing::ElementsAre("Mesh does not contain any vertices or triangles."));
}

TEST(Math3DTest, AnglesSurviveConversionToQuaternionAndBack) {
    for (const Vector3 angles : {Vector3{-42, 31, 17}, {90, 40, 0}, {-90, 0, 25}, {10, 179, -120}, {180, 0, 0}}) {
        const Quaternion turn = FromEuler(angles), again = FromEuler(ToEuler(turn));
        for (const Vector3 axis : {Vector3{1, 0, 0}, {0, 1, 0}, {0, 0, 1}}) EXPECT_THAT(again * axis, IsNear(turn * axis));
    }
}
}
