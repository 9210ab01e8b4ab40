// Fixture for walks: tests that open the popups, panels and tabs of one feature, once in each language, and check how they look:
//
//     SCREENS(Quests) {
//         StartGameAt({.level = 6, .quests = {"q2_09"}, .items = {{"m_21", 12}}});
//         Tap("QuestButton");
//         Picture<"QuestPanel">();
//         Tap("QuestPanel/Panel/Daily");
//         Picture<"QuestPanel">("daily");
//     }
//
// The test fails on a text that does not fit its box, a key shown in place of its text, a text covered by another text or a button, a
// missing sprite, a title that is cut off, a speech that covers the spot it explains, a button outside the screen, an error in the log, and
// more than 20 draw calls. If SCREENS_FOLDER is set, as by tools/screens, pictures are saved there in the size that SCREENS_SIZE names.
#pragma once

#include "tests/support/GameTest.h"

template<std::size_t Length> struct ScreenName {
    constexpr ScreenName(const char (&name)[Length]) { std::copy_n(name, Length, text); }
    char text[Length];
};

class ScreenTest : public GameTest, public testing::WithParamInterface<const char*> {
public:
    // Names of the objects that all walks show, including walks that do not run.
    static std::set<std::string>& Pictured();

protected:
    ScreenTest() : GameTest(GetParam()) {}
    void TearDown() override { EXPECT_THAT(errors, testing::IsEmpty()); }

    // Waits until the object of this name is shown, and for `settling`. Then checks everything below it in three sizes. Popups are named
    // like their class.
    template<ScreenName name> void Picture(std::string_view variant = "", std::chrono::duration<double> settling = 700ms) {
        (void)isListed<name>;
        TakePicture(name.text, variant, settling);
    }
    // Checks a step of a tutorial, and taps its spot to continue.
    template<ScreenName step> void PictureAndTap(std::string_view variant = "") {
        const std::string spot = std::string(step.text) + "/Content/Spot";
        Await(spot);
        Picture<step>(variant);
        Tap(spot);
    }

private:
    template<ScreenName name> static inline const bool isListed = Pictured().insert(name.text).second;
    void TakePicture(const std::string& name, std::string_view variant, std::chrono::duration<double> settling);
    void Resize(Vector2Int size);
};

#define SCREENS(Walk) SCREENS_WITH(ScreenTest, Walk)
// For a walk that needs another fixture, such as WithStore<ScreenTest>.
#define SCREENS_WITH(Fixture, Walk)                                                                                                   \
    using Walk##Screens = Fixture;                                                                                                    \
    INSTANTIATE_TEST_SUITE_P(, Walk##Screens, testing::Values("en", "es"), [](const auto& info) { return std::string(info.param); }); \
    TEST_P(Walk##Screens, In)
