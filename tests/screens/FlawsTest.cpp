/*
 * Feeds FlawsBelow one scene that mixes several kinds of mistake with objects that look similar
 * but are fine. The scene is written to the test's folder, loaded by name and run briefly, and
 * then the returned sentences are compared with a complete list. An object that is missing from
 * that list, such as Good, Price or Hidden, is therefore a check too: a sentence about it would
 * fail the test.
 */
#include "tests/screens/Flaws.h"

#include "tests/support/GameTest.h"

using FlawsTest = GameTest;

TEST_F(FlawsTest, EachKindIsFoundAndHiddenObjectsAreIgnored) {
    // Unit lies 20 units to the right of Price and both are 90 wide, so they share 70 units. Gone
    // has the same position as Window and a smaller size, yet must not be reported.
    Files::Write(folder / "content/scenes/Flawed.xml", R"(<scene><object name="S"><Canvas/>
        <object name="Good" position="0,330" size="200,30"><Text text="Fits well" size="26"/></object>
        <object name="Wide" position="-400,280" size="60,40"><Text text="Far too wide" wrap="false"/></object>
        <object name="High" position="-200,280" size="90,30"><Text text="One line too many"/></object>
        <object name="Broken" position="0,200" size="60,200"><Text text="Lighthouse"/></object>
        <object name="Key" position="0,80" size="900,40"><Text text="missing_items"/></object>
        <object name="Lost" position="0,40" size="900,40"><Text key="nowhere"/></object>
        <object name="Blank" size="40,40"><Image/></object>
        <object name="Hidden" size="40,40" active="false"><Image/></object>
        <object name="Panel" template="kit/Panel">
            <object name="Title" template="kit/Title"/>
            <object name="Ground" anchors="top-stretch" size="-56,200"><Image sprite="white"/></object>
            <object name="Below" anchors="top-stretch" position="0,-50" size="-56,200"><Image sprite="white"/></object>
        </object>
        <object name="Edge" template="kit/Button" anchors="right" position="10,0"/>
        <object name="Price" position="0,-300" size="90,40"><Text text="1240"/></object>
        <object name="Unit" position="20,-300" size="90,40"><Text text="gems"/></object>
        <object name="Left" position="300,-260" size="200,30"><Text text="Left today: 3"/></object>
        <object name="Watch" template="kit/Button" position="300,-295"/>
        <object name="Gone" position="-300,-300" size="200,30"><Text text="Behind a window"/></object>
        <object name="Lesson">
            <object name="Spot" position="520,120" size="100,100"/>
            <object name="Speech" position="520,190" size="100,90"><Image sprite="white"/></object>
        </object>
        <object name="Window" template="kit/Panel" position="-300,-300" size="240,80"><object name="Text" size="200,30"><Text text="In front"/></object></object>
    </object></scene>)");
    // Flawed.xml lies in the test's folder, but the kit templates come from the other folders, so
    // all must be set before the scene loads.
    Content::SetFolders({folder / "content", "content", Paths::GeneratedContent()});
    Scenes::Load("Flawed");
    Play(100ms);
    using testing::StartsWith;
    // The order counts: Edge comes before Lesson in the scene, but its sentence is expected after
    // the one about Speech.
    EXPECT_THAT(
        FlawsBelow(*FindByName("S")),
        testing::ElementsAre(StartsWith("S/Wide is too small"), StartsWith("S/High is too small"), StartsWith("S/Broken is too small"),
                             StartsWith("S/Key shows a key"), StartsWith("S/Lost shows a key"), "S/Blank has no picture",
                             "S/Panel/Ground cuts off a title", "S/Lesson/Speech covers the highlighted area",
                             "S/Edge extends beyond the screen", "S/Unit covers '1240'", "S/Watch covers 'Left today: 3'"));
}
