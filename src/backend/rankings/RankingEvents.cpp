/*
 * Asks the backend about competitions with a time limit, reports scores and claims rewards. UrlOf
 * puts the ranking type into each address, and the derived classes choose that type through the
 * template argument. Answers are turned into records before they reach the caller's callback.
 * UpdateScore has no callback and depends on a timer in VyrClient.
 */
#include "backend/rankings/RankingEvents.h"

#include "backend/DomainHelper.h"
#include "backend/VyrJsonHelper.h"
#include "runtime/base/Text.h"

// The address already has a query, so callers add further parameters with '&'. For type 2,
// "events" becomes "/api/sdk/ranking/events?rankingType=2".
template<int rankingType> std::string RankingEvents<rankingType>::UrlOf(const std::string& call) {
    return DomainHelper::GameUrl("/api/sdk/ranking/" + call + "?rankingType=" + std::to_string(rankingType));
}

template<int rankingType> void RankingEvents<rankingType>::UpdateScore(std::string_view eventId, int score) {
    VyrClient* client = VyrClient::GetInstance();
    if (!client || !client->IsAllowSendScore()) return;
    PlayerRequest::Send(PlayerRequest::Post(UrlOf("updatescore"), Json(Json::Object{{"eventId", eventId}, {"score", score}}).ToText()));
    // Reached only after a send, so dropped scores do not prolong the wait.
    client->ResetTimeSendScore();
}

template<int rankingType>
void RankingEvents<rankingType>::UpdateScoreAndGetLeaderBoard(std::string_view eventId, int score,
                                                              std::function<void(std::vector<UserData>)> onComplete, ErrorAction onError) {
    // The event and the score travel in the address, as in "leaderboard/7?rankingType=1&score=50".
    PlayerRequest::Ask(PlayerRequest::Post(UrlOf("leaderboard/" + Http::Encode(eventId)) + "&score=" + std::to_string(score)),
                       VyrJsonHelper::ArrayFromJson<UserData>, std::move(onComplete), std::move(onError));
}

template<int rankingType>
void RankingEvents<rankingType>::GetFinishEvents(std::function<void(std::vector<EventFinishedData>)> onComplete, ErrorAction onError) {
    const auto read = [](const std::string& answer) {
        std::vector<EventFinishedData> events;
        for (const Json& raw : VyrJsonHelper::ArrayFromJson<Json>(answer)) {
            events.push_back({raw["id"].AsText(), int(raw["top"].AsInt()), raw["reward"].AsText(), raw["milestones"].AsText()});
            // The players arrive under another name than the field's, so they are read separately,
            // straight into the record just added.
            ReadJson(raw["topPlayerRawDatas"], events.back().topPlayerDatas);
        }
        return events;
    };
    PlayerRequest::Ask({UrlOf("finishes")}, read, std::move(onComplete), std::move(onError));
}

template<int rankingType>
void RankingEvents<rankingType>::ClaimReward(std::string_view eventId, std::function<void()> onSuccess, ErrorAction onError) {
    PlayerRequest::Confirm({UrlOf("claim/" + Http::Encode(eventId))}, std::move(onSuccess), std::move(onError));
}

// The template's methods are defined in this file, so other files can link just the types
// instantiated here. A further ranking type needs its own line.
template class RankingEvents<1>;
template class RankingEvents<2>;

void VyrEventProgress::GetEventData(std::string_view triggerPoint, std::function<void(EventData)> onEventExist, ErrorAction onError) {
    const auto onAnswer = [onEventExist = std::move(onEventExist)](const std::string& answer) {
        // An empty optional means that there is no event, and then the callback is not called.
        const auto event = VyrSerializer::Deserialize<std::optional<EventData>>(answer, RequestContentType::Json);
        if (event && onEventExist) onEventExist(*event);
    };
    PlayerRequest::Send({UrlOf("events") + "&triggerPoint=" + Http::Encode(triggerPoint)}, onAnswer, std::move(onError));
}

void VyrEventTimeline::GetActiveEventsData(double ratingPoint, std::function<void(std::vector<EventData>)> onComplete,
                                           ErrorAction onError) {
    PlayerRequest::Ask({UrlOf("events") + "&ratingPoint=" + Http::Encode(ToText(ratingPoint))}, VyrJsonHelper::ArrayFromJson<EventData>,
                       std::move(onComplete), std::move(onError));
}
