#include "game/core/MessageManager.h"
#include "game/objects/resources/Mineral.h"
#include "game/save/quests/DataWrapperQuest.h"
#include "game/travel/Travel.h"
#include "tests/support/GameTest.h"
#include "tests/support/SideQuests.h"

namespace {
struct FigureResourceTest : GameTest {
    static constexpr std::string_view clam = "r_56 at -3,-10";

    void StartOnTheReef(const std::string& quest) {
        StartGameAt({.level = 6, .quests = {quest}, .changeSave = [](GameData& data) { data.dialogs.push_back("d_island_3"); }});
        KeepSideQuestsQuiet(3);
        Travel::GoToMap(3);
        PlayUntilScene("MAP_3");
        AwaitGone("Curtain");
    }
    static Mineral& Clam() { return *FindByName(clam)->Get<Mineral>(); }
    static std::string Shown() {
        std::string shown;
        for (const auto& group : Clam().Object().GetAllInChildren<StateMachine>())
            shown += group->Object().name + "/" + group->Current()->name;
        return shown;
    }
};

TEST_F(FigureResourceTest, ClamWakesWhenItsQuestCompletes) {
    StartOnTheReef("q_3_3");
    EXPECT_EQ(Shown(), "Asleep/Normal");
    DataWrapperQuest::CompleteQuest("q_3_4");
    MessageManager::SendMessage({QenMessageType::OnCompleteQuest, std::string("q_3_4")});
    EXPECT_EQ(Shown(), "Awake/Normal");
}

TEST_F(FigureResourceTest, FigureIsOutlinedDimmedAndHarvestedLikeSprite) {
    StartOnTheReef("q_3_4");
    EXPECT_EQ(Shown(), "Awake/Normal");
    EXPECT_GT(Clam().GetUpperSpriteBound().y, Clam().GetRenderPosition().y + 0.5f);
    Look(clam);
    Press(clam);
    EXPECT_EQ(Shown(), "Awake/Outlined");
    Await("HarvestBubble/Bubble");
    Tap(clam);
    Clam().OnGetOutOfExplodeRange();
    EXPECT_EQ(Shown(), "Awake/Dimmed");
    AwaitGone(clam);
    EXPECT_EQ(Owned("m_53"), 3);
    EXPECT_THAT(errors, testing::IsEmpty());
}

TEST_F(FigureResourceTest, MirroredFigureIsReplacedByMirroredTemplate) {
    ChangeContent("templates/objects/clam/Figure.xml", R"(name="Figure")", R"(name="Figure" scale="-1,1")");
    ChangeContent("texts/Map_3/Configs/ConfigResources.json", R"("id": "r_56",)", R"("id": "r_56", "spawn": "r_52",)");
    Files::Write(folder / "content/templates/objects/r_52_flipX.xml",
                 R"(<template><object name="r_52" template="objects/r_52"><object name="Mirrored"/></object></template>)");
    StartOnTheReef("q_3_4");
    Clam().CompleteHarvestResource(Mineral::Means::Explosion);
    Play(200ms);
    EXPECT_TRUE(FindByName("r_52 at -3,-10")->Find("Mirrored"));
}
}
