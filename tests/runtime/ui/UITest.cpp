#include "runtime/drawing/Screen.h"
#include "runtime/scene/Scene.h"
#include "runtime/scene/Template.h"
#include "runtime/ui/Button.h"
#include "runtime/ui/Canvas.h"
#include "runtime/ui/CanvasGroup.h"
#include "runtime/ui/InputField.h"
#include "runtime/ui/ScrollView.h"
#include "runtime/ui/Slider.h"
#include "tests/support/FingerTest.h"

namespace {
struct UITest : FingerTest {
    UITest() { Screen::SetSize({1280, 720}); }
    // Creates a canvas with this content.
    void Show(const std::string& inside) {
        Files::Write(folder / "content/templates/screen.xml",
                     "<template><object name='Canvas'><Canvas/>" + inside + "</object></template>");
        auto folders = Content::Folders();
        folders.insert(folders.begin(), folder / "content");
        Content::SetFolders(folders);
        canvas = Instantiate(Template::Load("screen"));
        Step();
    }
    template<class T> Handle<T> Find(const std::string& path) { return canvas->Find(path)->Get<T>(); }
    Handle<SceneObject> canvas;
};

TEST_F(UITest, OnlyFrontmostElementIsTapped) {
    Show(R"(<object name="Buy" size="200,100"><Image/><Button/></object>
            <object name="Lid" size="100,100" position="50,0"><Image/></object>)");
    int taps = 0;
    Find<Button>("Buy")->onClick.Add(canvas.Peek(), [&] { ++taps; });
    TapAt({600, 360});
    EXPECT_EQ(taps, 1);
    TapAt({690, 360});  // covered
    EXPECT_EQ(taps, 1);
    canvas->Find("Lid")->SetActive(false);
    TapAt({690, 360});
    EXPECT_EQ(taps, 2);
    Drag({600, 360}, {900, 360});  // released elsewhere
    EXPECT_EQ(taps, 2);
}

// A pressed button is smaller, and the pointer may then lie beside it.
TEST_F(UITest, TapAtEdgeOfButtonCounts) {
    Show(R"(<object name="Buy" size="200,100"><Image/><Button/></object>)");
    int taps = 0;
    Find<Button>("Buy")->onClick.Add(canvas.Peek(), [&] { ++taps; });
    for (const Vector2 edge : {Vector2{542, 360}, {738, 360}, {640, 311}, {640, 409}}) TapAt(edge);
    EXPECT_EQ(taps, 4);
}

TEST_F(UITest, CanvasWithOwnOrderLiesAbovePopups) {
    Show(R"(<object name="Home" size="200,100"><object name="Hint" size="80,80"><Canvas/><Image/><Button/></object></object>
            <object name="Popup" size="400,400"><Image/></object>)");
    int taps = 0;
    const Handle<Button> hint = Find<Button>("Home/Hint");
    hint->onClick.Add(canvas.Peek(), [&] { ++taps; });
    TapAt({640, 360});
    EXPECT_EQ(taps, 0) << "without an order of its own, the hint is below the popup";
    hint->Get<Canvas>()->SetOrder(6);
    TapAt({640, 360});
    EXPECT_EQ(taps, 1);
    EXPECT_EQ(hint->Object().Size(), (Vector2{80, 80}));
    EXPECT_EQ(Canvas::OnScreen().back(), hint->Get<Canvas>());
}

TEST_F(UITest, ButtonKeepsColorSetWhileHiddenOrDisabled) {
    Show(R"(<object name="Tab" size="200,100"><Image/><Button disabledTint="#00000000"/></object>)");
    const Handle<Button> tab = Find<Button>("Tab");
    const Handle<Image> face = tab->Get<Image>();
    const Color chosen{1, 1, 1, 1}, other{1, 1, 1, 0.5f};
    tab->SetInteractable(false);
    EXPECT_FALSE(face->IsVisible());
    face->SetColor(other);
    tab->SetInteractable(true);
    EXPECT_TRUE(face->IsVisible());
    EXPECT_EQ(face->GetColor(), other);
    tab->Object().SetActive(false);
    face->SetColor(chosen);
    tab->Object().SetActive(true);
    EXPECT_EQ(face->GetColor(), chosen);
}

TEST_F(UITest, CanvasGroupDisablesButtonsOrPassesTouchesThrough) {
    Show(R"(<object name="Below" size="200,100"><Image/><Button/></object>
            <object name="Panel" size="400,400"><CanvasGroup/><object name="Ok" size="100,50"><Image/><Button/></object></object>)");
    std::string tapped;
    Find<Button>("Below")->onClick.Add(canvas.Peek(), [&] { tapped += "b"; });
    Find<Button>("Panel/Ok")->onClick.Add(canvas.Peek(), [&] { tapped += "o"; });
    TapAt({640, 360});
    Find<CanvasGroup>("Panel")->SetInteractable(false);
    TapAt({640, 360});
    EXPECT_EQ(tapped, "o");
    Find<CanvasGroup>("Panel")->SetBlocksTouches(false);
    Play(0.5s);
    TapAt({640, 360});
    EXPECT_EQ(tapped, "ob");
}

TEST_F(UITest, SecondTapOfDoubleTapHitsOnlyButtonOfSameName) {
    Show(R"(<object name="Buy" position="-200,0" size="200,100"><Image/><Button/></object>
            <object name="Claim" position="200,0" size="200,100"><Image/><Button/></object>
            <object name="Switch" position="0,200" size="200,100"><Image/><Toggle/></object>
            <object name="Row1" position="-200,0"><object name="Claim" size="100,50"><Image/><Button/></object></object>
            <object name="Row2" position="200,0"><object name="Claim" size="100,50"><Image/><Button/></object></object>
            <object name="Row3" position="0,200"><object name="Claim" size="100,50"><Image/><Button/></object></object>)");
    const struct {
        std::string row, below;
        Vector2 place;
        int tapsAtOnce;
    } cases[] = {{"Row1", "Buy", {440, 360}, 0}, {"Row2", "Claim", {840, 360}, 1}, {"Row3", "Switch", {640, 560}, 0}};
    for (const auto& [row, below, place, tapsAtOnce] : cases) {
        int taps = 0;
        Find<Button>(below)->onClick.Add(canvas.Peek(), [&taps] { ++taps; });
        Find<Button>(row + "/Claim")->onClick.Add(canvas.Peek(), [this, row] { canvas->Find(row)->SetActive(false); });
        TapAt(place);
        TapAt(place);
        EXPECT_EQ(taps, tapsAtOnce) << below;
        Play(0.5s);
        TapAt(place);
        EXPECT_EQ(taps, tapsAtOnce + 1) << below;
    }
}

TEST_F(UITest, TapBesideSmallButtonHitsLargeButtonBelow) {
    Show(R"(<object name="Card" size="300,300"><Image/><Button/>
                <object name="Info" size="40,40" position="100,100"><Image/><Button/></object></object>)");
    int taps = 0;
    Find<Button>("Card")->onClick.Add(canvas.Peek(), [&] { ++taps; });
    TapAt({740, 460});
    TapAt({600, 300});
    EXPECT_EQ(taps, 1);
}

TEST_F(UITest, DragScrollsListOnlyWithinItsEnds) {
    std::string rows;
    for (int i = 0; i < 20; ++i) rows += "<object name='row" + std::to_string(i) + "' size='300,50'><Image/><Button/></object>";
    Show(R"(<object name="List" size="300,200"><Mask/><ScrollView content="#Rows"/>
            <object name="Rows" anchors="top-stretch"><LayoutGroup spacing="0,10" fitSize="true"/>)" +
         rows + "</object></object>");
    Handle<ScrollView> list = Find<ScrollView>("List");
    EXPECT_FLOAT_EQ(canvas->Find("List/Rows")->Size().y, 20 * 60 - 10);
    EXPECT_FLOAT_EQ(list->NormalizedPosition().y, 1);
    int taps = 0;
    Find<Button>("List/Rows/row0")->onClick.Add(canvas.Peek(), [&] { ++taps; });
    Drag({640, 440}, {640, 380});  // the list is already at its top, and a drag does not click
    EXPECT_FLOAT_EQ(list->NormalizedPosition().y, 1);
    EXPECT_EQ(taps, 0);
    Drag({640, 300}, {640, 420});
    Play(3s);
    EXPECT_LT(list->NormalizedPosition().y, 0.99f);
    bool arrived = false;
    list->BringIntoView(*canvas->Find("List/Rows/row19")).OnEnd([&] { arrived = true; });
    Play(1s);
    EXPECT_TRUE(arrived);
    EXPECT_NEAR(list->NormalizedPosition().y, 0, 1e-4);
    list->BringToMiddle(*canvas->Find("List/Rows/row9"));
    Play(1s);
    EXPECT_NEAR(canvas->Find("List/Rows/row9")->Position().y, canvas->Find("List")->Position().y, 0.01f);
    list->BringToMiddle(*canvas->Find("List/Rows/row19"));
    Play(1s);
    EXPECT_NEAR(list->NormalizedPosition().y, 0, 1e-4) << "the list does not scroll beyond its end";
    TapAt({640, 600});  // row 10 is at this point, but outside the visible part of the list
    EXPECT_EQ(Pointer::TargetAt({640, 600}), Handle<IPointerTarget>());
}

TEST_F(UITest, WheelScrollsOnlyListInFront) {
    Show(R"(<object name="Behind" size="300,200"><ScrollView content="#Far"/>
                <object name="Far" anchors="top-stretch" size="0,400"/></object>
            <object name="Front" size="300,200"><ScrollView content="#Near"/>
                <object name="Near" anchors="top-stretch" size="0,400"/></object>)");
    const auto turn = [this] {
        Pointer::Move({640, 360});
        Pointer::Turn(-1);
        Step();
    };
    turn();
    EXPECT_FLOAT_EQ(Find<ScrollView>("Front")->NormalizedPosition().y, 0.6f);
    EXPECT_FLOAT_EQ(Find<ScrollView>("Behind")->NormalizedPosition().y, 1);
    canvas->Find("Front")->SetActive(false);
    turn();
    EXPECT_FLOAT_EQ(Find<ScrollView>("Behind")->NormalizedPosition().y, 0.6f);
}

TEST_F(UITest, FlickScrollsWithoutClicking) {
    Show(R"(<object name="List" size="300,200"><Mask/><ScrollView content="#Row"/>
            <object name="Row" anchors="top-stretch" size="0,400"><Image/><Button/></object></object>)");
    int taps = 0;
    Find<Button>("List/Row")->onClick.Add(canvas.Peek(), [&] { ++taps; });
    Flick({640, 360}, {640, 400});
    EXPECT_EQ(taps, 0);
    EXPECT_LT(Find<ScrollView>("List")->NormalizedPosition().y, 1);
}

TEST_F(UITest, ShakyTapClicksWhenNothingCanScroll) {
    Show(R"(<object name="List" size="300,200"><Mask/><ScrollView content="#Row"/>
            <object name="Row" anchors="top-stretch" size="0,200"><Image/><Button/></object></object>)");
    int taps = 0;
    Find<Button>("List/Row")->onClick.Add(canvas.Peek(), [&] { ++taps; });
    Drag({640, 360}, {640, 380});
    EXPECT_EQ(taps, 1);
    Drag({640, 320}, {640, 400});
    EXPECT_EQ(taps, 1) << "a long swipe is not a click, even if the list cannot scroll";
}

TEST_F(UITest, PressStopsGlidingListWithoutClicking) {
    Show(R"(<object name="List" size="300,200"><Mask/><ScrollView content="#Row"/>
            <object name="Row" anchors="top-stretch" size="0,1500"><Image/><Button/></object></object>)");
    int taps = 0;
    Find<Button>("List/Row")->onClick.Add(canvas.Peek(), [&] { ++taps; });
    Flick({640, 300}, {640, 400});
    TapAt({640, 360});
    EXPECT_EQ(taps, 0);
    TapAt({640, 360});
    EXPECT_EQ(taps, 0) << "the second half of a double tap";
    Play(500ms);
    TapAt({640, 360});
    EXPECT_EQ(taps, 1);
    Find<ScrollView>("List")->SetNormalizedPosition({0, 0.01f});
    Flick({640, 300}, {640, 400});
    TapAt({640, 360});
    EXPECT_EQ(taps, 1) << "the list was still gliding to its end";
    Find<ScrollView>("List")->SetNormalizedPosition({0, 0.01f});
    Flick({640, 300}, {640, 400});
    Play(500ms);
    TapAt({640, 360});
    EXPECT_EQ(taps, 2) << "the list has stopped, so the tap is a click";
    Find<ScrollView>("List")->SetNormalizedPosition({0, 0.5f});
    Flick({600, 300}, {700, 303});
    TapAt({640, 360});
    EXPECT_EQ(taps, 3) << "a horizontal swipe hardly moves the list, so the tap is a click";
    Flick({640, 300}, {640, 400});
    TapAt({900, 360});
    TapAt({640, 360});
    EXPECT_EQ(taps, 4) << "the list was stopped by a tap elsewhere, so this is no double tap";
}

TEST_F(UITest, ListGlidesAtFingerSpeedAtAnyFrameRate) {
    Show(R"(<object name="List" size="300,200"><Mask/><ScrollView content="#Rows"/>
            <object name="Rows" anchors="top-stretch" size="0,4000"/></object>)");
    const Handle<SceneObject> rows = canvas->Find("List/Rows");
    const auto glideAfter = [&](double secondsAFrame, double secondsOfRest) {
        constexpr float speed = 600;
        constexpr double secondsOfDrag = 0.4;
        Find<ScrollView>("List")->SetNormalizedPosition({0, 1});
        Pointer::Move({640, 300});
        Pointer::Press();
        Step(secondsAFrame);
        for (double time = secondsAFrame; time < secondsOfDrag; time += secondsAFrame) {
            Pointer::Move({640, 300 + speed * float(time)});
            Step(secondsAFrame);
        }
        for (double time = 0; time < secondsOfRest; time += secondsAFrame) Step(secondsAFrame);
        const float before = rows->Position().y;
        Pointer::Release();
        Play(3s);
        return rows->Position().y - before;
    };
    for (const double pictures : {10, 60, 144}) {
        EXPECT_NEAR(glideAfter(1 / pictures, 0), 150, 20) << pictures;
        EXPECT_NEAR(glideAfter(1 / pictures, 0.3), 0, 1) << pictures << " frames per second, with a resting finger";
    }
}

TEST_F(UITest, UIScalesWithWindowHeight) {
    Show(R"(<object name="Corner" anchors="top-right" size="100,100"/>)");
    for (const Vector2Int pixels : {Vector2Int{2400, 1080}, {1280, 960}}) {
        Screen::SetSize(pixels);
        Step();
        const float scale = float(pixels.y) / 720;
        EXPECT_FLOAT_EQ(canvas->Find("Corner")->Position().x, float(pixels.x));
        EXPECT_FLOAT_EQ(canvas->Find("Corner")->World().Scale().x, scale);
    }
}

TEST_F(UITest, SliderFollowsFingerAndInputFieldTakesTypedText) {
    Show(R"(<object name="Volume" size="200,40"><Image/><Slider interactable="true"/></object>
            <object name="Name" position="0,200" size="200,40"><Image/><InputField longest="5" text="#Words"/><object name="Words"><Text/></object></object>)");
    TapAt({590, 360});
    EXPECT_NEAR(Find<Slider>("Volume")->Value(), 0.25f, 0.01f);
    std::string written;
    Handle<InputField> field = Find<InputField>("Name");
    auto token = field->onEndEdit.Listen([&](const std::string& text) { written = text; });
    TapAt({640, 560});
    Keyboard::onText->Invoke("Añasco");
    Keyboard::onKey->Invoke(Keyboard::Key::Backspace);
    Keyboard::onKey->Invoke(Keyboard::Key::Enter);
    EXPECT_EQ(written, "Añas");
}

TEST_F(UITest, BlinkingCaretDoesNotMoveText) {
    Show(
        R"(<object name="Answer" size="484,58"><Image/><InputField text="#Words"/><object name="Words" anchors="stretch"><Text size="22"/></object></object>)");
    TapAt({640, 360});
    for (const char letter : std::string_view("user id 8f14e45f-ceea-467f-a8c5-3d2b9c1e77aa please")) {
        Keyboard::onText->Invoke({letter});
        std::set<float> widths;
        for (int half = 0; half < 2; ++half, Play(500ms)) widths.insert(Find<Text>("Answer/Words")->PlaceOfLetters().width);
        EXPECT_EQ(widths.size(), 1u) << letter;
    }
}
}
