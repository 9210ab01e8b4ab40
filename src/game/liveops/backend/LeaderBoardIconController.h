// Icons in the HUD for the backend's leaderboards. LeaderBoardIconController creates one for each leaderboard that
// the player takes part in, and removes it when the result is there.
#pragma once

#include "game/liveops/backend/LeaderboardController.h"
#include "game/shell/kit/Badge.h"
#include "game/shell/kit/TimeLeft.h"
#include "game/story/NewsQueue.h"
#include "runtime/scene/Template.h"

// The icon of one leaderboard: shows the player's rank and the time left. Template "liveops/boards/LeaderboardIcon_<name>".
class LeaderboardIcon : public Component {
public:
    void Init(std::shared_ptr<LeaderBoardInstance> newEvent);
    void OnClick();
    const std::string& TriggerPoint() const { return event->TriggerPoint(); }

    void OnFrame() override;

private:
    void AddNews(std::vector<News>& news) const;
    void OnScore(int points);
    void CheckNotiActive();
    void OnTimeUp();

    std::string dialogId = "dialog_ranking1";
    Handle<Badge> noti;
    Handle<Text> textTop;
    Handle<TimeLeft> clock;
    std::shared_ptr<LeaderBoardInstance> event;
    bool hasSentLastScore = false;
    DESCRIBE(LeaderboardIcon, Component, dialogId, noti, textTop, clock, OnClick)
};

class LeaderBoardIconController : public Component {
public:
    void OnFirstFrame() override;

private:
    void SpawnIcon(LeaderBoardInstance& event);
    void OnComplete(const LeaderBoardRewardPanelData& result);

    std::vector<Handle<LeaderboardIcon>> icons;
    DESCRIBE(LeaderBoardIconController, Component)
};
