/*
 * Walks through two quest tracks, the decor quests and the side quests of island 3. Both start
 * from a save with one dialog added, reach goals by direct calls or messages instead of play, and
 * then claim the results by tapping.
 */
#include "game/core/MessageManager.h"
#include "game/island/MapManager.h"
#include "game/objects/buildings/BuildingObject.h"
#include "game/quests/decor/DecorQuestPanel.h"
#include "game/travel/Travel.h"
#include "tests/screens/ScreenTest.h"
#include "tests/support/SideQuests.h"

SCREENS(QuestsDecor) {
    StartGameAt({.level = 15, .quests = {"q15_10"}, .bridges = {"br_1_5"}, .changeSave = [](GameData& data) {
                     data.dialogs.push_back("ds_nhanvatma");
                 }});
    Await("dc_01/Target/Find");
    Tap("DecorQuestPanel/Panel/Close");
    // Raising the level of both obstacles takes the place of clearing them by play. Afterwards
    // dc_01 offers Claim where it offered Find.
    for (const char* obstacle : {"b_131", "b_132"}) MapManager::Instance()->GetBuildingById(obstacle)->RaiseLevel();
    Look("GraysonsList");
    Picture<"UIPlay">("cave", 3s);
    Tap("GraysonsList");
    Await("dc_01/Target/Claim");
    Tap("dc_01/Target/Claim");
    Play(2s);
    Tap("NextLevel/Box");
    Picture<"DecorQuestPanel">();
}

SCREENS(QuestsSide) {
    StartGameAt({.level = 6, .quests = {"q_2_12"}, .changeSave = [](GameData& data) { data.dialogs.push_back("d_island_3"); }});
    KeepSideQuestsQuiet(3);
    Travel::GoToMap(3);
    PlayUntilScene("MAP_3");
    Picture<"UIPlay">("festival", 3s);
    // These messages report items as received, which moves the side quests on until sq_3_4 can be
    // claimed.
    MessageManager::SendMessage({QenMessageType::OnReceiveItem, "m_52", 20});
    MessageManager::SendMessage({QenMessageType::OnReceiveItem, "m_53", 10});
    MessageManager::SendMessage({QenMessageType::OnReceiveItem, "m_50", 14});
    Await("sq_3_4/Reward/Claim");
    Tap("sq_3_4/Reward/Claim");
    Picture<"SideQuestPanel">("tasks", 4s);
    Tap("Tabs/RewardTab");
    Play(1s);
    Tap("Milestone1/Free");
    Play(3s);
    Tap("Milestone3/Pass");
    Picture<"SideQuestPanel">("rewards");
    Tap("Score/Help");
    Picture<"SideQuestPanel">("help", 2s);
    Tap("SideQuestTut/Sheet/Ok");
    LetNewsAppear();
    *TimeManager::alterTime += 73 * 3600;
    // The clock has just moved by 73 * 3600 = 262800 seconds, three days and one hour. The panel
    // is expected to open without a tap.
    Picture<"SideQuestRewardPanel">();
}
