/*
 * Converts spent gems and energy into points, adds them to the controller's board and lets them
 * fly to the event's icon. At the end it builds the result from what the controller stored when it
 * settled.
 */
#include "game/liveops/leaderboard/LeaderboardLevelAdapter.h"

#include "game/liveops/line/LiveopsMetaController.h"
#include "game/liveops/line/Medal.h"
#include "game/save/GameUtils.h"
#include "game/save/PlayerPrefController.h"

static const LineEventRegistration<LiveopsLeaderboardController, LeaderboardLevelAdapter> levelLeaderboardRegistration;

void LeaderboardLevelAdapter::OnGameMessage(const Message& message) {
    constexpr int pointsForEnergy = 1, pointsForGems = 10;
    const std::string& id = message.Get<std::string>(0);
    const int rate = id == Constants::ID::GEM_ID ? pointsForGems : id == Constants::ID::ENERGY_ID ? pointsForEnergy : 0;
    if (rate == 0) return;
    // The amount is capped before the multiplication, so that even at the gem rate the product
    // stays within `CountObject::largest`. Five gems give 50 points, five units of energy give 5.
    const int points = rate * std::min(message.Get<int>(1), CountObject::largest / pointsForGems);
    LiveopsLeaderboardController::Instance().AddPoint(points);
    FlyPoints("leaderboard_reward", points);
}

EventResult LeaderboardLevelAdapter::GetResult() const {
    // Settle must have run, as it is what fills LastResult.
    const auto& [top, score, prize] = LiveopsLeaderboardController::Instance().LastResult();
    return {Medal::Ordinal(top),
            GameUtils::GetTranslateText("leaderboard_end", {std::to_string(top), std::to_string(score)}),
            {top},
            PlayerPrefController::PlayerName,
            prize};
}
