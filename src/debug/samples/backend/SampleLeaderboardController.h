// Controls the scene "LeaderBoardScene": shows the global leaderboard, and sends a score to it.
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
    // Throws if the input is not a whole number.
    void UpdateScore();

    Handle<Text> txtLeaderboard;
    Handle<InputField> inputScore;
    Handle<Button> btnUpdateScore, btnReload;
    DESCRIBE(SampleLeaderboardController, Component, txtLeaderboard, inputScore, btnUpdateScore, btnReload)
};
