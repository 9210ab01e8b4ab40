/*
 * Carries out the check behind Picture, and tests that no popup goes without a picture. A check
 * waits for the object, saves an image if a folder is set, looks for flaws in three sizes and
 * counts draw calls. The names are collected before any test runs, through a static member in the
 * header, and the last test compares them with all component types that derive from Popup.
 */
#include "tests/screens/ScreenTest.h"

#include "game/shell/popups/Popup.h"
#include "runtime/app/Options.h"
#include "runtime/drawing/Painter.h"
#include "runtime/drawing/Renderer.h"
#include "runtime/drawing/Screen.h"
#include "tests/screens/Flaws.h"

namespace {
constexpr Vector2Int sizes[] = {{2400, 1080}, {1280, 960}, {1280, 720}};  // the test continues in the last size

// Reads SCREENS_SIZE as if it were given as --size. If the variable is unset, getenv returns null
// and the default size of Options applies.
Vector2Int PictureSize() {
    const char* const arguments[] = {"--size", std::getenv("SCREENS_SIZE")};
    return arguments[1] ? Options::Parse(arguments).size : Options().size;
}
}

// The set is local to the function because it is filled while static variables of several files
// are initialised, in no fixed order. It is created on the first call, whichever comes first.
std::set<std::string>& ScreenTest::Pictured() {
    static std::set<std::string> names;
    return names;
}

// The title joins name and variant, with each slash replaced: Port/Content becomes Port-Content.
// QuestPanel with the variant done in the walk QuestsZone is saved as
// QuestsZone.QuestPanel-done.png.
void ScreenTest::TakePicture(const std::string& name, std::string_view variant, std::chrono::duration<double> settling) {
    AwaitThat([&] { return Exists(name); }, name);
    Play(settling);
    // A failed ASSERT leaves this function only, so the walk itself goes on.
    ASSERT_EQ(Strings::CurrentLanguage(), GetParam());
    const std::string title = ReplaceAll(name, "/", "-") + (variant.empty() ? "" : "-" + std::string(variant));
    if (const char* target = std::getenv("SCREENS_FOLDER")) {
        const std::string walk = ReplaceAll(testing::UnitTest::GetInstance()->current_test_suite()->name(), "Screens", "");
        Resize(PictureSize());
        std::filesystem::create_directories(target);
        Renderer::SavePicture(std::filesystem::path(target) / (walk + "." + title + ".png"));
    }
    // A flaw found in several sizes is reported once, with the first size that shows it.
    std::set<std::string> reported;
    for (const Vector2Int size : sizes) {
        Resize(size);
        // Checked again for each size, because Resize steps frames in which the object may go
        // away, and the result of FindByName is dereferenced next.
        ASSERT_TRUE(Exists(name)) << title << " disappeared before it was checked";
        for (const std::string& flaw : FlawsBelow(*FindByName(name)))
            if (reported.insert(flaw).second) ADD_FAILURE() << title << " at " << size.x << "x" << size.y << ": " << flaw;
    }
    // Counted once, in the last size of the list. 20 calls pass and 21 fail.
    DrawList list;
    Painter::Paint(list);
    EXPECT_LE(list.Calls().size(), 20u) << title << " needs too many draw calls";
}

// Steps several frames, because nested layouts need them. Practically no time passes.
void ScreenTest::Resize(Vector2Int size) {
    Screen::SetSize(size);
    for (int frame = 0; frame < 3; ++frame) Step(1e-6);
}

using PopupsTest = RunTest;

// Popups with a template for each event are listed as "<class>_<event>".
TEST_F(PopupsTest, EveryPopupHasAScreen) {
    const auto isPictured = [](const std::string& name) {
        return std::ranges::any_of(ScreenTest::Pictured(),
                                   [&](const std::string& known) { return known == name || known.starts_with(name + "_"); });
    };
    for (const std::string_view name : ComponentType::Names()) {
        // A sample of each type is created only to ask whether it is a Popup, and is freed at the
        // end of the pass.
        const std::unique_ptr<Component> sample(ComponentType::Find(name)->Create());
        if (dynamic_cast<Popup*>(sample.get()))
            EXPECT_TRUE(isPictured(std::string(name))) << "no test in tests/screens has Picture<\"" << name << "\">()";
    }
}
