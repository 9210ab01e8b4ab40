#include "debug/playthrough/StoryGuidance.h"
#include "game/quests/main/QuestPanel.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/save/quests/DataWrapperQuest.h"
#include "tests/support/Abroad.h"

class StoryGuidanceTest : public Abroad<GameTest> {
protected:
    void Forget(std::string_view quest) {
        std::erase_if(DataWrapperInfo::CurrentMap().questStates, [&](const auto& state) { return state->id == quest; });
    }
};

TEST_F(StoryGuidanceTest, MissingHomeQuestToStoryIslandIsReported) {
    StartGameAt({.level = 7, .quests = {"q_3_to_7", "qs_isle_3_6"}});
    Play(5s);
    EXPECT_EQ(StoryGuidance::WhyLost(), "");
    Forget("qs_isle_3_7");
    EXPECT_EQ(StoryGuidance::WhyLost(), "the story goes on at island 3, but no quest at home leads there");
}

TEST_F(StoryGuidanceTest, IslandWithOnlyDialogLeftNeedsNoHomeQuest) {
    StartGameAt({.level = 6, .quests = {"q_2_12", "qs_hoanthanhdao2"}, .changeSave = [](GameData& data) {
                     std::erase(data.questsCompleted, "q_2_to_5");
                 }});
    Play(5s);
    EXPECT_EQ(StoryGuidance::WhyLost(), "");
}

TEST_F(StoryGuidanceTest, DialogGuidesPlayerWhenIslandWaitsForLevel) {
    StartGameAt({.level = 6, .quests = {"q_3_9"}});
    std::erase(DataController::Data().dialogs, "d_to_level_3_7");
    KeepSideQuestsQuiet(3);
    SailTo(3);
    Hear("d_to_level_3_7");
    Play(8s);
    EXPECT_TRUE(DataWrapperQuest::GetAllActiveQuests().empty());
    EXPECT_EQ(StoryGuidance::WhyLost(), "");
}
