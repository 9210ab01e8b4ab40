// The rows of a leaderboard: the first three players on a podium, the others in a list, the player's own row in
// green. If the player is not among the first three, a copy of their row is pinned below the list. Arrows show who
// has climbed or dropped since the board was last shown. Template: liveops/Board.
#pragma once

#include "game/rewards/PopupGiftInfo.h"
#include "runtime/scene/Template.h"
#include "runtime/ui/ScrollView.h"

struct BoardRow {
    std::string id, name;
    std::string avatar;  // number of the picture, or "0" for a random one; not used for the player, whose own avatar is shown
    int score = 0;
    bool isSelf = false;
    std::vector<CountObject> rewards;
};

class LeaderboardElement;

class BoardRows : public Component {
public:
    // `rows` start with the best player. The order is saved for the arrows, until another `run` of the event is shown.
    void Show(const std::string& event, const std::string& run, const std::vector<BoardRow>& rows);
    void ScrollToTop();
    // Shows the rewards of a place in a bubble above its gift.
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
    float fullHeight = 0;
    DESCRIBE(BoardRows, Component, podium, elementTemplate, elementHolder, rankScroll, playerElement, popupGiftInfo)
};
