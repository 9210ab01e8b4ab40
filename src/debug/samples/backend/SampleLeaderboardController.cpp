/*
 * Connects the buttons on creation, then waits for the login before the first load. A sent score
 * reloads the board from its callback, so the request for the rows comes after the answer to the
 * update.
 */
#include "debug/samples/backend/SampleLeaderboardController.h"

#include "backend/VyrCore.h"
#include "backend/rankings/VyrLeaderboard.h"

REGISTER(SampleLeaderboardController)

void SampleLeaderboardController::OnCreated() {
    btnUpdateScore->onClick.Add(this, &SampleLeaderboardController::UpdateScore);
    btnReload->onClick.Add(this, &SampleLeaderboardController::LoadLeaderBoard);
}

void SampleLeaderboardController::OnFirstFrame() { StartRoutine(LoadAfterLogin()); }

// Checks once per frame, and loads at once if the player is already logged in.
Routine SampleLeaderboardController::LoadAfterLogin() {
    while (!VyrCore::Instance().IsLoggedIn()) co_await NextFrame();
    LoadLeaderBoard();
}

void SampleLeaderboardController::LoadLeaderBoard() {
    txtLeaderboard->SetText("");
    // The handle lets the callback notice that the text has gone by the time the board arrives.
    VyrLeaderboard::GetLeaderBoardGlobal([text = txtLeaderboard](LeaderboardInfo board) {
        if (!text) return;
        std::string rows = text->GetText();
        for (const LeaderboardItem& row : board.leaderboard) rows += row.userName + " - " + std::to_string(row.score) + "\n";
        text->SetText(rows);
    });
}

void SampleLeaderboardController::UpdateScore() {
    if (!inputScore) return;
    // Spaces around the number are allowed: " 12 " sends 12, while "abc" throws before anything is
    // sent.
    const auto score = ParseInt(Trim(inputScore->GetText()));
    if (!score) throw WrongValueError("the score is not a whole number");
    VyrLeaderboard::UpdateScore(*score, IfAlive(this, [this] { LoadLeaderBoard(); }));
}
