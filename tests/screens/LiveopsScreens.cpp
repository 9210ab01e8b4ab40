/*
 * Pictures the events that run for a limited time: milestones, a race, leaderboards, mini events
 * and the cups of the backend. Typically a test starts the game with one event running, adds
 * points straight through the event's controller and opens the popup from its icon. Away moves the
 * time on, either to let an event develop or to take it past its end. A popup that was closed is
 * awaited gone before the main screen is pictured, so that it does not linger in the picture.
 */
#include "game/crafting/lighthouse/LighthouseCraftingUI.h"
#include "game/crafting/popup/CraftingUI.h"
#include "game/crafting/salvage/SalvageUI.h"
#include "game/liveops/backend/LeaderboardRewardPanel.h"
#include "game/liveops/leaderboard/LiveopsLeaderboardUI.h"
#include "game/liveops/line/LiveopsEndPanel.h"
#include "game/liveops/milestones/LiveopsCrafting.h"
#include "game/liveops/milestones/LiveopsExp.h"
#include "game/liveops/milestones/LiveopsExploreUI.h"
#include "game/liveops/mini/MiniEventUI.h"
#include "game/liveops/race/LiveopsRankingExpUI.h"
#include "game/story/TutorialController.h"
#include "tests/screens/ScreenTest.h"
#include "tests/support/Placed.h"
#include "tests/support/WithBackend.h"
#include "tests/support/WithLiveops.h"

SCREENS_WITH(WithLiveops<ScreenTest>, LiveopsMilestones) {
    StartWith("liveops_exp");
    LiveopsExpController::Instance().AddPoint(430);
    LiveopsExpController::Instance().LevelUpMilestone();
    Press("LiveopsExpIcon");
    Picture<"LiveopsExpUI">("claim", 1500ms);
    // Moves on to the next milestone behind the open popup, which is then closed and opened
    // afresh, so its second picture shows the new state.
    LiveopsExpController::Instance().LevelUpMilestone();
    Press("LiveopsExpUI/Panel/Close");
    AwaitGone("LiveopsExpUI");
    Picture<"UIPlay">("exp");
    Press("LiveopsExpIcon");
    Picture<"LiveopsExpUI">("", 1500ms);
    Tap("Row/Star[5]/Face");
    Picture<"LiveopsExpUI">("box");
    Press("LiveopsExpUI/Panel/Board/Ground/Help");
    Picture<"LiveopsExpUI">("lesson", 2s);
    Press("LiveopsExpUI/EventHelp/Ok");
    // Skips to five seconds after the end: with 600 seconds left, it moves on by 605. The margin
    // keeps the event from still running at the very second of its end.
    Away(std::chrono::seconds(Line().endTime - TimeManager::UnixTimeNow() + 5));
    PassAllBut("LiveopsEndPanel");
    Picture<"LiveopsEndPanel">("exp");
}

SCREENS_WITH(WithLiveops<ScreenTest>, LiveopsCrafting) {
    StartWith("liveops_craft", {.buildings = {{"b_04", 2}}});
    LiveopsCraftingController::Instance().AddPoint(260);
    LiveopsCraftingController::Instance().LevelUpMilestone();
    Press("LiveopsCraftingIcon");
    Picture<"LiveopsCraftingUI">("claim", 1500ms);
    Press("LiveopsCraftingUI/Panel/Close");
    AwaitGone("LiveopsCraftingUI");
    Picture<"UIPlay">("craft");
    // Opens the popup directly instead of tapping the building, since only the event's points in
    // it matter here.
    CraftingUI::Instance()->Init("b_04");
    Picture<"CraftingUI">("points");
}

// The points of the event also have to show in the salvage popup, so b_17 is placed before the
// game starts.
SCREENS_WITH(WithLiveops<ScreenTest>, LiveopsCraftingYard) {
    StartWith("liveops_craft", WithPlaced("b_17", {.level = 14}));
    SalvageUI::Instance()->Init("b_17");
    Picture<"SalvageUI">("points");
}

// The same check for b_18, whose popup first has to be taken past its info page.
SCREENS_WITH(WithLiveops<ScreenTest>, LiveopsCraftingLighthouse) {
    StartWith("liveops_craft", WithPlaced("b_18", {.level = 14}));
    LighthouseCraftingUI::Instance()->Init();
    Press("Info/Go");
    Picture<"LighthouseCraftingUI">("points", 1s);
}

