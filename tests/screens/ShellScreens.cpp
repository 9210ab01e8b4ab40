/*
 * Covers the screens around the game: the start with its intro and connection notices, popups for
 * missing resources, the same popups during a discount, and a board laid over the island. Most
 * popups are shown directly through their instance with chosen amounts, so no play is needed to
 * reach them. Within a walk, a popup is often shown again with other content before it is closed.
 */
#include "game/save/GameUtils.h"
#include "game/save/TimeManager.h"
#include "game/shell/missing/ResourceMissingMultiple.h"
#include "game/shell/missing/ResourceMissingSingle.h"
#include "game/shell/missing/ResourceShowInfo.h"
#include "game/shell/popups/InternetWarningPopup.h"
#include "game/shell/popups/Notify.h"
#include "game/store/shop/ShopPanel.h"
#include "tests/screens/ScreenTest.h"

SCREENS(Start) {
    Scenes::Load("Start");
    Picture<"NoConnection">();
    SceneController::Instance().LoadSceneInstantly("Splash");
    Picture<"Intro">("", 3s);
    Tap("Sunny/Words/Next");
    Picture<"Intro">("cloudy", 4s);
    Tap("Cloudy/Words/Next");
    Picture<"Intro">("waiting", 2s);
    Tap("Skip");
    // Taken without settling, because the game goes on to MAP_1 by itself and the splash would
    // soon be gone.
    Picture<"Screen">("splash", 0s);
    PlayUntilScene("MAP_1");
    // Asks for a scene that can't be loaded, to bring up the notice.
    SceneController::Instance().LoadSceneInstantly("Unreachable");
    Picture<"Notice">("unreachable");
}

SCREENS(Shell) {
    StartGameAt({.level = 4, .quests = {"q2_09"}, .items = {{"m_21", 3}}});
    const auto close = [this](const std::string& popup) {
        Tap(popup + "/Panel/Close");
        AwaitGone(popup);
    };
    // The empty function fills the place of the callback, since the walk only looks at the popup
    // and closes it.
    ResourceMissingSingle::Instance()->Show("t_01", 2, [] {});
    Picture<"ResourceMissingSingle">();
    close("ResourceMissingSingle");

    // The start gives 3 of m_21, which covers the 2 asked for here, but no m_22 or m_20. The
    // picture can therefore show covered and lacking items side by side.
    ResourceMissingMultiple::Instance()->Init({{"m_21", 2}, {"m_22", 1}, {"m_20", 14}}, [] {}, {}, {}, "craft_t_01");
    Picture<"ResourceMissingMultiple">();
    close("ResourceMissingMultiple");

    ResourceShowInfo::Instance()->Show("m_21");
    Picture<"ResourceShowInfo">();
    close("ResourceShowInfo");

    using enum InternetWarningPopup::WarningType;
    // The three warnings are shown one after another in the same popup, so a single close after
    // the loop is enough.
    for (const auto& [warning, name] : {std::pair{DownloadResource, "download"}, {BuyIAP, "purchase"}, {Simple, "simple"}}) {
        InternetWarningPopup::Instance()->Show(warning);
        Picture<"InternetWarningPopup">(name);
    }
    close("InternetWarningPopup");

    Notify::Instance()->Show(GameUtils::GetTranslateText("save_failed"));
    Picture<"Notify">();
}

// During a discount for gems, the old price is shown beside the new one.
SCREENS(ShellDiscount) {
    StartGameAt({.level = 7, .quests = {"q2_09"}, .items = {{"m_21", 9}}, .changeSave = [](GameData& data) {
                     // A start time of now makes the discount run during the walk.
                     data.miniEventData = {.id = "reduce_gem", .startTime = TimeManager::UnixTimeNow()};
                 }});
    ResourceMissingSingle::Instance()->Show("t_01", 12, [] {});
    Picture<"ResourceMissingSingle">("discount");
    // Shown while the popup for t_01 is still open. The same instance takes the new content, and
    // one press closes it.
    ResourceMissingSingle::Instance()->Show("ss_001", 72, [] {});
    Picture<"ResourceMissingSingle">("wait_discount");
    Press("ResourceMissingSingle/Panel/Close");
    ResourceMissingMultiple::Instance()->Init({{"m_21", 2}, {"m_22", 1}, {"m_20", 14}}, [] {}, {}, {}, "craft_t_01");
    Picture<"ResourceMissingMultiple">("discount");
    Press("ResourceMissingMultiple/Panel/Close");
    Look("b_02");
    Press("b_02");
    Picture<"UpgradeHouseUI">("discount");
}

// The board hides the island, and popups open above the board.
SCREENS(ShellOverlayScene) {
    StartGameAt({.level = 4, .quests = {"q4_03"}});
    // In the walk Resources this tap brings up the harvest bubble, so the island has something
    // open when the board covers it.
    Tap("r_21 at -6,-25");
    Play(500ms);
    // Overlay mode loads the board on top of the running island scene instead of replacing it.
    Scenes::Load("Board", Scenes::Mode::Overlay);
    Picture<"Board">();
    ShopPanel::Instance()->Show();
    Picture<"ShopPanel">("over a board");
}
