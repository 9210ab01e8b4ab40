#include "game/shell/kit/ItemCard.h"
#include "game/shell/kit/PriceButton.h"
#include "game/shell/kit/RewardRow.h"
#include "runtime/ui/Button.h"
#include "tests/support/GameTest.h"

namespace {
struct KitTest : GameTest {
    // A scene of these objects on one canvas.
    void Show(const std::string& objects) {
        Content::SetFolders({folder / "content", "content", Paths::MadeContent()});
        Files::Write(folder / "content/scenes/Kit.xml", "<scene><object name=\"Screen\"><Canvas/>" + objects + "</object></scene>");
        Scenes::Load("Kit");
        Play(100ms);
    }
    template<class T> static T& On(std::string_view name) { return *FindByName(name)->Get<T>(); }
};

TEST_F(KitTest, ATabShowsItsPageAndComesToTheFront) {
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

TEST_F(KitTest, WhatTakesGemsTakesNoTapSoSoonAfterAnother) {
    Show(R"(<object name="Give" template="kit/Button" position="-300,0"/>
            <object name="Buy" template="kit/PriceButton"/><object name="Spin" template="kit/ButtonViolet" position="300,0"/>)");
    std::string clicks;
    const Subscription clicked = Button::onAnyClick->Listen([&](const Button& button) { clicks += button.Object().name + " "; });
    const auto tapAll = [&] {
        clicks.clear();
        for (const char* name : {"Give", "Buy", "Spin"}) TapAt(PlaceToTap(name));
        return clicks;
    };
    On<PriceButton>("Buy").Show("ss_001", 12);
    EXPECT_EQ(tapAll(), "Give ");
    Play(500ms);
    TapAt(PlaceToTap("Buy"));
    TapAt(PlaceToTap("Buy"));
    EXPECT_EQ(clicks, "Give Buy ");
    On<PriceButton>("Buy").Show("ss_000", 12);
    EXPECT_EQ(tapAll(), "Give Buy ");
    Tap("Spin");  // waits as a person would
    EXPECT_EQ(clicks, "Give Buy Spin ");
}

TEST_F(KitTest, ACardAButtonAndARowAreFilledAgainAndAgain) {
    Show(
        R"(<object name="Card" template="kit/ItemCard"/><object name="Buy" template="kit/PriceButton"/><object name="Row" template="kit/RewardRow"/>)");
    On<ItemCard>("Card").ShowLocked("Level 6");
    EXPECT_EQ(TextOf("Card/Lock"), "Level 6");
    On<ItemCard>("Card").Show("m_21", 12);
    EXPECT_FALSE(Exists("Card/Lock"));
    EXPECT_EQ(TextOf("Card/Name"), "Wood");
    EXPECT_EQ(TextOf("Card/Picture/Amount"), "×12");

    On<PriceButton>("Buy").Show("ss_001", 0);
    EXPECT_EQ(TextOf("Buy"), "Free");
    On<PriceButton>("Buy").Show("ss_001", 125);
    EXPECT_EQ(TextOf("Buy"), "125");

    On<RewardRow>("Row").Show({{"m_21", 1}, {"m_22", 2}, {"m_23", 3}});
    On<RewardRow>("Row").Show({{"ss_000", 5}});
    Play(100ms);
    const auto& entries = FindByName("Row")->Children();
    EXPECT_EQ(std::count_if(entries.begin(), entries.end(), [](const SceneObject* entry) { return entry->IsActive(); }), 1);
    EXPECT_EQ(TextOf("Row"), "5");
}
}
