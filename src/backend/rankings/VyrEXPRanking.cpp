/*
 * Fetches the rivals for an experience race and reports the player's result. GetBot passes its
 * answer to the caller, whereas EndEvent reports nothing back.
 */
#include "backend/rankings/VyrEXPRanking.h"

#include "backend/DomainHelper.h"

void VyrEXPRanking::GetBot(std::string_view triggerPoint, int level, std::function<void(std::vector<RankingEXPDataItem>)> onComplete,
                           PlayerRequest::ErrorAction onError) {
    const std::string query = "?triggerPoint=" + Http::Encode(triggerPoint) + "&level=" + std::to_string(level);
    const auto onAnswer = PlayerRequest::Reading(FromJson<std::vector<RankingEXPDataItem>>, std::move(onComplete));
    // `onError` is needed twice, for reading and for sending, so it is copied and not moved.
    PlayerRequest::Send({DomainHelper::GameUrl("/api/expranking/bots" + query)}, PlayerRequest::Guarded(onAnswer, onError), onError);
}

void VyrEXPRanking::EndEvent(std::string_view triggerPoint, int level, int totalTimePlay, int finalPoint) {
    VyrClient* client = VyrClient::GetInstance();
    if (!client) return;
    const Json result(
        Json::Object{{"triggerPoint", triggerPoint}, {"level", level}, {"totalTimePlay", totalTimePlay}, {"finalPoint", finalPoint}});
    PlayerRequest::Send(PlayerRequest::Post(DomainHelper::GameUrl("/api/expranking/end"), result.ToText()));
    // RankingEvents::UpdateScore makes the same call after sending, so a race result also delays
    // the next score.
    client->ResetTimeSendScore();
}
