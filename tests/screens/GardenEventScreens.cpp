/*
 * Pictures the garden event from the first purchases to its end, along with its tutorials, its
 * leaderboard and the looks of its objects. Apart from the first, the tests begin with StartGarden
 * and then change the run or the save directly to reach a late state quickly. Where the event
 * panel is already in use when the run changes, Show is called again before the next picture.
 */
#include "game/catalog/events/ConfigWrapperEventGarden.h"
#include "game/events/garden/GardenBuyTimePanel.h"
#include "game/events/garden/GardenEventPanel.h"
#include "game/island/CameraController.h"
#include "game/liveops/backend/LeaderboardController.h"
#include "game/liveops/backend/LeaderboardRewardPanel.h"
#include "game/liveops/mini/MiniEventUI.h"
#include "game/story/TutorialController.h"
#include "tests/screens/ScreenTest.h"
#include "tests/support/WithBackend.h"
#include "tests/support/WithGarden.h"

// Every object of the garden, in each of its four versions.
SCREENS(GardenLooks) {
    StartGameAt({.level = 12, .quests = {"qs_cau3"}, .bridges = {"br_1_1", "br_1_2", "br_1_3"}});
    CameraController::Instance()->MoveTo(Vector3{35, -9.5f}, 0);
    for (int version = 0; version <= 3; ++version) {
        GardenHolder::Instance()->LoadAll(version);
        Picture<"UIPlay">("garden_" + std::to_string(version));
    }
}

SCREENS_WITH(WithGarden<ScreenTest>, GardenEvent) {
    StartGarden(1, 800, {.items = {{"ss_001", 100}}});
    Look("GardenSignpost");
    Picture<"UIPlay">("garden_icon");
    // Leaves out g_3, so the bought objects are not simply the first ones of the garden.
    for (const std::string object : {"g_1", "g_2", "g_4"}) GardenRun::Buy(object);
    OpenPanel();
    Picture<"GardenEventPanel">("", 2s);
    Press("Box1/Closed");
    Picture<"GardenEventPanel">("box");
    Press("Ground/Help");
    Picture<"GardenEventPanel">("lesson", 1s);
    Press("EventHelp/Ok");
    TryOut(4);
    Picture<"MoveObjectUI">("garden");
    Press("MoveObjectUI/Panel/No");
    Press("Main/Preview");
    Picture<"MoveObjectUI">("whole_garden", 2s);
    Press("MoveObjectUI/Panel/No");
    Await("GardenEventPanel/Panel/Close");
    Run().currentPoint = 2000;
    // Goes through the whole garden without skipping the three objects bought above. With
    // everything bought, the panel has the final reward to claim.
    for (const auto& object : ConfigWrapperEventGarden::GetEventConfig(1)->garden) GardenRun::Buy(object.id);
    GardenEventPanel::Instance()->Show();
    Picture<"GardenEventPanel">("final", 1s);
    Press("FinalReward/Claim");
    Press("RewardPanel/Panel/Collect");
    Press("MoveObjectUI/Panel/Yes");
    Press("Box/Skip");
    Await("Pages/End/Ok");
    Picture<"GardenEventPanel">("complete", 1s);
    Press("Pages/End/Ok");
}

SCREENS_WITH(WithGarden<ScreenTest>, GardenOver) {
    StartGarden(2, 30);
    // The event still runs when this is set and ends one second later, so the time runs out while
    // the game is open.
    Run().endTimeStamp = TimeManager::UnixTimeNow() + 1;
    PassAllBut("GardenEventPanel");
    Picture<"GardenEventPanel">("time_up", 1s);
    // Moves the end back by nearly 28 hours, so on the next Show the event is long over rather
    // than just ended.
    Run().endTimeStamp -= 100'000;
    GardenEventPanel::Instance()->Show();
    Picture<"GardenEventPanel">("unfinished", 1s);
    Press("Pages/End/Ok");
    Play(2s);
    Look("GardenSignpost/Signpost");
    Picture<"UIPlay">("garden_signpost", 1s);
    Press("GardenSignpost/Signpost");
    Picture<"GardenBuyTimePanel">();
}

SCREENS_WITH(WithGarden<ScreenTest>, GardenThird) {
    StartGarden(3, 500, {.changeSave = [](GameData& data) {
                    // The save holds g_7 from the start, because the test looks for its piece
                    // later without buying anything.
                    data.gardenObjectStates = {std::make_shared<GardenObjectState>(GardenObjectState{"g_7", 2, {2, 1}})};
                }});
    OpenPanel();
    Picture<"GardenEventPanel">("third", 1s);
    Press("GardenEventPanel/Panel/Close");
    AwaitGone("GardenEventPanel");
    Look("g_7/g_7_2");
    Play(1s);
    Picture<"UIPlay">("garden_hint");
    Tap("g_7_2/Piece");
    Picture<"UIPlay">("garden_tip", 1s);
    Play(3s);
    // Holding the piece for 1200 ms opens GardenChangeUI, while the short tap on the same piece
    // above does not.
    Hold("g_7_2/Piece", 1200ms);
    Picture<"GardenChangeUI">("", 1s);
    Press("GardenChangeUI/Panel/No");
    AwaitGone("GardenChangeUI");
    MiniEventUI::Instance()->Show("garden_noel_x2");
    Picture<"MiniEventUI">("garden");
}

SCREENS_WITH(WithGarden<ScreenTest>, GardenTutorial) {
    StartGarden(1, 60);
    // Takes the id off the list in the save before activating the tutorial, so it does not count
    // as seen. If the id is not on the list, erasing it changes nothing.
    const auto teach = [](const std::string& id) {
        std::erase(DataController::Data().tutorials, id);
        TutorialController::Instance()->ActivateTut(id);
    };
    teach("tut_garden_1");
    Picture<"tut_garden_1">("icon", 2s);
    Press("tut_garden_1/Icon/Content/Spot");
    Picture<"tut_garden_1">("objects", 2s);
    Press("tut_garden_1/Objects/Content");
    Picture<"tut_garden_1">("boxes", 2s);
    Press("tut_garden_1/Boxes/Content");
    Play(1s);
    teach("tut_garden_3");
    Picture<"tut_garden_3">("icon", 2s);
}

SCREENS_WITH(WithBackend<WithGarden<ScreenTest>>, GardenCup) {
    constexpr int fiveDays = 5 * 86'400;
    StartGarden(2);
    // Moves the start back by 432,000 seconds, so the run is already five days old when the player
    // logs in.
    Run().startTimeStamp -= fiveDays;
    LogIn();
    // The board appears some time after the login. The code below uses the returned pointer
    // directly, so it must not go on while that is still null.
    PlayUntil([] { return LeaderboardController::GetLeaderBoardInstance("garden2_1") != nullptr; });
    PassIntroduction();
    LeaderboardController::GetLeaderBoardInstance("garden2_1")->HandleMessage({QenMessageType::OnReceiveItem, "ss_996", 240});
    Press("LeaderboardIcon_Garden");
    AwaitAnswers();
    Picture<"LeaderboardPanel_Garden">();
    Press("LeaderboardPanel_Garden/Panel/Close");
    AwaitGone("LeaderboardPanel_Garden");
    // The result is made up here and handed over as JSON, so the panel can be shown without
    // waiting for the cup to end.
    const LeaderBoardRewardPanelData result{"Garden", "garden2_1", 3, 240, {{"ss_000", 130}, {"ss_001", 12}}};
    LeaderboardRewardPanel::Show({.details = ToJson(result)});
    Picture<"LeaderboardRewardPanel_Garden">();
}
