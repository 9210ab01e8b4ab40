/*
 * Fetches the permanent leaderboards and sends the player's score. The three boards differ in
 * their address, and the one for friends also in its body, but they share ReadBoard for the
 * answer.
 */
#include "backend/rankings/VyrLeaderboard.h"

#include "backend/DomainHelper.h"

static std::string BoardUrl(const std::string& call) { return DomainHelper::GameUrl("/api/leaderboard/" + call); }
// An answer of "null" gives an empty optional, and value() then throws, so no blank board reaches
// the caller.
static LeaderboardInfo ReadBoard(const std::string& answer) { return FromJson<std::optional<LeaderboardInfo>>(answer).value(); }

void VyrLeaderboard::GetLeaderBoardGlobal(BoardAction onComplete, ErrorAction onError) {
    PlayerRequest::Ask({BoardUrl("global")}, ReadBoard, std::move(onComplete), std::move(onError));
}

void VyrLeaderboard::GetLeaderBoardInCountry(BoardAction onComplete, ErrorAction onError) {
    PlayerRequest::Ask({BoardUrl("country")}, ReadBoard, std::move(onComplete), std::move(onError));
}

void VyrLeaderboard::GetLeaderBoardFriend(const std::vector<std::string>& facebookIds, BoardAction onComplete, ErrorAction onError) {
    // ToJson writes the list with its brackets and quotes, so the ids 1 and 2 give
    // {"facebookIds":["1","2"]}.
    const std::string body = "{\"facebookIds\":" + ToJson(facebookIds) + "}";
    PlayerRequest::Ask(PlayerRequest::Post(BoardUrl("friend"), body), ReadBoard, std::move(onComplete), std::move(onError));
}

void VyrLeaderboard::UpdateScore(std::int64_t score, std::function<void()> onComplete, ErrorAction onError) {
    const std::string body = Json(Json::Object{{"score", score}}).ToText();
    PlayerRequest::Confirm(PlayerRequest::Post(BoardUrl("update"), body), std::move(onComplete), std::move(onError));
}
