// The scene "LeaderBoardScene": the leaderboard of the world, and a score to send to it.
#pragma once

#include "runtime/ui/Button.h"
#include "runtime/ui/InputField.h"
#include "runtime/ui/Text.h"

class SampleLeaderboardController : public Component {
public:
    void OnCreated() override;
    void OnFirstFrame() override;

private:
    Routine LoadAfterLogin();
    void LoadLeaderBoard();
    // Throws for what is no whole number.
    void UpdateScore();

    Handle<Text> txtLeaderboard;
    Handle<InputField> inputScore;
    Handle<Button> btnUpdateScore, btnReload;
    DESCRIBE(SampleLeaderboardController, Component, txtLeaderboard, inputScore, btnUpdateScore, btnReload)
};
