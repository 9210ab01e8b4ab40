#include "game/rewards/Rewards.h"

#include "game/core/MessageManager.h"
#include "game/rewards/ItemProp.h"
#include "game/save/DataController.h"
#include "game/save/GameUtils.h"
#include "game/save/TimeManager.h"
#include "game/save/events/DataWrapperGarden.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/save/player/Gift.h"
#include "runtime/base/Text.h"

namespace {
bool IsGardenObject(std::string_view id) { return id.starts_with(Constants::ID::GARDEN_OBJECT_PREFIX); }

// "g_12_3" is version 3 of the object "g_12".
void UnlockGardenObject(std::string_view id) {
    const std::size_t cut = std::min(id.find('_', 2), id.size());
    const int version = cut < id.size() ? int(ParseInt(id.substr(cut + 1)).value_or(0)) : 0;
    DataWrapperGarden::UnlockElementVersion(id.substr(0, cut), version);
    DataWrapperGarden::ChangeElementVersion(id.substr(0, cut), version);
}

GardenEventState* RunningGardenEvent() {
    GardenEventState* event = DataController::Data().activeGardenEvent.get();
    return event && !event->isCompleted && event->id > 0 && TimeManager::UnixTimeNow() < event->endTimeStamp ? event : nullptr;
}

void AddGardenPoints(int points) {
    GardenEventState* event = RunningGardenEvent();
    if (!event) return;
    event->currentPoint += points;
    MessageManager::SendMessage({QenMessageType::OnReceiveItem, Constants::ID::GARDEN_POINT_ID, points});
}

void AddOne(const CountObject& item, const Reward& reward) {
    if (IsGardenObject(item.id)) return UnlockGardenObject(item.id);
    if (!item || item.count <= 0) return;
    if (item.id == Constants::ID::GARDEN_POINT_ID) return AddGardenPoints(item.count);
    if (item.id == Constants::ID::EXP_ID) return DataWrapperInfo::AddExp(item.count);
    Gift::Give(item.id, item.count);
    GameUtils::LogCurrencyEarn(item.id, reward.source, item.count, reward.group);
}

// Takes a copy: a listener to the first item may delete the list that contains the others.
void AddAll(Reward reward) {
    for (const CountObject& item : reward.items) AddOne(item, reward);
    GameUtils::LogCounterEarnCardPack(reward.cardSource.empty() ? reward.source : reward.cardSource, reward.items);
    DataController::SaveData(true);
}
}

void Rewards::Give(const Reward& reward) {
    DataWrapperReward::AddToTutorialSnapshot(reward);
    AddAll(reward);
}

void Rewards::Grant(const Reward& reward, const SceneObject& from) {
    Fly(reward.items, from);  // called first, because a listener to the items may destroy `from`
    Give(reward);
}

bool Rewards::Pay(const RewardBatch& batch) {
    if (!DataWrapperReward::Take(batch)) return false;
    AddAll(*batch);
    return true;
}

bool Rewards::Pay(const RewardBatch& batch, const SceneObject& from) {
    if (!DataWrapperReward::Take(batch)) return false;
    Fly(batch->items, from);
    AddAll(*batch);
    return true;
}

void Rewards::Fly(const std::vector<CountObject>& items, const SceneObject& from) {
    std::vector<CountObject> flying;
    for (const CountObject& item : items) {
        if (!item || IsGardenObject(item.id)) continue;
        if (item.id != Constants::ID::GARDEN_POINT_ID) flying.push_back(item);
        else if (const GardenEventState* event = RunningGardenEvent())
            flying.emplace_back(std::string(Constants::ID::GARDEN_EVENT_ICON_PREFIX) + std::to_string(event->id), item.count);
    }
    ItemProp::Spawn(flying, ItemProp::OnScreen(from), true);
}
