// A walk to the popups, panels and tabs of one feature, played like any GameTest, once in each language:
//
//     SCREENS(Quests) {
//         StartGameAt({.level = 6, .quests = {"q2_09"}, .items = {{"m_21", 12}}});
//         Tap("QuestButton");
//         Picture<"QuestPanel">();
//         Tap("QuestPanel/Panel/Daily");
//         Picture<"QuestPanel">("daily");
//     }
//
// The test fails on a text that does not fit its box, a key in place of its text, words on which others or a button lie, a missing
// picture, a title that is cut off, a speech over what is lit, a button outside the screen, an error in the log, more than 20 draw calls.
// With SCREENS_FOLDER set, as tools/screens does, the pictures are written there, in the size that SCREENS_SIZE names.
#pragma once

#include "tests/support/GameTest.h"

template<std::size_t Length> struct ScreenName {
    constexpr ScreenName(const char (&name)[Length]) { std::copy_n(name, Length, text); }
    char text[Length];
};

class ScreenTest : public GameTest, public testing::WithParamInterface<const char*> {
public:
    // Of all walks, whether they are taken or not.
    static std::set<std::string>& Pictured();

protected:
    ScreenTest() : GameTest(GetParam()) {}
    void TearDown() override { EXPECT_THAT(errors, testing::IsEmpty()); }

    // Waits until the object of that name is shown and a moment more, then examines all that is below it, in three sizes.
    // A popup is named like its class.
    template<ScreenName name> void Picture(std::string_view variant = "", std::chrono::duration<double> settling = 700ms) {
        (void)isListed<name>;
        TakePicture(name.text, variant, settling);
    }
    // A step of a lesson, which then goes on.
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
// For a walk that needs more, such as WithStore<ScreenTest>.
#define SCREENS_WITH(Fixture, Walk)                                                                                                   \
    using Walk##Screens = Fixture;                                                                                                    \
    INSTANTIATE_TEST_SUITE_P(, Walk##Screens, testing::Values("en", "es"), [](const auto& info) { return std::string(info.param); }); \
    TEST_P(Walk##Screens, In)
