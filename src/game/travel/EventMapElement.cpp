/*
 * Adds a bar with the completed quests out of all quests of the island to the look of an open
 * element, and names the needed level on a locked one.
 */
#include "game/travel/EventMapElement.h"

#include "game/catalog/island/MapData.h"
#include "game/catalog/quests/ConfigWrapperQuest.h"
#include "game/save/quests/DataWrapperQuest.h"

REGISTER(EventMapElement)

void EventMapElement::UnlockElement() {
    MapElement::UnlockElement();
    progress->Object().SetActive(true);
    progress->Show(DataWrapperQuest::CountCompletedQuestByMap(MapId()), ConfigWrapperQuest::CountQuestByMap(MapId()));
}

void EventMapElement::LockElement() {
    MapElement::LockElement();
    // MapElement also locks an island while it is being downloaded, so the bar is hidden then too.
    progress->Object().SetActive(false);
}

void EventMapElement::Describe(const MapData& map, Text& text) const { text.SetKey("unlock_at_level", {std::to_string(map.unlockLevel)}); }
