/*
 * Opens the board popup and writes the player's place on the HUD icon. Show returns an empty
 * handle unless the event is active; otherwise it first updates and sorts the players, then turns
 * them into rows with their prizes, passes these to the board and starts the countdown.
 */
#include "game/liveops/leaderboard/LiveopsLeaderboardUI.h"

#include "game/liveops/line/LiveopsUtils.h"
#include "game/shell/RunningTutorial.h"

REGISTER(LiveopsLeaderboardUI)
REGISTER(LiveopsLeaderboardIconController)

Handle<Popup> LiveopsLeaderboardUI::Show() {
    LiveopsLeaderboardController& event = LiveopsLeaderboardController::Instance();
    if (!event.IsActive()) return {};
    Open();
    event.CalculateBotPoint();
    std::vector<BoardRow> rows;
    // The number of rows so far plus one is the place of the user being added: the first user
    // meets an empty list and gets the rewards of place 1.
    for (const LiveopsLeaderboardUserData& user : event.Data()->users)
        rows.push_back({user.userId, user.userName, std::to_string(user.avatar), user.score, user.isSelf,
                        LiveopsUtils::PreviewOf(event.GetRewardsByTop(int(rows.size()) + 1))});
    // The start time identifies the run, so a new event does not show arrows based on the previous
    // one.
    board->Show(event.name, std::to_string(event.Data()->startTime), rows);
    CountDown(event);
    DelayInvoke([this] { board->ScrollToTop(); }, 0.3);
    // CalculateBotPoint sorts without notifying, so listeners learn here that places may have
    // changed.
    event.onUpdatePoint();
    return this;
}

// Cannot be closed during the tutorial of the race. This event's own tutorial does not block the button.
void LiveopsLeaderboardUI::OnClickClose() {
    if (RunningTutorial::Name() != "tt_liveops_ranking_exp") RunTweenClosePopup();
}

void LiveopsLeaderboardIconController::Refresh() {
    if (EventOf().IsActive()) textTop->SetText(std::to_string(EventOf().GetPlayerTop()));
}

void LiveopsLeaderboardIconController::PerformTutorialAction(std::string_view action, std::function<void(SceneObject&)> pointAt) {
    if (action != "HighlightFirstLeaderboardReward") return LineEventIcon::PerformTutorialAction(action, std::move(pointAt));
    // Does nothing while the popup is not showing.
    if (LiveopsLeaderboardUI::IsShowing()) LiveopsLeaderboardUI::Instance()->Board().HighlightFirstReward();
}
