// The level bar of DecorQuestPanel: turns the experience of claimed steps into levels of the building.
#include "game/catalog/island/ConfigWrapperBuilding.h"
#include "game/catalog/quests/ConfigWrapperQuest.h"
#include "game/core/MessageManager.h"
#include "game/island/MapManager.h"
#include "game/objects/buildings/BuildingObject.h"
#include "game/online/VyrController.h"
#include "game/quests/decor/DecorQuestPanel.h"
#include "game/rewards/PopupGift.h"
#include "game/save/DataController.h"
#include "game/save/island/DataWrapperBuilding.h"
#include "game/save/player/DataWrapperInfo.h"
#include "runtime/base/Log.h"
#include "runtime/base/Strings.h"

namespace {
// Adds up the steps whose reward was taken. With steps worth 10, 20 and 30 and current step 3, the
// sum is 30 while step 3 is unclaimed and 60 once it is claimed. The clamp turns step 0 into no
// steps instead of -1.
int ExpEarnedBy(const DecorQuestData& quest, const DecorQuestStateElement& state) {
    const int claimedSteps = std::clamp(state.currentStep - (state.claimedStep ? 0 : 1), 0, int(quest.steps.size()));
    int sum = 0;
    for (int step = 0; step < claimedSteps; ++step) sum += quest.steps[std::size_t(step)].exp;
    return sum;
}
}

int DecorQuestPanel::Level() const { return DataWrapperBuilding::GetBuildingLevel(buildingId); }
bool DecorQuestPanel::IsMaxLevel() const { return Level() >= ConfigWrapperBuilding::GetBuildingMaxLevel(buildingId); }
// Returns a reference, so assignments change the saved state of the current map directly.
int& DecorQuestPanel::SavedExp() { return DataWrapperInfo::CurrentMap().decorQuestState.currentExp; }

int DecorQuestPanel::RequirementOf(int level) const {
    const auto building = ConfigWrapperBuilding::GetBuildingData(buildingId, level);
    // At least 1, so that a level without requirements still needs some experience and the bar has
    // a valid maximum.
    return building->requirements.empty() ? 1 : std::max(1, building->requirements.front().count);
}

std::vector<CountObject> DecorQuestPanel::RewardsOf(int level) {
    const std::vector<DecorQuestLevelReward>& milestones = ConfigWrapperQuest::GetLevelDecorRewarData();
    // Levels count from 1 and the list from 0: level 1 reads entry 0. A level without a milestone
    // gives no rewards.
    return level >= 1 && level <= int(milestones.size()) ? milestones[std::size_t(level) - 1].rewards : std::vector<CountObject>();
}

// Recomputes the waiting experience from the claimed steps instead of adding to it, so it can be
// called repeatedly. If 60 is earned, levels 1 and 2 cost 20 and 25, and 5 is saved, then 50 is
// spent and 10 goes to the queue.
void DecorQuestPanel::RevalidateExp() {
    if (IsMaxLevel()) return;
    int earned = 0, spent = SavedExp();
    for (const auto& [id, row] : elements) earned += ExpEarnedBy(*row->Data, *row->State);
    for (int level = 1; level <= Level(); ++level) spent += RequirementOf(level);
    // The exchange stores the new value and returns the old one. If they are equal, nothing is
    // logged.
    if (std::exchange(expQueue, earned - spent) == earned - spent) return;
    if (earned < spent) {
        LogError("Decor quest Miscalculation somewhere!!");
        LogError(Format("{0} != {1}", {std::to_string(earned), std::to_string(spent)}));
    }
    LogInfo(Format("Add {0} to queue", {std::to_string(expQueue)}));
}

Routine DecorQuestPanel::FillLevelBar() {
    while (true) {
        // A negative queue, which follows from more spent than earned, also waits here and is not
        // taken from the saved experience.
        co_await Until([this] { return expQueue > 0 && !IsMaxLevel(); });
        const int need = RequirementOf(Level() + 1);
        // With 10 saved and 30 needed, a queue of 15 is saved as 25 in total. A queue of 25
        // reaches 35, which raises the level and leaves 5.
        if (SavedExp() + expQueue < need) {
            SavedExp() += std::exchange(expQueue, 0);
            sliderProgress->MoveTo(SavedExp(), need, 1);
            DataController::SaveData(true);
            co_await RealSeconds(1);
        } else {
            sliderProgress->MoveTo(need, need, 0.5f);
            InvokeUnique("LevelUp", 0.5, [this] { LevelUp(); });  // also happens if the panel is closed meanwhile
            // Longer than the 0.5 seconds until LevelUp, so that the next round sees the new level
            // and the reduced queue.
            co_await RealSeconds(1.5);
        }
    }
}

void DecorQuestPanel::LevelUp() {
    constexpr int taskPriority = 5;
    // Both values must be taken before RaiseLevel, which changes what Level returns.
    const int level = Level() + 1, left = expQueue + SavedExp() - RequirementOf(level);
    // Checked again because the level or the queue may have changed during the delay.
    if (IsMaxLevel() || left < 0) return;
    MapManager::Instance()->GetBuildingById(buildingId)->RaiseLevel();
    // The rest goes back to the queue and the saved part starts at 0, so FillLevelBar can fill the
    // next level with it. This agrees with RevalidateExp, where the new level now counts as spent.
    expQueue = left;
    SavedExp() = 0;
    levelUp = true;
    PopupGift::Init({RewardsOf(level), "decor_quest_milestones_" + std::to_string(level)});
    VyrController::Instance()->TrackTask("npc_ma_lv_" + std::to_string(level), taskPriority, TaskQuestStatus::start);
    ShowLevel();
    sliderProgress->Show(1.0f, "");
    sliderProgress->MoveTo(0, RequirementOf(level + 1), 0.5f);
}

void DecorQuestPanel::CheckLevelUp() {
    // The flag is cleared as it is read. Several levels gained before this call lead to a single
    // message with the latest level.
    if (!std::exchange(levelUp, false)) return;
    MessageManager::SendMessage({QenMessageType::OnBuildHouse, buildingId, Level(), MapManager::Instance()->GetBuildingById(buildingId)});
}
