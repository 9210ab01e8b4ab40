/*
 * Turns a quest's goal into what its row displays: a title, an icon id and a cell on the map to
 * point at. The methods are independent of each other and keep no state.
 */
#include "game/quests/QuestGoal.h"

#include "game/catalog/island/ConfigWrapperBuilding.h"
#include "game/core/Constants.h"
#include "game/save/GameUtils.h"
#include "game/story/ArrowFind.h"
#include "runtime/base/Log.h"
#include "runtime/base/Text.h"

namespace {
// "3, 4" gives (3, 4), as spaces are trimmed. "3", "3,4,5" and "a,4" give nothing.
std::optional<Vector2Int> ParseFocusCell(std::string_view text) {
    const std::vector<std::string> parts = Split(text, ',');
    if (parts.size() != 2) return {};
    const auto x = ParseInt(Trim(parts[0])), y = ParseInt(Trim(parts[1]));
    if (!x || !y) return {};
    return Vector2Int{int(*x), int(*y)};
}
}

std::string QuestGoal::Title(const std::string& questId, int questType, const CountObject& goal) {
    const std::string key = "name_" + questId;
    return GameUtils::ContainTranslateText(key) ? GameUtils::GetTranslateText(key)
                                                : GameUtils::GetQuestName(questType, goal.id, goal.count);
}

std::string QuestGoal::IconId(const CountObject& goal) {
    // Tested before the prefix, so the farm gets "x0" whatever the count is.
    if (goal.id == Constants::ID::FARM_ID) return goal.id + "x0";
    if (!goal.id.starts_with("b_")) return goal.id;
    // The level is kept within what the building can reach: with a maximum of 5, a count of 7 ends
    // in "x5" and a count of -1 in "x0".
    return goal.id + "x" + std::to_string(std::clamp(goal.count, 0, ConfigWrapperBuilding::GetBuildingMaxLevel(goal.id)));
}

void QuestGoal::PointAtCell(const std::string& focusCell, const std::string& questId) {
    if (const auto cell = ParseFocusCell(focusCell)) ArrowFind::Instance()->Show(*cell);
    else LogError("Can not Parse " + focusCell + "  in " + questId);
}
