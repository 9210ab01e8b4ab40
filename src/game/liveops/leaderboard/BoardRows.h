// The board of a leaderboard: the first three on a podium, the others in a list, the player's row in green. While it is
// not among the first three, the player's row is pinned below the list, too. Arrows tell who has climbed or dropped since
// the last look. Template: liveops/Board.
#pragma once

#include "game/rewards/PopupGiftInfo.h"
#include "runtime/scene/Template.h"
#include "runtime/ui/ScrollView.h"

struct BoardRow {
    std::string id, name;
    std::string avatar;  // the number of a picture; of the player, his own is shown
    int score = 0;
    bool isSelf = false;
    std::vector<CountObject> rewards;
};

class LeaderboardElement;

class BoardRows : public Component {
public:
    // The best first. The places are remembered for each run of an event, also for the next start.
    void Show(const std::string& event, const std::string& run, const std::vector<BoardRow>& rows);
    void ScrollToTop();
    // What the place wins, in the bubble above its gift.
    void ShowGift(SceneObject& place, const std::vector<CountObject>& rewards);
    void HighlightFirstReward();

private:
    void MakePlaces(std::size_t count);
    void LeaveRoomForPinnedRow();

    std::vector<Handle<LeaderboardElement>> podium;
    Template elementTemplate;
    Handle<SceneObject> elementHolder;
    Handle<ScrollView> rankScroll;
    Handle<LeaderboardElement> playerElement;
    Handle<PopupGiftInfo> popupGiftInfo;
    float heightOfPinnedRow = 62;
    float fullHeight = 0;
    DESCRIBE(BoardRows, Component, podium, elementTemplate, elementHolder, rankScroll, playerElement, popupGiftInfo, heightOfPinnedRow)
};
