// The popup of a leaderboard event of the backend: the ranks with their prizes and, if the event has milestones, a
// progress bar on which they can be claimed. The first time, it may show a welcome page. Each event name has its own
// template "liveops/boards/LeaderboardPanel_<name>".
#pragma once

#include "game/liveops/backend/LeaderBoardInstance.h"
#include "game/liveops/leaderboard/BoardRows.h"
#include "game/liveops/line/EventPopup.h"
#include "game/shell/kit/ProgressBar.h"
#include "runtime/sound/Sound.h"
#include "runtime/ui/Image.h"

// A milestone on the progress bar.
class LeaderboardRewardMilestone : public Component {
public:
    void Init(const MilestoneInfo& milestone, std::function<void()> onTap);
    void SetClaim(bool claimed, bool reachScore);
    void OnClick() { onClick(); }

private:
    Handle<SceneObject> highlight, tick;
    Handle<Image> icon;
    Handle<Text> textQuantity;
    Handle<CanvasGroup> canvasGroup;
    std::function<void()> onClick;
    DESCRIBE(LeaderboardRewardMilestone, Component, highlight, tick, icon, textQuantity, canvasGroup, OnClick)
};

class LeaderboardPanel : public EventPopup {
public:
    // Returns the panel for an event name, and creates it on first use. Empty if the game has no template for the event.
    static Handle<LeaderboardPanel> GetPopup(const std::string& eventName);
    Handle<Popup> Show(std::shared_ptr<LeaderBoardInstance> shown);
    void OnClickClosePopupWelcome();

    void SelfInstantiate() override {}

private:
    void ShowBoard();
    void LoadBoard();
    void UpdateBoard(const std::vector<UserData>& rows);
    void UpdateScore();
    void OnClickMileStone(int index);
    std::vector<CountObject> GetRewards(int rank) const;

    Handle<SceneObject> board, popupWelcome, loadingIcon;
    Handle<BoardRows> rows;
    Handle<ProgressBar> progress;  // optional, like the next two fields
    Handle<SceneObject> mileStoneHolder;
    Template milestoneElementTemplate;
    Sound milestoneClip, clickElementClip;
    std::shared_ptr<LeaderBoardInstance> event;
    static inline PerRun<std::map<std::string, Handle<LeaderboardPanel>>> panels;
    DESCRIBE(LeaderboardPanel, EventPopup, board, popupWelcome, loadingIcon, rows, progress, mileStoneHolder, milestoneElementTemplate,
             milestoneClip, clickElementClip, OnClickClosePopupWelcome)
};
