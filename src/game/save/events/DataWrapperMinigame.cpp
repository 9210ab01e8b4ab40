#include "game/save/events/DataWrapperMinigame.h"

#include "game/core/Contains.h"
#include "game/core/Utils.h"
#include "game/save/DataController.h"

namespace {
std::string EditionKey(std::string_view minigameId, std::int64_t endDate) {
    const std::chrono::year_month_day date = Utils::DateOf(endDate);
    return std::string(minigameId) + "_T" + std::to_string(unsigned(date.month())) + "_" + std::to_string(int(date.year()));
}
}

bool DataWrapperMinigame::IsMinigameComplete(std::string_view minigameId, std::int64_t endDate) {
    return Contains(DataController::Data().completedMinigames, EditionKey(minigameId, endDate));
}

void DataWrapperMinigame::EndEvent(std::string_view minigameId, std::int64_t endDate) {
    DataController::Data().completedMinigames.push_back(EditionKey(minigameId, endDate));
    DataController::SaveData(false);
}

void DataWrapperMinigame::Resume(std::string_view minigameId, std::int64_t endDate) {
    std::erase(DataController::Data().completedMinigames, EditionKey(minigameId, endDate));
}

bool DataWrapperMinigame::HasCompletedLesson(std::string_view minigameId) { return Contains(DataController::Data().tutorials, minigameId); }

void DataWrapperMinigame::SetLessonCompleted(std::string_view minigameId) {
    if (!HasCompletedLesson(minigameId)) DataController::Data().tutorials.emplace_back(minigameId);
}
