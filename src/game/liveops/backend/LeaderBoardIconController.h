// Puts an icon into the HUD for each of the backend's leaderboards that the player takes part in, until it is settled.
#pragma once

#include "game/liveops/backend/LeaderboardController.h"
#include "game/shell/kit/Badge.h"
#include "game/shell/kit/TimeLeft.h"
#include "game/story/Herald.h"
#include "runtime/scene/Template.h"

// One of them: the player's rank and the time left. Template "liveops/boards/LeaderboardIcon_<name>".
class LeaderboardIcon : public Component {
public:
    void Init(std::shared_ptr<LeaderBoardInstance> newEvent);
    void OnClick();
    const std::string& TriggerPoint() const { return event->TriggerPoint(); }

    void OnFrame() override;

private:
    void TellNews(std::vector<News>& news) const;
    void LoadRank();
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
