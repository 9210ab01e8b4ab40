#include "debug/playthrough/Signposts.h"
#include "game/quests/main/QuestPanel.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/save/quests/DataWrapperQuest.h"
#include "tests/support/Abroad.h"

class SignpostsTest : public Abroad<GameTest> {
protected:
    void Forget(std::string_view quest) {
        std::erase_if(DataWrapperInfo::CurrentMap().questStates, [&](const auto& state) { return state->id == quest; });
    }
};

TEST_F(SignpostsTest, MissingHomeQuestToStoryIslandIsReported) {
    StartGameAt({.level = 7, .quests = {"q_3_to_7", "qs_isle_3_6"}});
    Play(5s);
    EXPECT_EQ(Signposts::WhyLost(), "");
    Forget("qs_isle_3_7");
    EXPECT_EQ(Signposts::WhyLost(), "the story goes on at island 3, but no quest at home leads there");
}

TEST_F(SignpostsTest, IslandWithOnlyDialogLeftNeedsNoHomeQuest) {
    StartGameAt({.level = 6, .quests = {"q_2_12", "qs_hoanthanhdao2"}, .andAlso = [](GameData& data) {
                     std::erase(data.questsCompleted, "q_2_to_5");
                 }});
    Play(5s);
    EXPECT_EQ(Signposts::WhyLost(), "");
}

TEST_F(SignpostsTest, DialogGuidesPlayerWhenIslandWaitsForLevel) {
    StartGameAt({.level = 6, .quests = {"q_3_9"}});
    std::erase(DataController::Data().dialogs, "d_to_level_3_7");
    KeepSideQuestsQuiet(3);
    SailTo(3);
    Hear("d_to_level_3_7");
    Play(8s);
    EXPECT_TRUE(DataWrapperQuest::GetAllActiveQuests().empty());
    EXPECT_EQ(Signposts::WhyLost(), "");
}
