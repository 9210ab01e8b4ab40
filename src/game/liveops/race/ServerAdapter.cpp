#include "game/liveops/race/ServerAdapter.h"

#include "runtime/base/Log.h"

void ServerAdapter::EndBoard(std::string_view eventId, int rank, int point, int totalTimePlay) {
    VyrEXPRanking::EndEvent(eventId, rank, totalTimePlay, point);
}

void ServerAdapter::GetBots(std::string_view eventId, int rank, std::function<void(const std::vector<BotData>&)> then,
                            PlayerRequest::ErrorAction fallback) {
    const auto onItems = [then = std::move(then)](const std::vector<RankingEXPDataItem>& items) {
        LogInfo(ToJson(items));
        std::vector<BotData> bots;
        for (const RankingEXPDataItem& item : items) {
            const std::string text = ToJson(item);
            LogInfo(text);
            bots.push_back(FromJson<BotData>(text));
        }
        then(bots);
    };
    VyrEXPRanking::GetBot(eventId, rank, onItems, std::move(fallback));
}
