#include "game/liveops/race/LiveopsRankingExpController.h"

#include "game/core/EnumerableExtension.h"
#include "game/core/TextAssetHolder.h"
#include "game/rewards/Rewards.h"
#include "game/save/TimeManager.h"
#include "game/save/events/EventClockGuard.h"

namespace {
constexpr int rivals = 4, winners = 3;
constexpr double secondsBetweenChecks = 60;

std::vector<BotData> RivalsOfRank(int rank) {
    const auto groups = JsonHelper::ArrayFromJson<BotDataWrapper>(TextAssetHolder::GetTextAssetContent("RankingExpBotData"));
    const auto group = std::ranges::find(groups, std::clamp(rank, 1, LiveopsRankingExpConfig::highestRank), &BotDataWrapper::rank);
    return group == groups.end() ? std::vector<BotData>() : EnumerableExtension::PickRandom(group->bots, rivals);
}
}

void LiveopsRankingExpController::LoadRecord(const std::string& saved) {
    LineEventWith::LoadRecord(saved);
    if (saved.empty()) return;
    if (Data()->ranks.empty()) StartNewBoard();
    else if (!Board().IsCompleted()) CalculateBotsPoint();  // the bots continued while the player was away
}

// If the data comes from an earlier start with a wrong clock, the prize of its last race may still be unclaimed.
void LiveopsRankingExpController::Begin() {
    if (!Data()->ranks.empty()) ShowResult();
    StartNewBoard();
}

const RankConfig& LiveopsRankingExpController::RankOf(int rank) const {
    static const RankConfig none;
    const auto& ranks = Config()->ranks;
    const auto found = std::ranges::find(ranks, std::clamp(rank, 1, LiveopsRankingExpConfig::highestRank), &RankConfig::index);
    return found == ranks.end() ? none : *found;
}

const std::vector<CountObject>& LiveopsRankingExpController::RewardsOf(int top) const {
    static const std::vector<CountObject> none;
    const auto& rewards = RankOf(Board().rank).topRewards;
    return top < 1 || std::size_t(top) > rewards.size() ? none : rewards[std::size_t(top) - 1].rewards;
}

void LiveopsRankingExpController::StartNewBoard() {
    const int rank = Data()->ranks.empty() ? 1 : Board().rank + (Board().IsWon() ? 1 : 0);
    Data()->ranks.push_back({.rank = rank, .timeStart = EventClockGuard::NewStartTime()});
    Data()->isWaitingForNewRank = false;
    Data()->bots = RivalsOfRank(rank);
    for (BotData& bot : Data()->bots) bot.Setup(Config()->duration * 60);
    onStartBoard();
    SaveData();
}

// Bots that reach the goal in the same update are placed in the order of the list.
void LiveopsRankingExpController::CalculateBotsPoint() {
    const std::int64_t passed = TimeManager::UnixTimeNow() - EventClockGuard::EffectiveStart(Board().timeStart);
    for (BotData& bot : Data()->bots) {
        bot.currentPoint = bot.CalculatePoint(passed, bot.currentPoint);
        if (bot.top == 0 && bot.currentPoint >= MaxPoint()) bot.top = std::ranges::max(Data()->bots, {}, &BotData::top).top + 1;
    }
    onUpdatePoint();
}

int LiveopsRankingExpController::BotsAtGoal() const {
    return int(std::ranges::count_if(Data()->bots, [goal = MaxPoint()](const BotData& bot) { return bot.currentPoint >= goal; }));
}

int LiveopsRankingExpController::GetPlayerTop() const {
    if (Board().IsCompleted()) return Board().top;
    return 1 + int(std::ranges::count_if(Data()->bots, [own = Board().point](const BotData& bot) { return bot.currentPoint > own; }));
}

void LiveopsRankingExpController::AddPoint(int point) {
    Board().point = std::min(Board().point + point, CountObject::largest);
    onUpdatePoint();
    CheckCompleteBoard();
    SaveData();
}

void LiveopsRankingExpController::Check() {
    if (Clock::RealSeconds() - lastCheck < secondsBetweenChecks) return;
    lastCheck = Clock::RealSeconds();
    CheckCompleteBoard();
    SaveData();
}

// Ends the race once the player or three bots have reached the goal, and fixes the player's place. If the player has
// reached it, the bots' points are not updated first, so that none of them overtakes the player at this moment.
void LiveopsRankingExpController::CheckCompleteBoard() {
    if (Board().IsCompleted()) return;
    if (Board().point < MaxPoint()) {
        CalculateBotsPoint();
        if (BotsAtGoal() < winners) return;
    }
    Board().top = BotsAtGoal() + 1;
    onCompleteBoard();
}

RewardBatch LiveopsRankingExpController::ShowResult() {
    if (!IsActive() || !Board().IsCompleted() || Data()->isWaitingForNewRank) return {};
    Data()->isWaitingForNewRank = true;
    const auto& rewards = RewardsOf(Board().top);
    const RewardBatch prize = rewards.empty() ? RewardBatch() : Rewards::AddPending({LiveopsUtils::FormatRewards(rewards), name});
    SaveData();
    return prize;
}

void LiveopsRankingExpController::Settle() {
    lastPrize = ShowResult();
    lastPlaces.clear();
    for (const RankData& board : Data()->ranks)
        if (board.IsCompleted()) lastPlaces.push_back(board.top);
}
