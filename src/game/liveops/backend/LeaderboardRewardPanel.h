// How one of the backend's leaderboards ended for the player. What was won is owed already, and handed over as it closes.
// Each event has a template "liveops/boards/LeaderboardRewardPanel_<name>".
#pragma once

#include "game/liveops/backend/LeaderboardController.h"
#include "game/liveops/line/Medal.h"
#include "game/save/events/EventStates.h"
#include "game/shell/kit/RewardRow.h"
#include "game/shell/popups/Popup.h"

class LeaderboardRewardPanel : public Popup {
public:
    // Empty, and nothing opens, for an event whose look the game does not have.
    static Handle<Popup> Show(const EndedEvent& event);

    void SelfInstantiate() override {}
    void OnTweenComplete() override;

private:
    void Fill();

    Handle<Medal> medal;
    Handle<Text> textTop, textDes, textPoint, textPlayerName;
    Handle<RewardRow> topRewards;
    Handle<RewardRow> mileStoneRewards;  // optional, for an event that has some
    Handle<SceneObject> mileStonePart;   // hidden without any
    LeaderBoardRewardPanelData result;
    std::shared_ptr<EndedEvent> ended;
    DESCRIBE(LeaderboardRewardPanel, Popup, medal, textTop, textDes, textPoint, textPlayerName, topRewards, mileStoneRewards, mileStonePart)
};
