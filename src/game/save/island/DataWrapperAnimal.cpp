/*
 * Keeps the animals of the current island in that island's own list, which is looked up again on
 * each call, so after a change of island the same calls work on other animals. Feeding stamps the
 * time and harvesting clears the stamp. An unknown animal is ignored.
 */
#include "game/save/island/DataWrapperAnimal.h"

#include "game/catalog/island/ConfigWrapperAnimal.h"
#include "game/core/MessageManager.h"
#include "game/save/TimeManager.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/save/player/DataWrapperItem.h"
#include "game/save/quests/DataWrapperQuest.h"

namespace {
RecordList<AnimalState>& Animals() { return DataWrapperInfo::CurrentMap().animalStates; }
}

Record<AnimalState> DataWrapperAnimal::CreateAnimal(std::string_view id, Vector2Int cell) {
    const auto animal = std::make_shared<AnimalState>(id, cell);
    // Counted before the new animal is added, so the first of its kind gets 0, and with 0 and 1
    // present the next gets 2. Animals of other kinds do not matter.
    animal->index = int(std::count_if(Animals().begin(), Animals().end(), [&](const auto& other) { return other->id == id; }));
    Animals().push_back(animal);
    return animal;
}

Record<AnimalState> DataWrapperAnimal::GetAnimalState(std::string_view id, int index) {
    return FindRecord(Animals(), [&](const AnimalState& animal) { return animal.id == id && animal.index == index; });
}

void DataWrapperAnimal::UpdateAnimalPosition(std::string_view id, int index, Vector2Int cell) {
    if (const auto animal = GetAnimalState(id, index)) animal->position = cell;
}

void DataWrapperAnimal::FeedAnimal(std::string_view id, int index) {
    const auto animal = GetAnimalState(id, index);
    if (!animal) return;
    animal->timeStampFeed = TimeManager::UnixTimeNow();
    const CountObject feed = ConfigWrapperAnimal::GetAnimalData(id)->requirement;
    DataWrapperItem::RemoveItem(feed.id, feed.count);
    ++DataWrapperQuest::GetAchievement(AchievementType::StartCrafting, id)->count;
    // Sent last, so that subscribers find the stamp, the items and the achievement already
    // updated.
    MessageManager::SendMessage({QenMessageType::OnStartCrafting, id, 1});
}

void DataWrapperAnimal::HarvestAnimal(std::string_view id, int index) {
    const auto animal = GetAnimalState(id, index);
    if (!animal) return;
    // A stamp of 0 means not fed. The time since feeding is not checked here, so the caller
    // decides when a harvest is due.
    animal->timeStampFeed = 0;
    const CountObject reward = ConfigWrapperAnimal::GetAnimalData(id)->reward;
    DataWrapperItem::AddItem(reward.id, reward.count);
}
