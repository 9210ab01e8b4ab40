/*
 * Keeps one list per kind, found by the address that stands for the kind. Entries of destroyed
 * objects may stay in a list until the next Remove for that kind, so lookups have to pass over
 * them.
 */
#include "game/island/IslandRegistry.h"

void IslandRegistry::Add(const void* kind, Component& thing, const std::string& id) {
    std::vector<Entry>& entries = kinds[kind];
    if (std::ranges::none_of(entries, [&](const Entry& entry) { return entry.thing.Peek() == &thing; })) entries.push_back({&thing, id});
}

void IslandRegistry::Remove(const void* kind, const Component& thing) {
    std::erase_if(kinds[kind], [&](const Entry& entry) { return !entry.thing || entry.thing.Peek() == &thing; });
}

const std::vector<IslandRegistry::Entry>& IslandRegistry::EntriesOf(const void* kind) const {
    // Lets an unknown kind return a reference without being added to the map.
    static const std::vector<Entry> none;
    const auto entries = kinds.find(kind);
    return entries == kinds.end() ? none : entries->second;
}

Component* IslandRegistry::First(const void* kind, std::string_view id) const {
    for (const Entry& entry : EntriesOf(kind))
        if (entry.thing && entry.id == id) return entry.thing.Peek();
    return nullptr;
}