// Each step is pictured and then tapped, which leads to the next one, so the steps have to be
// named in the order in which they appear.
SCREENS_WITH(WithLiveops<ScreenTest>, LiveopsExpTutorial) {
    StartWith("liveops_exp");
    TutorialController::Instance()->ActivateTut("tt_liveops_exp");
    PictureAndTap<"Icon">();
    PictureAndTap<"Way">();
    PictureAndTap<"Prize">();
}

SCREENS_WITH(WithLiveops<ScreenTest>, LiveopsCraftingTutorial) {
    StartWith("liveops_craft", {.buildings = {{"b_04", 2}}});
    TutorialController::Instance()->ActivateTut("tt_liveops_crafting");
    PictureAndTap<"Icon">();
    PictureAndTap<"Way">();
    PictureAndTap<"Prize">();
}

SCREENS_WITH(WithLiveops<ScreenTest>, LiveopsRaceTutorial) {
    StartWith("liveops_ranking_exp");
    // Gives all bots 90 points before the tutorial starts, so that it shows a race already under
    // way.
    for (BotData& bot : LiveopsRankingExpController::Instance().Data()->bots) bot.currentPoint = 90;
    TutorialController::Instance()->ActivateTut("tt_liveops_ranking_exp");
    PictureAndTap<"Icon">();
    PictureAndTap<"Way">();
    PictureAndTap<"Prize">();
}

SCREENS_WITH(WithLiveops<ScreenTest>, LiveopsMini) {
    // News has to be let through before the game starts, because the mini event is expected to
    // announce itself without any tap.
    LetNewsAppear();
    StartGameAt({.level = 6, .quests = {"q5_11"}, .changeSave = [](GameData& data) { data.miniEventData = {.currentIndex = 1}; }});
    Await("MiniEventUI/Panel/Body/Ok");
    Picture<"MiniEventUI">("energy");
    Press("MiniEventUI/Panel/Body/Ok");
    AwaitGone("MiniEventUI");
    PassIntroduction();
    for (const std::string event : {"reduce_gem", "reduce_craft_b_04", "reduce_craft_b_07", "reduce_craft_b_09"}) {
        MiniEventUI::Instance()->Show(event);
        Picture<"MiniEventUI">(event);
    }
    Press("MiniEventUI/Panel/Close");
    // Runs 13 times, for minutes 0 to 60, so 65 minutes pass in steps of five. After that the mini
    // event is pictured as over.
    for (int minutes = 0; minutes < 65; minutes += 5) Away(5min);
    Press("ReduceEnergy");
    Picture<"MiniEventUI">("over");
}

SCREENS_WITH(WithLiveops<ScreenTest>, LiveopsExplore) {
    StartWith("liveops_explore");
    Picture<"QuestPanel">("event_points");
    LiveopsExploreController::Instance().AddPoint(62);
    Press("LiveopsExploreIcon");
    // The 62 points bring two rewards, which have to be collected one after the other before the
    // popup can be pictured.
    Press("RewardPanel/Panel/Collect");
    Press("RewardPanel/Panel/Collect");
    Picture<"LiveopsExploreUI">("", 4s);
    // Scrolls to the end first and allows three seconds for it, so the last reward is in view when
    // it is shown.
    LiveopsExploreUI::Instance()->ScrollToLast();
    Play(3s);
    LiveopsExploreUI::Instance()->ShowLastReward();
    Picture<"LiveopsExploreUI">("last");
}

SCREENS_WITH(WithLiveops<ScreenTest>, LiveopsRace) {
    StartWith("liveops_ranking_exp");
    auto& race = LiveopsRankingExpController::Instance();
    race.AddPoint(120);
    Away(20min);
    Press("LiveopsRankingExpIcon");
    Picture<"LiveopsRankingExpUI">("", 3s);
    Press("Lane0/Medal");
    Picture<"LiveopsRankingExpUI">("prizes");
    // Together with the 120 points above this makes 370, enough to win. The popup is then shown
    // again and opens on its result page.
    race.AddPoint(250);
    LiveopsRankingExpUI::Instance()->Show();
    Await("Pages/Result/Go");
    Picture<"LiveopsRankingExpUI">("won", 1s);
    Press("Pages/Result/Go");
    Press("RewardPanel/Panel/Collect");
    Await("Pages/NewRace/Go");
    Picture<"LiveopsRankingExpUI">("new", 1s);
    Press("Pages/NewRace/Go");
    Press("LiveopsRankingExpUI/Panel/Close");
    AwaitGone("LiveopsRankingExpUI");
    Picture<"UIPlay">("race");
    const std::string title = Strings::Get("liveops_end_title"), words = Strings::Get("race_end_des");
    // Shows the end panel without ending the event. Each entry of places is the result of one
    // race, so the two calls below compare the panel after three races with the panel after eight.
    const auto showResult = [&](const std::vector<int>& places) {
        LiveopsEndPanel::Instance()->Show(EventResult{title, words, places}.ToEndedEvent("liveops_ranking_exp", false));
    };
    showResult({1, 3, 2});
    Picture<"LiveopsEndPanel">("race");
    Press("LiveopsEndPanel/Panel/Ok");
    AwaitGone("LiveopsEndPanel");
    showResult({1, 3, 2, 4, 1, 1, 2, 5});
    Picture<"LiveopsEndPanel">("many_races");
}

