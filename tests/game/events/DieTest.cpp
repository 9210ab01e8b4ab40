#include "game/events/die/Attitude.h"
#include "game/events/die/DiceRoller.h"
#include "game/events/die/DiceSetup.h"
#include "runtime/scene/Scene.h"
#include "runtime/scene/Template.h"
#include "tests/support/RunTest.h"

namespace {
struct DieTest : RunTest {
    DiceRoller& Place(DiceName name) {
        stages[name] = Instantiate(Template::Load(name == DiceName::Classic ? "dice/DiceStage" : "dice/DiceStageNoel"));
        return *DiceSetup::GetInstance(name)->Dice();
    }
    // The face that points away from the board.
    static int OnTop(const DiceRoller& die) {
        const Vector3 up = FromAngles(die.OriginRotation()) * Vector3{0, 1, 0};
        const Quaternion cube = Attitude::Of(*die.Object().Find("Cube"));
        for (int face = 1; face <= 6; ++face)
            if (Dot(cube * (Inverse(DiceRoller::SetDiceFace(face)) * Vector3{0, 1, 0}), up) > 0.999f) return face;
        return 0;
    }

    Scene& board = Scenes::Make("board");
    std::map<DiceName, Handle<SceneObject>> stages;
};

TEST_F(DieTest, EveryFaceEndsOnTopInSaneTime) {
    for (const DiceName name : {DiceName::Classic, DiceName::Noel}) {
        DiceRoller& die = Place(name);
        for (int seed = 0; seed < 5; ++seed)
            for (int face = 1; face <= 6; ++face) {
                Random::Seed(std::uint64_t(seed * 6 + face));
                int landings = 0;
                double seconds = 0;
                die.Roll(face, [&] { ++landings; });
                for (; landings == 0 && seconds < 10; seconds += 1.0 / 60) Step();
                EXPECT_EQ(OnTop(die), face);
                Play(500ms);
                EXPECT_EQ(landings, 1);
                die.ReturnToOrigin();
            }
    }
    EXPECT_THAT(errors, testing::IsEmpty());
}
}
