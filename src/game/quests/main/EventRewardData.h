// The tags of all running events, which every quest's row shows after its own rewards: QuestElement::eventRewardsData.
#pragma once

#include "game/quests/main/EventReward.h"
#include "runtime/base/Event.h"

class EventRewardData {
public:
    void Add(std::string key, EventReward tag);  // nothing when the key is taken
    void Remove(std::string_view key);
    void RemoveAllPrefix(std::string_view prefix);
    bool Contains(std::string_view key) const;
    const std::vector<std::pair<std::string, EventReward>>& All() const { return eventRewards; }  // as they were added

    Event<> onAdd;
    Event<> onRemove;

private:
    std::vector<std::pair<std::string, EventReward>> eventRewards;
};
