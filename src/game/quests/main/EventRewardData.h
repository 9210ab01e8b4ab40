// The additional rewards of all running events. Every quest's row shows them after its own rewards: QuestElement::eventRewardsData.
#pragma once

#include "game/quests/main/EventReward.h"
#include "runtime/base/Event.h"

class EventRewardData {
public:
    void Add(std::string key, EventReward tag);  // does nothing if the key exists
    void Remove(std::string_view key);
    void RemoveAllPrefix(std::string_view prefix);
    bool Contains(std::string_view key) const;
    const std::vector<std::pair<std::string, EventReward>>& All() const { return eventRewards; }  // in the order in which they were added

    Event<> onAdd;
    Event<> onRemove;

private:
    std::vector<std::pair<std::string, EventReward>> eventRewards;
};
