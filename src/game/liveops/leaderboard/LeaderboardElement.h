// One player's place on a leaderboard: a row of the list, or a step of the podium.
#pragma once

#include "game/liveops/leaderboard/BoardRows.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"

class LeaderboardElement : public Component {
public:
    // `climbed` is the number of places gained since the board was last shown.
    void SetupData(BoardRows& board, const BoardRow& row, int top, int climbed);
    void OnClickGift();

private:
    void ShowAvatar(const BoardRow& row) const;

    Handle<Image> bg;  // optional, like textTop and the arrows
    Sprite bgNormal, bgPlayer;
    Handle<SceneObject> ownSign;  // optional; marks the player's own place where there is no `bg`
    Handle<Image> avatar, gift;
    Handle<Text> textName, textScore, textTop;
    Handle<SceneObject> arrowUp, arrowDown;
    Handle<BoardRows> shownOn;
    std::vector<CountObject> rewards;
    DESCRIBE(LeaderboardElement, Component, bg, bgNormal, bgPlayer, ownSign, avatar, gift, textName, textScore, textTop, arrowUp, arrowDown,
             OnClickGift)
};
