#include "runtime/app/Script.h"

#include "runtime/base/Json.h"
#include "runtime/drawing/Camera.h"
#include "runtime/scene/Scene.h"
#include "runtime/scene/Template.h"
#include "runtime/ui/Text.h"
#include "tests/support/RunTest.h"

namespace {
struct PlayedScriptTest : RunTest {
    PlayedScriptTest() {
        Files::Write(folder / "content/scenes/Yard.xml", R"(<scene>
            <object name="Eye"><Camera/><TouchCamera/></object>
            <object name="Tree" at="0,1.25"><BoxCollider/></object>
            <object name="Far" at="15,0.25"><BoxCollider/></object>
            <object name="Screen"><Canvas/>
                <object name="Row" position="-300,-200" size="90,50"><Image sprite="white"/><Button/><Text text="one"/></object>
                <object name="Cover" anchors="stretch" active="false"><Image sprite="white"/></object>
            </object></scene>)");
        Content::SetFolders({folder / "content", Paths::GeneratedContent()});
        Scenes::Load("Yard");
        Play(100ms);
        const Handle<SceneObject> second = Instantiate(*FindByName("Row"), FindByName("Screen").Peek());
        second->SetChildIndex(1);
        second->SetAnchoredPosition({300, -200});
        second->Get<Text>()->SetText("two");
    }
    // Runs the lines as a script. Returns the exit code.
    int Perform(const std::string& lines) {
        Files::Write(folder / "play.txt", lines);
        const double start = Clock::RealSeconds();
        int exitCode = 0;
        try {
            for (Script script(folder / "play.txt"); !script.IsDone(); script.Step()) Step();
        } catch (const Script::Failure& failure) {
            exitCode = failure.exitCode;
        }
        took = Clock::RealSeconds() - start;
        return exitCode;
    }
    double took = 0;
};

TEST_F(PlayedScriptTest, AwaitWaitsForCoveredHiddenOrChangingObjects) {
    const Handle<SceneObject> cover = FindByName("Cover");
    for (const std::string line : {"await Row", "await Tree", "await at 0,0", "await-gone Cover"}) {
        cover->SetActive(true);
        Routines::DelayInvoke([&] { cover->SetActive(false); }, 3);
        EXPECT_EQ(Perform(line), 0) << line;
        EXPECT_NEAR(took, 3, 0.2) << line;
    }
    Routines::DelayInvoke([] { FindByName("Row[2]")->Get<Text>()->SetText("two and a half"); }, 5);
    EXPECT_EQ(Perform("await Row[2] two and a half"), 0);
    EXPECT_NEAR(took, 5, 0.2);
    EXPECT_EQ(Perform("await Cover"), 1);
    EXPECT_NEAR(took, 120, 0.2);
}

TEST_F(PlayedScriptTest, ObjectOutsideScreenCanBeTappedOnlyAfterLook) {
    EXPECT_EQ(Perform("tap Far"), 2);
    EXPECT_EQ(Perform("look Far\ntap Far"), 0);
    EXPECT_EQ(Perform("tap at 0,0"), 2);
    EXPECT_EQ(Perform("look at 0,0\ndrag at 0,0 at 2,-2 1.5"), 0);
    EXPECT_NEAR(took, 1.9, 0.1);
    EXPECT_NEAR(Camera::Main()->Object().Position().x, -2, 0.1) << "the island follows the finger";
}

TEST_F(PlayedScriptTest, AwayAdvancesClockWhileGameIsPaused) {
    std::vector<std::int64_t> times;
    const Subscription pauses = Frame::OnPause().Listen([&](bool) { times.push_back(Clock::UnixNow()); });
    EXPECT_EQ(Perform("away 7200"), 0);
    ASSERT_EQ(times.size(), 2u);
    EXPECT_EQ(times[1] - times[0], 7200);
    EXPECT_FALSE(Frame::IsPaused());
    EXPECT_LT(took, 0.1);
}

TEST_F(PlayedScriptTest, ListPrintsTappableObjectsWithTheirScriptNames) {
    testing::internal::CaptureStdout();
    Perform("list");
    FindByName("Cover")->SetActive(true);
    Perform("list");
    std::vector<std::string> listed;
    for (const std::string& line : Split(Trim(testing::internal::GetCapturedStdout()), '\n')) {
        const Json thing = Json::Parse(line);
        listed.push_back(thing["name"].AsText() + ": " + thing["text"].AsText() + " " + thing["x"].AsText());
    }
    EXPECT_THAT(listed, testing::ElementsAre("Tree at 2,2:  640", "Row: one 340", "Row[2]: two 940"));
}
}
