/*
 * Keeps the player and randomly picked rivals in one list, where the position is the place. Begin
 * fills the list, CalculateBotPoint advances the rivals by the time passed, and AddPoint raises
 * the player's score; the latter two sort again afterwards. Settle takes the final standing and
 * turns the prizes that remain into a pending batch.
 */
#include "game/liveops/leaderboard/LiveopsLeaderboardController.h"

#include "game/core/EnumerableExtension.h"
#include "game/core/TextAssetHolder.h"
#include "game/rewards/Rewards.h"
#include "game/save/PlayerPrefController.h"
#include "game/save/TimeManager.h"
#include "game/save/events/EventClockGuard.h"

// Creates a new board if the saved one lacks the player.
void LiveopsLeaderboardController::LoadRecord(const std::string& saved) {
    LineEventWith::LoadRecord(saved);
    // Self dereferences its search result unchecked, so a loaded board must contain the player. An
    // empty record is left alone.
    if (!saved.empty() && std::ranges::none_of(Data()->users, &LiveopsLeaderboardUserData::isSelf)) Begin();
}

void LiveopsLeaderboardController::Begin() {
    Data()->startTime = TimeManager::UnixTimeNow();
    const auto all =
        JsonHelper::ArrayFromJson<LiveopsLeaderboardUserData>(TextAssetHolder::GetTextAssetContent("LiveopsLeaderboardFakeBots"));
    // One place is left for the player: a `playerCount` of 50 gives 49 rivals.
    Data()->users = EnumerableExtension::PickRandom(all, Config()->playerCount - 1);
    for (LiveopsLeaderboardUserData& rival : Data()->users) {
        rival.isSelf = false;
        // The duration is in minutes, and Setup gets seconds, the unit of `passed` in
        // CalculateBotPoint: 1440 becomes 86400.
        rival.Setup(Config()->duration * 60);
    }
    LiveopsLeaderboardUserData self;
    self.userId = "player";
    self.userName = PlayerPrefController::PlayerName.Get();
    self.avatar = PlayerPrefController::AvatarIndex;
    self.isSelf = true;
    Data()->users.push_back(self);
}

// The sort is stable, so equal scores keep their order: a player who only draws level with the
// rival ahead stays behind.
void LiveopsLeaderboardController::Sort() { std::ranges::stable_sort(Data()->users, std::greater(), &LiveopsLeaderboardUserData::score); }

void LiveopsLeaderboardController::CalculateBotPoint() {
    const std::int64_t passed = TimeManager::UnixTimeNow() - EventClockGuard::EffectiveStart(Data()->startTime);
    for (LiveopsLeaderboardUserData& rival : Data()->users)
        if (!rival.isSelf) rival.score = rival.CalculatePoint(passed, rival.score);
    Sort();
}

// The reference points into the list, and sorting moves the elements, so call this again after
// each Sort instead of keeping the result.
LiveopsLeaderboardUserData& LiveopsLeaderboardController::Self() const {
    return *std::ranges::find_if(Data()->users, &LiveopsLeaderboardUserData::isSelf);
}

void LiveopsLeaderboardController::AddPoint(int point) {
    Self().score = std::min(Self().score + point, CountObject::largest);
    // Sorting comes before the notification and the saving, so that both see the new order.
    Sort();
    onUpdatePoint();
    SaveData();
    LogInfo("Add " + std::to_string(point) + " points. Current  point is " + std::to_string(GetPlayerScore()));
}

// The distance from the start of the list plus one, so index 0 is place 1. It is only right while
// the list is sorted.
int LiveopsLeaderboardController::GetPlayerTop() const { return int(&Self() - Data()->users.data()) + 1; }
int LiveopsLeaderboardController::GetPlayerScore() const { return Self().score; }

const std::vector<CountObject>& LiveopsLeaderboardController::GetRewardsByTop(int top) const {
    static const std::vector<CountObject> none;
    const auto& bands = Config()->rewardDatas;
    if (bands.empty()) return none;
    // Both ends of a band belong to it, and the first match wins. With bands 1-1 and 2-3, place 3
    // gets the second band; place 4 is in none and gets the rewards of the last.
    const auto band = std::ranges::find_if(bands, [top](const auto& each) { return each.fromTop <= top && top <= each.toTop; });
    return band == bands.end() ? bands.back().rewards : band->rewards;
}

void LiveopsLeaderboardController::Settle() {
    LineData()->isComplete = true;
    // The rivals get their points up to now before the place is read, since this can still change
    // it.
    CalculateBotPoint();
    result = {GetPlayerTop(), GetPlayerScore(), {}};
    const std::vector<CountObject> prizes = EventClockGuard::RemainingPrizes(LineData()->logValues, GetRewardsByTop(result.top));
    // With no prizes left, `result.prize` stays the empty batch set above, and nothing becomes
    // pending.
    if (!prizes.empty()) result.prize = Rewards::AddPending({LiveopsUtils::FormatRewards(prizes), name});
}
