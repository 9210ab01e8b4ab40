/*
 * Keeps event rewards in a list with unique keys and tells subscribers when to redraw. The events
 * are raised after the list has changed, so handlers see the new content.
 */
#include "game/quests/main/EventRewardData.h"

void EventRewardData::Add(std::string key, EventReward tag) {
    if (Contains(key)) return;
    eventRewards.emplace_back(std::move(key), std::move(tag));
    onAdd();
}

void EventRewardData::Remove(std::string_view key) {
    // onRemove is raised even if no entry had this key.
    std::erase_if(eventRewards, [&](const auto& entry) { return entry.first == key; });
    onRemove();
}

void EventRewardData::RemoveAllPrefix(std::string_view prefix) {
    std::erase_if(eventRewards, [&](const auto& entry) { return entry.first.starts_with(prefix); });
    onRemove();
}

bool EventRewardData::Contains(std::string_view key) const {
    return std::ranges::any_of(eventRewards, [&](const auto& entry) { return entry.first == key; });
}
