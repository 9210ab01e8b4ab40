/*
 * Asks the backend for the seasons, their boards and results, and sends scores and claims. Each
 * method builds its address with SeasonUrl and lets PlayerRequest deliver the answer. The finished
 * seasons are assembled by local `read` functions, because their JSON differs from the records.
 * The two boards share AskForSeasonBoard, which does its own error handling to report unreadable
 * answers with a fixed status.
 */
#include "backend/rankings/VyrLeaderboadSeason.h"

#include "backend/DomainHelper.h"
#include "backend/VyrJsonHelper.h"

namespace {
using Season = VyrLeaderboadSeason;

std::string SeasonUrl(const std::string& call) { return DomainHelper::GameUrl("/api/leaderboardseason/" + call); }

// Negative ticks are raised to 0, so -5 gives the same time as 0.
UtcTime DateOf(const Json& ticks) { return TimeOfTicks(std::max<std::int64_t>(ticks.AsInt(), 0)); }

void AskForSeasonBoard(const std::string& call, std::string_view eventId, Season::BoardAction onComplete, Season::ErrorAction onError) {
    constexpr int unreadable = 500;
    // `onError` is copied here, as it is used again below for thrown errors and for failed
    // requests.
    const auto onAnswer = [onComplete = std::move(onComplete), onError](const std::string& answer) {
        // An empty answer is read as "null", which gives no board. It thus ends in the plain
        // message below instead of a parse error.
        const auto board = FromJson<std::optional<LeaderboardInfo>>(answer.empty() ? "null" : answer);
        if (!board && onError) onError(unreadable, "Failed to deserialize leaderboard info");
        if (board && onComplete) onComplete(*board);
    };
    // Text that is not valid JSON throws in `onAnswer`. Guarded gets the same status and a prefix
    // of its own for that case.
    PlayerRequest::Send({SeasonUrl(call + "?eventId=" + Http::Encode(eventId))},
                        PlayerRequest::Guarded(onAnswer, onError, unreadable, "Deserialize error: "), onError);
}
}

void Season::GetActiveEventsData(std::function<void(std::vector<EventData>)> onComplete, ErrorAction onError) {
    PlayerRequest::Ask({SeasonUrl("events")}, VyrJsonHelper::ArrayFromJson<EventData>, std::move(onComplete), std::move(onError));
}

void Season::GetFinishEvents(std::function<void(std::vector<EventFinishedData>)> onComplete, ErrorAction onError) {
    const auto read = [](const std::string& answer) {
        std::vector<EventFinishedData> seasons;
        for (const Json& raw : VyrJsonHelper::ArrayFromJson<Json>(answer)) {
            seasons.push_back({raw["id"].AsText(), int(raw["rank"].AsInt()), raw["reward"].AsText()});
            // Fills the record just added. One row with fewer than six values throws, and then the
            // whole list is lost, not just that season.
            ReadJson(raw["topPlayerRawDatas"], seasons.back().topPlayerDatas);
        }
        return seasons;
    };
    PlayerRequest::Ask({SeasonUrl("finishes")}, read, std::move(onComplete), std::move(onError));
}

void Season::GetRankingFinishEvents(std::function<void(std::vector<EventRankingFinishedData>)> onComplete, int userLimit, int eventLimit,
                                    ErrorAction onError) {
    const auto read = [](const std::string& answer) {
        std::vector<EventRankingFinishedData> seasons;
        for (const Json& raw : VyrJsonHelper::ArrayFromJson<Json>(answer)) {
            // The order must follow the fields of EventRankingFinishedData, since the three dates
            // have the same type and a swap would still compile.
            seasons.push_back({DateOf(raw["startTime"]), DateOf(raw["endTime"]), DateOf(raw["claimAtTime"])});
            ReadJson(raw["leaderboard"], seasons.back().leaderboard);
        }
        return seasons;
    };
    // Both limits are passed on unchecked by this method, as in "?userLimit=10&eventLimit=3".
    const std::string limits = "?userLimit=" + std::to_string(userLimit) + "&eventLimit=" + std::to_string(eventLimit);
    PlayerRequest::Ask({SeasonUrl("ranking-finish" + limits)}, read, std::move(onComplete), std::move(onError));
}

void Season::GetLeaderBoard(std::string_view eventId, BoardAction onComplete, ErrorAction onError) {
    AskForSeasonBoard("leaderboard", eventId, std::move(onComplete), std::move(onError));
}

void Season::GetLeaderBoardInCountry(std::string_view eventId, BoardAction onComplete, ErrorAction onError) {
    AskForSeasonBoard("leaderboard-in-country", eventId, std::move(onComplete), std::move(onError));
}

void Season::UpdateScore(std::string_view eventId, std::int64_t score, std::function<void()> onComplete, ErrorAction onError) {
    const std::string body = Json(Json::Object{{"eventId", eventId}, {"score", score}}).ToText();
    PlayerRequest::Confirm(PlayerRequest::Post(SeasonUrl("update"), body), std::move(onComplete), std::move(onError));
}

void Season::ClaimReward(std::string_view eventId, std::function<void()> onSuccess, ErrorAction onError) {
    // The event is part of the path here, so a '/' in it has to be encoded.
    PlayerRequest::Confirm({SeasonUrl("claim/" + Http::Encode(eventId))}, std::move(onSuccess), std::move(onError));
}
