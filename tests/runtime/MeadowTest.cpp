// Tests all parts of the runtime together, in the scene "Meadow" from tests/content.
#include "runtime/app/Script.h"
#include "runtime/base/Strings.h"
#include "runtime/drawing/Painter.h"
#include "runtime/scene/Scene.h"
#include "runtime/scene/Visual.h"
#include "tests/support/FingerTest.h"

namespace {
struct MeadowTest : FingerTest {
    MeadowTest() {
        Strings::Select("en");
        Load();
    }
    void Load() {
        Scenes::Load("Meadow");
        Play(200ms);
    }
    void Tap(std::string_view name) { TapAt(ScreenPointOf(*FindByName(name))); }
    bool IsShown(std::string_view name) { return FindByName(name) && FindByName(name)->IsActive(); }
};

TEST_F(MeadowTest, PopupOpensScrollsSwitchesLanguageAndCloses) {
    EXPECT_FALSE(IsShown("Popups/Workshop"));
    Tap("Open");
    Play(500ms);
    EXPECT_TRUE(IsShown("Popups/Workshop"));
    EXPECT_EQ(ShownTextOf(*FindByName("Panel/Title")), "Workshop");
    Strings::Select("es");
    EXPECT_EQ(ShownTextOf(*FindByName("Panel/Title")), "Taller");

    const float before = FindByName("Card7")->Position().y;
    Drag({640, 300}, {640, 400});
    EXPECT_GT(FindByName("Card7")->Position().y, before + 80);

    Tap("Panel/Close");
    EXPECT_FALSE(IsShown("Popups/Workshop"));
    EXPECT_THAT(errors, testing::IsEmpty());
}

TEST_F(MeadowTest, TappedCloudFades) {
    const auto alpha = [&] { return FindByName("Cloud4")->Get<Visual>()->GetColor().a; };
    EXPECT_EQ(alpha(), 1);
    Tap("Cloud4");
    Play(600ms);
    EXPECT_EQ(alpha(), 0);
}

TEST_F(MeadowTest, ThousandRandomInputsCauseNoErrors) {
    DrawList list;
    for (int i = 0; i < 1000; ++i) {
        const Vector2 point{Random::Range(0.0f, 1280.0f), Random::Range(0.0f, 720.0f)};
        switch (Random::Range(0, 8)) {
            case 0: Pointer::Press(); break;
            case 1: Pointer::Release(); break;
            case 2: Pointer::Turn(Random::Range(-3.0f, 3.0f)); break;
            case 3: TapAt(point); break;
            case 4:
            case 5: {
                const auto sprites = Scenes::FindAll<Drawable>(true);
                if (sprites.empty()) break;
                SceneObject& object = Random::Pick(sprites)->Object();
                if (Random::Range(0, 3) == 0) Destroy(object, Random::Range(0.0f, 0.1f));
                else object.SetActive(!object.IsActiveSelf());
                break;
            }
            case 6:
                if (i % 10 == 0) Scenes::Load("Meadow", Random::Range(0, 3) ? Scenes::Mode::Single : Scenes::Mode::Additive);
                break;
            default: Pointer::Move(point);
        }
        Step();
        if (i % 20 == 0) Painter::Paint(list);
    }
    EXPECT_THAT(errors, testing::IsEmpty());
}
}
