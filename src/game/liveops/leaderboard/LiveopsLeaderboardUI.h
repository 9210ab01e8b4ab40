// The popup of the leaderboard event. Each opening updates the points of the simulated players.
#pragma once

#include "game/liveops/leaderboard/BoardRows.h"
#include "game/liveops/leaderboard/LiveopsLeaderboardController.h"
#include "game/liveops/line/EventPopup.h"
#include "game/liveops/line/LineEventIcon.h"

class LiveopsLeaderboardUI : public BasePopup<LiveopsLeaderboardUI, EventPopup> {
public:
    Handle<Popup> Show();
    void OnClickClose() override;
    BoardRows& Board() const { return *board; }

private:
    Handle<BoardRows> board;
    DESCRIBE(LiveopsLeaderboardUI, EventPopup, board)
};

// Icon in the HUD that shows the player's place.
class LiveopsLeaderboardIconController : public IconOf<LineEventIcon, LiveopsLeaderboardController, LiveopsLeaderboardUI> {
public:
    void PerformTutorialAction(std::string_view action, std::function<void(SceneObject&)> pointAt) override;

private:
    void Refresh() override;

    Handle<Text> textTop;
    DESCRIBE(LiveopsLeaderboardIconController, LineEventIcon, textTop)
};
