#include "game/online/AdjustController.h"

#include "game/core/ReportedPlayer.h"
#include "game/save/PlayerPrefController.h"
#include "services/Attribution.h"
#include "services/Service.h"

void AdjustController::LogEvent(std::string_view eventToken, const std::string& level) {
    if (Attribution* attribution = Service<Attribution>::Find()) attribution->Event(eventToken, {{"level", level}});
}

void AdjustController::LogShowAdFull() {
    const std::int64_t shown = PlayerPrefController::CountAdsFull + 1;
    PlayerPrefController::CountAdsFull = shown;
    const std::string level = ReportedPlayer::Current().Level();
    if (shown == 5) LogEvent(SHOW_ADFULL_5, level);
    if (shown == 10) LogEvent(SHOW_ADFULL_10, level);
}

void AdjustController::LogCompleteQuest(std::string_view questId) {
    if (questId == "q1_01") LogEvent(START_QUEST_1, ReportedPlayer::Current().Level());
}