SCREENS_WITH(WithLiveops<ScreenTest>, LiveopsLeaderboard) {
    StartWith("liveops_leaderboard_level");
    Press("LiveopsLeaderboardLevelIcon");  // from the second time on, the popup shows changes in rank
    Press("LiveopsLeaderboardUI/Panel/Close");
    LiveopsLeaderboardController::Instance().AddPoint(260);
    // Two and a half hours pass between the two openings of the popup, which gives the ranks time
    // to change.
    for (int i = 0; i < 30; ++i) Away(5min);
    Press("LiveopsLeaderboardLevelIcon");
    Picture<"LiveopsLeaderboardUI">("", 2s);
    // Lifts the points added to 5,260 in all. The popup is shown again afterwards to picture the
    // new standing.
    LiveopsLeaderboardController::Instance().AddPoint(5000);
    LiveopsLeaderboardUI::Instance()->Show();
    LiveopsLeaderboardUI::Instance()->Board().HighlightFirstReward();
    Picture<"LiveopsLeaderboardUI">("first", 2s);
    Press("LiveopsLeaderboardUI/Panel/Close");
    Away(std::chrono::seconds(Line().endTime - TimeManager::UnixTimeNow() + 5));
    PassAllBut("LiveopsEndPanel");
    Picture<"LiveopsEndPanel">("leaderboard");
}

SCREENS_WITH(WithBackend<WithLiveops<ScreenTest>>, LiveopsCups) {
    // Both cups are set up on the backend before the player logs in. The names level8 and level9
    // must match those used below to activate the cups and to find their boards.
    backend.Operate("ranking", "energy-cup", "trigger", "72", "level8", "Energy");
    backend.Operate("ranking", "star-cup", "trigger", "72", "level9", "Stars");
    StartGameAt({.level = 9});
    LogIn();
    PassIntroduction();
    for (const char* point : {"level8", "level9"}) LeaderboardController::CheckActivateEvent(point);
    // The backend answers the activation later, so the answers must be in before the boards are
    // fetched and used.
    AwaitAnswers();
    PassIntroduction();
    LeaderboardController::GetLeaderBoardInstance("level8")->HandleMessage({QenMessageType::OnConsumeItem, "ss_000", 1300});
    Picture<"UIPlay">("cups", 3s);
    // Resets the stored value, so that the popup opens on its welcome page, which has to be left
    // before the ranks are pictured.
    Preferences::SetInt("level8", 0);
    Press("LeaderboardIcon_Energy");
    Picture<"LeaderboardPanel_Energy">("welcome");
    Press("Welcome/Go");
    AwaitAnswers();
    Picture<"LeaderboardPanel_Energy">();
    Press("Rows/Row/Gift");
    Picture<"LeaderboardPanel_Energy">("prizes");
    Press("LeaderboardPanel_Energy/Panel/Close");
    AwaitGone("LeaderboardPanel_Energy");
    Press("LeaderboardIcon_Stars");
    AwaitAnswers();
    Picture<"LeaderboardPanel_Stars">();
    Press("LeaderboardPanel_Stars/Panel/Close");
    AwaitGone("LeaderboardPanel_Stars");
    // Feeds the panel a made-up result as JSON, so neither cup has to run out. The first call
    // below has two lists of rewards, while the second leaves the last one empty to picture the
    // panel without it.
    const auto show = [](const LeaderBoardRewardPanelData& result) { LeaderboardRewardPanel::Show({.details = ToJson(result)}); };
    show({"Energy", "level8", 2, 1300, {{"ss_000", 180}, {"ss_001", 18}}, {{"ss_000", 40}, {"ss_001", 4}}});
    Picture<"LeaderboardRewardPanel_Energy">();
    Press("LeaderboardRewardPanel_Energy/Panel/Ok");
    show({"Stars", "level9", 14, 900, {{"ss_000", 40}}, {}});
    Picture<"LeaderboardRewardPanel_Stars">();
}
