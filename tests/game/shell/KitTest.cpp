#include "game/save/TimeManager.h"
#include "game/shell/interface/ShapedTexts.h"
#include "game/shell/kit/PriceButton.h"
#include "game/shell/kit/RewardRow.h"
#include "game/shell/kit/TimeLeft.h"
#include "runtime/ui/Button.h"
#include "tests/support/GameTest.h"

namespace {
struct KitTest : GameTest {
    // Loads a scene with these objects on one canvas.
    void Show(const std::string& objects) {
        Content::SetFolders({folder / "content", "content", Paths::GeneratedContent()});
        Files::Write(folder / "content/scenes/Kit.xml", "<scene><object name=\"Screen\"><Canvas/>" + objects + "</object></scene>");
        Scenes::Load("Kit");
        Play(100ms);
    }
    template<class T> static T& On(std::string_view name) { return *FindByName(name)->Get<T>(); }
};

TEST_F(KitTest, TapOnTabSelectsItAndShowsItsPage) {
    Show(R"(<object name="Tabs" size="400,60"><LayoutGroup flow="Horizontal"/><TabBar pages="#Pages"/>
                <object name="First" template="kit/Tab"/><object name="Second" template="kit/Tab"/></object>
            <object name="Pages"><StateMachine/><object name="Houses"/><object name="Animals"/></object>)");
    EXPECT_TRUE(Exists("First/Chosen"));
    Tap("Second");
    EXPECT_TRUE(Exists("Pages/Animals"));
    EXPECT_FALSE(Exists("Pages/Houses"));
    EXPECT_TRUE(Exists("Second/Chosen"));
    EXPECT_FALSE(Exists("First/Chosen"));
}

TEST_F(KitTest, GemPriceButtonIgnoresHastyTapsAndSwipes) {
    Show(R"(<object name="Give" template="kit/Button" position="-300,0"/>
            <object name="Buy" template="kit/PriceButton"/><object name="Spin" template="kit/PriceButton" position="300,0"/>)");
    std::string clicks;
    const Subscription clicked = Button::onAnyClick->Listen([&](const Button& button) { clicks += button.Object().name + " "; });
    const auto tapAll = [&] {
        clicks.clear();
        for (const char* name : {"Give", "Buy", "Buy", "Spin"}) TapAt(PlaceToTap(name));
        return clicks;
    };
    On<PriceButton>("Buy").Show("ss_001", 12);
    EXPECT_EQ(tapAll(), "Give ") << "the prices have just appeared";
    Play(1s);
    EXPECT_EQ(tapAll(), "Give Buy Spin ") << "a double tap counts once, and taps in different places all count";
    Play(1s);
    TapAt(PlaceToTap("Buy"));
    Play(330ms);
    TapAt(PlaceToTap("Buy"));
    EXPECT_EQ(clicks, "Give Buy Spin Buy ") << "a slow double tap counts once, too";
    Play(1s);
    Drag(PlaceToTap("Buy"), PlaceToTap("Buy") + Vector2{50, 0});
    EXPECT_EQ(clicks, "Give Buy Spin Buy ");
    On<PriceButton>("Buy").Show("ss_000", 12);
    EXPECT_EQ(tapAll(), "Give Buy Buy Spin ");
}

TEST_F(KitTest, GemPriceButtonCountsFastSeparateTaps) {
    Show(R"(<object name="Buy" template="kit/PriceButton"/>)");
    On<PriceButton>("Buy").Show("ss_001", 12);
    Play(500ms);
    int clicks = 0;
    const Subscription clicked = Button::onAnyClick->Listen([&](const Button&) { ++clicks; });
    for (int tap = 0; tap < 5; ++tap) {  // one every 0.55 seconds
        HoldAt(PlaceToTap("Buy"), 100ms);
        Play(400ms);
    }
    EXPECT_EQ(clicks, 5);
}

// The player may go on tapping the place where something else was before.
TEST_F(KitTest, GemPriceUnderPointerCountsNoTapUntilItCanBeNoticed) {
    Show(R"(<object name="Buy" template="kit/PriceButton"/><object name="Cover" template="kit/Button"/>)");
    On<PriceButton>("Buy").Show("ss_001", 12);
    const Vector2 finger = PlaceToTap("Buy");
    int clicks = 0;
    const Subscription clicked = Button::onAnyClick->Listen([&](const Button&) { ++clicks; });
    for (const bool isCovered : {false, true}) {  // if not, the price appears at the first tap
        for (const auto pause : {600ms, 1300ms, 1600ms}) {
            for (const char* name : {"Buy", "Cover"}) FindByName(name)->SetActive(isCovered);
            Play(2s);
            TapAt(finger);
            FindByName("Buy")->SetActive(true);
            FindByName("Cover")->SetActive(false);
            Play(pause);
            clicks = 0;
            TapAt(finger);
            EXPECT_EQ(clicks, pause > 1500ms) << isCovered << " after " << pause.count() << " ms";
        }
    }
}

// As when the energy tab opens by itself. The first of the two taps comes too early to count.
TEST_F(KitTest, GemPriceThatOpensByItselfIgnoresDoubleTap) {
    for (const auto pause : {150ms, 300ms, 500ms}) {
        TapAt({100, 100});
        Show(R"(<object name="Buy" template="kit/PriceButton"/>)");
        On<PriceButton>("Buy").Show("ss_001", 12);
        int clicks = 0;
        const Subscription clicked = Button::onAnyClick->Listen([&](const Button&) { ++clicks; });
        Play(350ms);
        TapAt(PlaceToTap("Buy"));
        Play(pause);
        TapAt(PlaceToTap("Buy"));
        EXPECT_EQ(clicks, pause == 500ms) << "after " << pause.count() << " ms";
    }
}

TEST_F(KitTest, DoubleTapOnGlidingListPaysNoGemPrice) {
    Show(R"(<object name="List" size="300,200"><Mask/><ScrollView content="#Buy"/>
                <object name="Buy" template="kit/PriceButton" anchors="top-stretch" size="0,3000"/></object>)");
    On<PriceButton>("Buy").Show("ss_001", 12);
    int clicks = 0;
    const Subscription clicked = Button::onAnyClick->Listen([&](const Button&) { ++clicks; });
    for (const auto pause : {150ms, 300ms, 500ms}) {
        Play(2s);
        Flick({640, 300}, {640, 400});
        HoldAt({640, 360}, 100ms);
        EXPECT_EQ(clicks, 0) << "the list was gliding";
        Play(pause);
        TapAt({640, 360});
        EXPECT_EQ(clicks, pause == 500ms) << "after " << pause.count() << " ms";
    }
}

TEST_F(KitTest, GemPriceCountsTapSoonAfterSeveralFlicks) {
    Show(R"(<object name="List" size="300,200"><Mask/><ScrollView content="#Buy"/>
                <object name="Buy" template="kit/PriceButton" anchors="top-stretch" size="0,3000"/></object>)");
    On<PriceButton>("Buy").Show("ss_001", 12);
    Play(2s);
    for (int flick = 0; flick < 2; ++flick) {
        Play(200ms);
        Drag({640, 300}, {640, 400}, 5);
    }
    Play(1s);
    int clicks = 0;
    const Subscription clicked = Button::onAnyClick->Listen([&](const Button&) { ++clicks; });
    TapAt({640, 300});
    EXPECT_EQ(clicks, 1);
}

// As after dragging a recipe into a slot. The player was not tapping there, so no tap is meant for something else.
TEST_F(KitTest, GemPriceWhereDragEndedCountsTapSoon) {
    Show(R"(<object name="Buy" template="kit/PriceButton"/>)");
    On<PriceButton>("Buy").Show("ss_001", 12);
    const Vector2 finger = PlaceToTap("Buy");
    FindByName("Buy")->SetActive(false);
    Drag(finger + Vector2(300, 200), finger);
    FindByName("Buy")->SetActive(true);
    Play(600ms);
    int clicks = 0;
    const Subscription clicked = Button::onAnyClick->Listen([&](const Button&) { ++clicks; });
    TapAt(finger);
    EXPECT_EQ(clicks, 1);
}

TEST_F(KitTest, PriceButtonAndRewardRowCanBeRefilled) {
    Show(R"(<object name="Buy" template="kit/PriceButton"/><object name="Row" template="kit/RewardRow"/>)");
    On<PriceButton>("Buy").Show("ss_001", 0);
    EXPECT_EQ(TextOf("Buy"), "Free");
    On<PriceButton>("Buy").Show("ss_001", 125);
    EXPECT_EQ(TextOf("Buy"), "125");

    FindByName("Row")->SetActive(false);  // as in a popup that is not open yet
    On<RewardRow>("Row").Show({{"m_21", 1}, {"m_22", 2}, {"m_23", 3}});
    FindByName("Row")->SetActive(true);
    On<RewardRow>("Row").Show({{"ss_000", 5}});
    Play(100ms);
    const auto& entries = FindByName("Row")->Children();
    EXPECT_EQ(std::count_if(entries.begin(), entries.end(), [](const SceneObject* entry) { return entry->IsActive(); }), 1);
    EXPECT_EQ(TextOf("Row"), "5");
}

TEST_F(KitTest, TimeLeftIsWrittenInEachFormat) {
    constexpr std::int64_t minutes = 3 * 60 + 4, hours = 2 * 3600 + minutes, days = 24 * 3600 + hours;
    const struct {
        std::string fields;
        std::array<std::string, 4> texts;  // with days, hours, minutes and no time left
    } places[] = {
        {R"(color="123456")",
         {"<color=#123456>1d 02h 03m</color>", "<color=#123456>2h 03m</color>", "<color=#E42923>03m 04s</color>",
          "<color=#E42923>0d00h</color>"}},
        {R"(colorAtEnd="123456" wordAtEnd="Expired")",
         {"<color=#8d3b16>1d 02h 03m</color>", "<color=#8d3b16>2h 03m</color>", "<color=#E42923>03m 04s</color>",
          "<color=#123456>Over</color>"}},
        {R"(format="Days")", {"1d 02h 03m", "02h 03m 04s", "00h 03m 04s", "00h 00m 00s"}},
        {R"(format="Hours")", {"26h 03m 04s", "2h 03m 04s", "03m 04s", "00m 00s"}},
        {R"(format="Today")", {"26h 03m 04s", "02h 03m 04s", "00h 03m 04s", "00h 00m 00s"}},
        {R"(format="Digital")", {"26:03:04", "02:03:04", "00:03:04", "00:00:00"}},
    };
    for (const auto& [fields, texts] : places) {
        Show(R"(<object name="Label"><TimeLeft )" + fields + R"(/><object name="Text"><Text/></object></object>)");
        for (std::size_t i = 0; const std::int64_t left : {days, hours, minutes, std::int64_t(0)}) {
            On<TimeLeft>("Label").CountDownTo(TimeManager::UnixTimeNow() + left, hours);
            EXPECT_EQ(TextOf("Label"), texts[i++]) << fields;
        }
    }
}

TEST_F(KitTest, WordAtEndOfTimeLeftFollowsLanguage) {
    Show(R"(<object name="Label"><TimeLeft wordAtEnd="Expired"/><Text/></object>)");
    On<TimeLeft>("Label").CountDownTo(TimeManager::UnixTimeNow());
    Play(100ms);
    Strings::Select("es");
    EXPECT_EQ(TextOf("Label"), "<color=#E42923>Fin</color>");
}

TEST_F(KitTest, CurvedTextPlacesLettersClockwiseFromBelow) {
    struct Curve : CurvedText {
        using CurvedText::Shape;
    };
    std::vector<TextLayout::Letter> letters(4);
    Curve().Shape(letters);
    const Vector2 places[] = {{0, -100}, {-100, 0}, {0, 100}, {100, 0}};
    for (std::size_t i = 0; i < letters.size(); ++i) EXPECT_LT((letters[i].pen - places[i]).Length(), 0.01f) << i;
}

TEST_F(KitTest, TimeLeftReportsEndOnlyWhileVisible) {
    Show(R"(<object name="Label"><TimeLeft format="Digital"/><Text/></object>)");
    TimeLeft& label = On<TimeLeft>("Label");
    int ends = 0;
    label.CountDownTo(TimeManager::UnixTimeNow() + 3, [&] { ++ends; });
    Play(2s);
    EXPECT_EQ(TextOf("Label"), "00:00:01");
    label.Object().SetActive(false);
    Play(5s);
    EXPECT_EQ(ends, 0);
    label.Object().SetActive(true);
    Play(2s);
    EXPECT_EQ(ends, 1);

    label.CountDownToMidnight([&] { ++ends; });
    const std::int64_t untilMidnight = 86400 - TimeManager::UnixTimeNow() % 86400;
    Clock::Sleep(double(untilMidnight + 1));
    Play(100ms);
    EXPECT_EQ(ends, 2);
    EXPECT_EQ(TextOf("Label"), "23:59:59");

    label.CountDownTo(TimeManager::UnixTimeNow() + 3, [&] { ++ends; });
    label.ShowText("soon");
    Play(5s);
    EXPECT_EQ(ends, 2);
    EXPECT_EQ(TextOf("Label"), "soon");
}
}
