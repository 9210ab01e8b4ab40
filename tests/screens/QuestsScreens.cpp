/*
 * Pictures the main quest panel, a story dialog and the daily quests. The walks shorten play by
 * unlocking or completing quests directly, or by sending the messages that report progress. Where
 * a row or button appears as a result, they wait for it before tapping.
 */
#include "game/core/MessageManager.h"
#include "game/quests/main/QuestPanel.h"
#include "game/save/player/DataWrapperCharacter.h"
#include "game/save/quests/DataWrapperQuest.h"
#include "game/story/DialogController.h"
#include "tests/screens/ScreenTest.h"

SCREENS(Quests) {
    StartGameAt({.level = 4, .quests = {"q4_03"}});
    Tap("Rows/q0_00");
    Picture<"QuestPanel">();
    // The largest number of rewards that a quest has, beside the tags of all events that can run at once.
    QuestElement::eventRewardsData->Add("dice", EventReward("ss_001", 1, 12));
    QuestElement::eventRewardsData->Add("garden", EventReward("ss_002", 1, 12));
    QuestElement::eventRewardsData->Add("album", EventReward("ss_005", 1, 12));
    QuestElement::eventRewardsData->Add("merge", EventReward("m_21", 1, 12));
    DataWrapperQuest::ForceUnlockQuest("q_3_10");
    // The icons are spawned again after the unlock, and the walk waits for the new row, since a
    // tap before it exists would have no target.
    QuestPanel::Instance()->SpawnAllQuestIcons(false);
    Await("Rows/q_3_10");
    Play(4s);
    Tap("Rows/q_3_10");
    Picture<"QuestPanel">("events");

    DataWrapperCharacter::UnlockCharacter(CharacterName::Grayson);
    DialogController::Instance()->Show("ds_nhanvatma");
    Await("Stage/Speech");
    // The picture follows one tap on the speech, so it does not show the opening state of the
    // dialog.
    Play(500ms);
    Tap("Stage/Speech");
    Picture<"Dialog">();
}

SCREENS(QuestsDaily) {
    StartGameAt({.level = 5, .quests = {"q5_07"}});
    // Reports 12 received items and 3 started crafts in place of real play, until dq_04 can be
    // claimed.
    MessageManager::SendMessage({QenMessageType::OnReceiveItem, "m_21", 12});
    MessageManager::SendMessage({QenMessageType::OnStartCrafting, "t_10", 3});
    Await("dq_04/Claim");
    Play(500ms);
    Tap("dq_04/Claim");
    Picture<"DailyQuestPanel">("", 3s);
    Tap("Today/Box");
    Picture<"DailyQuestPanel">("box");
    Tap("DailyQuestPanel/Panel/Close");
    Picture<"DailyQuests">();
}

SCREENS(QuestsZone) {
    StartGameAt({.level = 2, .quests = {"q2_09"}, .bridges = {"br_1_1"}});
    Tap("Rows/q2_10");
    Play(500ms);
    Tap("q2_10/Detail/Find");
    Play(1s);
    QuestPanel::Instance()->PointAtFirstQuest();
    Picture<"QuestPanel">("pointing");
    // Completes the quest that was just opened, and only after the pointing picture, because it
    // changes the same panel.
    QuestPanel::Instance()->ForceCompleteQuest("q2_10");
    Picture<"QuestPanel">("done");
}
