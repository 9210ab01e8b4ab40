// Reaching the event island, and what happens to it when its event ends.
#include "game/core/MessageManager.h"
#include "game/quests/main/QuestElement.h"
#include "game/quests/main/QuestPanel.h"
#include "game/quests/side/SideQuestRun.h"
#include "game/save/DataController.h"
#include "game/save/SaveExport.h"
#include "game/save/island/DataWrapperMap.h"
#include "game/save/quests/DataWrapperQuest.h"
#include "game/shell/RunningTutorial.h"
#include "runtime/ui/Button.h"
#include "tests/support/Abroad.h"

namespace {
class EventIslandTest : public Abroad<GameTest> {
protected:
    void TearDown() override { EXPECT_THAT(errors, testing::IsEmpty()); }

    static std::int64_t OpenSince() { return DataWrapperMap::GetMapInitTimeStamp(103); }
    static bool CanChooseFestivals() { return FindByName("Panel/Events")->Get<Button>()->IsInteractable(); }
};
}

TEST_F(EventIslandTest, TutorialShowsWayAndOpensPortal) {
    StartGameAt({.level = 12, .quests = {"q11_10"}});
    PlayerPrefController::SkipTutorial = false;
    std::erase(DataController::Data().tutorials, "tt_daoevent");
    DataWrappers::Initialize(DataController::Data());
    QuestPanel::Instance()->GetQuestElement("qs_daophu103")->CompleteAsIfFulfilled();
    Await("tt_daoevent/Port/Content");
    FindByName("EventPort")->SetActive(false);
    FindByName("EventPort")->SetActive(true);
    EXPECT_FALSE(Exists("EventPort/Portal"));

    for (const char* step : {"Port/Content", "Map/Content/Spot", "Festivals/Content/Spot", "Island/Content"}) Press(step);
    AwaitThat([] { return !RunningTutorial::Any(); }, "the tutorial to end");
    EXPECT_TRUE(Exists("EventPort/Portal"));
    Press("MapUIPopup/Panel/Close");
    AwaitGone("MapUIPopup");
    Press("EventPort/Portal");
    Press("Island103/Isle");
    PlayUntilScene("MAP_103");
}

TEST_F(EventIslandTest, TimerStartsOnceWhenQuestAndLevelAreReached) {
    StartGameAt({.level = 11, .quests = {"qs_daophu103"}});
    EXPECT_EQ(OpenSince(), 0);
    DataController::Data().level = 12;
    DataController::SaveData(true);
    Restart();
    const std::int64_t since = OpenSince();
    EXPECT_GT(since, 0);
    Away(1h);
    Restart();
    EXPECT_EQ(OpenSince(), since);
    EXPECT_TRUE(SaveExport::Capture(false).maps.contains(103)) << "a copy of the save must contain every island with a timer";
}

TEST_F(EventIslandTest, SideQuestsStartWithFirstVoyage) {
    const auto timeLeft = [] { return std::chrono::seconds(SideQuestRun(103).EndTime() - TimeManager::UnixTimeNow()); };
    StartGameAt({.level = 12, .quests = {"qs_daophu103"}});
    KeepSideQuestsQuiet(103);
    Away(8 * 24h);
    Restart();
    Play(1s);
    ASSERT_FALSE(Exists("SideQuest103")) << "the time is up at home";

    SailTo(103);
    EXPECT_TRUE(Exists("SideQuest103"));
    EXPECT_FALSE(Exists("SideQuest103/Badge")) << "the welcome reward was given at home";
    EXPECT_GT(timeLeft(), 7 * 24h - 1min);
    MessageManager::SendMessage({QenMessageType::OnMiningResource, "r_701", Vector2Int{1, 1}});
    SailTo(1);
    Away(2h);
    SailTo(103);
    EXPECT_LT(timeLeft(), 7 * 24h - 1h) << "a second voyage must not restart them";
    EXPECT_EQ(SideQuestRun(103).state->quests.front()->progress, 1);
}

TEST_F(EventIslandTest, EndedEventLeadsHomeAndProgressReturnsWithNextOne) {
    StartOnIsland(103, {.level = 12, .quests = {"q_103_4"}, .buildings = {{"b_702", 1}}});
    ChangeContent("texts/Config/MapEventConfig.json", ", 103", "");
    Press("Buttons/Map");
    Press("Sea/Home");
    PlayUntilScene("MAP_1");
    AwaitGone("Curtain");
    EXPECT_FALSE(Exists("EventPort/Portal") || Exists("qs_hoanthanhdao103"));
    Press("Buttons/Map");
    Await("Sea/Home");
    EXPECT_FALSE(CanChooseFestivals());

    ChangeContent("texts/Config/MapEventConfig.json", "2", "2, 103");
    Restart();
    AwaitGone("Curtain");
    EXPECT_TRUE(Exists("EventPort/Portal") && Exists("qs_hoanthanhdao103"));
    SailTo(103);
    EXPECT_EQ(DataWrapperBuilding::GetBuildingLevel("b_702"), 1);
    EXPECT_TRUE(DataWrapperQuest::GetQuestState("q_103_5"));
}
