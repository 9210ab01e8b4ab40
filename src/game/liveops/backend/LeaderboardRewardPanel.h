// The popup with the player's result in a leaderboard event of the backend. The prizes are already pending rewards, and
// are paid when the popup closes. Each event name has its own template "liveops/boards/LeaderboardRewardPanel_<name>".
#pragma once

#include "game/liveops/backend/LeaderboardController.h"
#include "game/liveops/line/Medal.h"
#include "game/save/events/EventStates.h"
#include "game/shell/kit/RewardRow.h"
#include "game/shell/popups/Popup.h"

class LeaderboardRewardPanel : public Popup {
public:
    // If the game has no template for the event, only shows the prizes in a RewardPanel, and returns an empty handle.
    static Handle<Popup> Show(const EndedEvent& event);

    void SelfInstantiate() override {}
    void OnTweenComplete() override;

private:
    void Fill();

    Handle<Medal> medal;
    Handle<Text> textTop, textDes, textPoint, textPlayerName;
    Handle<RewardRow> topRewards;
    Handle<RewardRow> mileStoneRewards;  // optional, for events with milestones
    Handle<SceneObject> mileStonePart;   // hidden if there are no such rewards
    LeaderBoardRewardPanelData result;
    std::shared_ptr<EndedEvent> ended;
    DESCRIBE(LeaderboardRewardPanel, Popup, medal, textTop, textDes, textPoint, textPlayerName, topRewards, mileStoneRewards, mileStonePart)
};
