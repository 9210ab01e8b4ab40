// The home island one level before the last, where the lists are longest.
#include "game/catalog/island/ConfigWrapperMap.h"
#include "game/catalog/items/ConfigWrapperLevel.h"
#include "game/catalog/quests/ConfigWrapperDialog.h"
#include "game/catalog/quests/ConfigWrapperQuest.h"
#include "game/quests/QuestGoal.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/story/DialogController.h"
#include "runtime/ui/Text.h"
#include "tests/screens/ScreenTest.h"

// Visits the quest list, the crafting and eating popups and the level-up screens at level 24, then
// gains the last level. Each popup is closed before the next tap, which needs the island behind
// it.
SCREENS(LateGame) {
    StartGameAt({.level = 24,
                 .items = {{"t_10", 1}, {"t_14", 1}, {"t_15", 1}, {"t_16", 1}, {"t_17", 1}},
                 .buildings = {{"b_02", 4}, {"b_03", 4}, {"b_04", 3}, {"b_09", 4}, {"b_10", 2}},
                 .changeSave = [](GameData& data) {
                     // Completes the island's quests that unlock below level 24. Those of level 24
                     // itself stay open, so q24_01 has a row to tap.
                     for (const auto& quest : ConfigWrapperQuest::GetAllQuest())
                         if (quest->mapId == 1 && quest->unlockLevel < 24) data.questsCompleted.push_back(quest->id);
                     data.firstIAPActive = true;
                     data.dialogs.push_back("ds_nhanvatma");
                 }});
    Await("DecorQuestPanel/Panel/Close");
    Tap("DecorQuestPanel/Panel/Close");
    Play(1s);
    Tap("Rows/q24_01");
    Picture<"UIPlay">();
    Look("b_09");
    Tap("b_09");
    Picture<"CraftingUI">("", 1200ms);
    Tap("CraftingUI/Panel/Close");
    Play(1s);
    Look("b_10");
    Tap("b_10");
    Picture<"EatingUI">("", 1200ms);
    EXPECT_TRUE(Exists("Cards/t_10")) << "a dish on the table keeps its card";
    EXPECT_FALSE(Exists("Cards/t_11"));
    Tap("EatingUI/Panel/Close");
    Play(1s);

    // Gives exactly what level 24 asks for, which is enough to reach the next level.
    DataWrapperInfo::AddExp(ConfigWrapperLevel::GetLevelData(24)->expNeed);
    Await("LevelupUI/Continue/Text", Strings::Get("tap_to_continue"));
    Picture<"LevelupUI">();
    Tap("LevelupUI/Close");
    Play(4s);
    Press("UIPlay/Top/Level");
    Picture<"LevelupInfoUI">();
    // At the last level there is no next one to announce, so this text is expected in its place.
    EXPECT_EQ(TextOf("LevelupInfoUI/Panel/Next"), Strings::Get("level_highest_gave"));
}

// Puts the quest titles and the dialog lines of quests and islands into the real text boxes and
// checks that they fit. One row and one dialog are opened just to get those boxes, and no picture
// is taken.
SCREENS(WholeStory) {
    StartGameAt({.level = 4, .quests = {"q4_03"}});
    Tap("Rows/q0_00");
    Play(1s);
    // Both boxes are kept by reference through all the loops, so the row and the dialog must stay
    // open until the end.
    Text& title = *FindByName("q0_00/Detail/Title")->Get<Text>();
    DialogController::Instance()->Show("d_start");
    Await("Speech/Line");
    Text& line = *FindByName("Speech/Line")->Get<Text>();
    const auto expectToFit = [](Text& box, const std::string& words) {
        box.SetText(words);
        EXPECT_TRUE(box.Fits()) << words;
    };
    const auto expectDialogToFit = [&](const std::string& id) {
        // Quests and islands without a dialog have an empty id.
        if (id.empty()) return;
        for (const DialogData& said : ConfigWrapperDialog::GetDialogById(id)) expectToFit(line, Strings::Get(said.dialogTranslationKey));
    };
    for (const auto& quest : ConfigWrapperQuest::GetAllQuest()) {
        expectToFit(title, QuestGoal::Title(quest->id, quest->type, quest->requirement));
        expectDialogToFit(quest->dialogId);
    }
    for (const auto& island : ConfigWrapperMap::GetAllMapDatas()) expectDialogToFit(island->dialogId);
}
