/*
 * Holds what the kinds of daily quests have in common: the level check, the target and the
 * counting. Some targets depend on the player, so the values behind them are saved at the start of
 * the day and read back by GetRequirementCount. Subclasses decide which messages count and pass
 * the amount to Progressing, which changes the saved state and announces it.
 */
#include "game/quests/daily/DailyQuestKind.h"

#include "game/catalog/items/ConfigWrapperLevel.h"
#include "game/core/MessageManager.h"
#include "game/core/Utils.h"
#include "game/quests/daily/DailyQuestController.h"
#include "game/save/PlayerPrefController.h"
#include "game/save/TimeManager.h"
#include "game/save/offers/DataWrapperIAP.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/shell/SceneRoles.h"

namespace {
constexpr std::string_view harvestAllPlots = "dq_01", earnExperience = "dq_07", spendMuchEnergy = "dq_15";
constexpr int groupDoubledForBuyers = 4;

// A value of the player that is saved when the day begins.
struct DayStartValue {
    std::string_view key;
    int (*now)();
    void Remember() const { Preferences::SetInt(key, now()); }
    // Falls back to the current value if none has been saved.
    int Get() const { return int(Preferences::GetInt(key, now())); }
};
constexpr DayStartValue plotsAtStart{"farm_start_day", [] { return ConfigWrapperLevel::GetLevelData(DataWrapperInfo::Level())->maxFarm; }};
constexpr DayStartValue maxEnergyAtStart{"max_energy_start_day", [] { return int(DataWrapperInfo::MaxEnergy()); }};
constexpr DayStartValue levelAtStart{"level_start_day", &DataWrapperInfo::Level};

// A first purchase made today does not count yet, so it cannot raise a target in the middle of the
// day.
bool HasBoughtBeforeToday() { return DataWrapperIAP::HasBoughtIAP() && !TimeManager::IsToday(PlayerPrefController::FirstIAPTimestamp); }
}

DailyQuestKind::DailyQuestKind(DailyQuestKindData kindData)
    : data(std::move(kindData)), messageType(Utils::ConvertStringToEnum<QenMessageType>(data.messageType)) {}

bool DailyQuestKind::IsUnlock() const { return DataWrapperInfo::Level() >= data.unlockLevel; }

void DailyQuestKind::RememberPlayerAtDayStart() {
    for (const DayStartValue& value : {plotsAtStart, maxEnergyAtStart, levelAtStart}) value.Remember();
}

int DailyQuestKind::GetRequirementCount() const {
    if (data.id == harvestAllPlots) return plotsAtStart.Get();
    // Rounded up: level 1 needs 500 experience, level 10 needs 500 * 2.2387 = 1119.4, so 1120.
    if (data.id == earnExperience) return int(std::ceil(500.0f * std::pow(float(levelAtStart.Get()), 0.35f)));
    if (data.id == spendMuchEnergy) return maxEnergyAtStart.Get() * 5;
    const int requirement = DailyQuestController::GetDailyQuestData(data.id)->requirement;
    return data.groupId == groupDoubledForBuyers && HasBoughtBeforeToday() ? requirement * 2 : requirement;
}

void DailyQuestKind::FindTarget() const { FindSource(data.findSourceId); }

void DailyQuestKind::Progressing(int amount) {
    const auto quest = DailyQuestController::GetDailyQuestProgress(data.id);
    // A quest outside today's set has no record, so its messages are ignored.
    if (!quest) return;
    quest->progress += amount;
    MessageManager::SendMessage({QenMessageType::OnProgressDailyQuest, data.id, amount});
}

int DailyQuestKind::AmountAt(const Message& message, std::size_t position) {
    // A number is taken as it is and a text is parsed: "3" gives 3, while a text that is no number
    // gives 1.
    if (message.Has<int>(position)) return message.Get<int>(position);
    return message.Has<std::string>(position) ? int(ParseInt(message.Get<std::string>(position)).value_or(1)) : 1;
}
