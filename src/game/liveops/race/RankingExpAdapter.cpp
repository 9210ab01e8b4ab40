#include "game/liveops/race/RankingExpAdapter.h"

#include "game/liveops/line/LiveopsMetaController.h"
#include "game/save/GameUtils.h"

static const LineEventRegistration<LiveopsRankingExpController, RankingExpAdapter> raceRegistration;

RankingExpAdapter::RankingExpAdapter() : EventAdapter(LiveopsRankingExpController::Instance(), {QenMessageType::OnReceiveItem}) {
    LiveopsRankingExpController::Instance().onStartBoard.Add(
        this, [this] { Count("Rank_" + std::to_string(LiveopsRankingExpController::Instance().Board().rank)); });
}

void RankingExpAdapter::OnGameMessage(const Message& message) {
    if (message.type == QenMessageType::OnReceiveItem && message.Get<std::string>(0) == Constants::ID::EXP_ID)
        LiveopsRankingExpController::Instance().AddPoint(message.Get<int>(1));
}

int RankingExpAdapter::PointsAtEnd() const {
    std::int64_t points = 0;
    for (const RankData& board : LiveopsRankingExpController::Instance().Data()->ranks) points += board.point;
    return int(std::min<std::int64_t>(points, CountObject::largest));
}

EventResult RankingExpAdapter::GetResult() const {
    const LiveopsRankingExpController& race = LiveopsRankingExpController::Instance();
    return {GameUtils::GetTranslateText("liveops_end_title"),
            GameUtils::GetTranslateText(race.LastPlaces().empty() ? "liveops_end_des" : "race_end_des"),
            race.LastPlaces(),
            {},
            race.LastPrize()};
}
