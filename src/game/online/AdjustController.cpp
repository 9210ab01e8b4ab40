#include "game/online/AdjustController.h"

#include "game/online/VyrController.h"
#include "game/save/PlayerPrefController.h"
#include "game/save/player/DataWrapperInfo.h"
#include "services/Attribution.h"
#include "services/Service.h"

// Sends the token listed for the milestone that was reached, if there is one.
static void LogMilestone(std::string_view reached, std::initializer_list<std::pair<std::string_view, std::string_view>> tokens) {
    for (const auto& [milestone, token] : tokens)
        if (milestone == reached) AdjustController::LogEvent(token, VyrController::Level());
}

Routine AdjustController::SendDeviceId() {
    co_await NextFrame();
    co_await Seconds(10);
    if (Attribution* attribution = Service<Attribution>::Find())
        attribution->GetDeviceId([](const std::string& id) { VyrController::Instance()->SetUserProperties(PropertyPreset::vyrid, id); });
}

void AdjustController::LogEvent(std::string_view eventToken, const std::string& level) {
    if (Attribution* attribution = Service<Attribution>::Find()) attribution->Event(eventToken, {{"level", level}});
}

void AdjustController::LogShowAdFull() {
    const std::int64_t shown = PlayerPrefController::CountAdsFull + 1;
    PlayerPrefController::CountAdsFull = shown;
    LogMilestone(std::to_string(shown), {{"5", SHOW_ADFULL_5}, {"10", SHOW_ADFULL_10}});
}

void AdjustController::LogUserStartLevel() {
    LogMilestone(VyrController::Level(), {{"4", USER_START_LEVEL_4}, {"7", USER_START_LEVEL_7}, {"8", USER_START_LEVEL_8}});
}

void AdjustController::LogMapComplete(std::string_view mapId) {
    LogMilestone(mapId, {{"2", MAP_2_COMPLETE}, {"3", MAP_3_COMPLETE}, {"4", MAP_4_COMPLETE}, {"5", MAP_5_COMPLETE}});
}

void AdjustController::LogBuyPiggySuccess() { LogEvent(BUY_PIGGYBANK_SUCCESS, VyrController::Level()); }

void AdjustController::LogRetention() {
    LogMilestone(std::to_string(DataWrapperInfo::GetAllDayPlayed().size()), {{"3", USER_D3}, {"7", USER_D7}});
}

void AdjustController::LogCompleteQuest(std::string_view questId) { LogMilestone(questId, {{"q1_01", START_QUEST_1}}); }
