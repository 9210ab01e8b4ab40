/*
 * Adds a mark for a waiting hidden quest to an open island, and chooses the reason shown on a
 * locked one.
 */
#include "game/travel/SubMapElement.h"

#include "game/catalog/island/ConfigWrapperMap.h"
#include "game/catalog/quests/ConfigWrapperQuest.h"
#include "game/save/island/DataWrapperMap.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/save/quests/DataWrapperQuest.h"
#include "game/shell/sprites/SpriteController.h"
#include "game/travel/Travel.h"

REGISTER(SubMapElement)

void SubMapElement::UnlockElement() {
    MapElement::UnlockElement();
    const auto secret = ConfigWrapperQuest::GetQuestData(ConfigWrapperMap::GetMapDataById(MapId())->lastHiddenQuest);
    // The quest data can be null, so it is checked first, and the icon below is read only if this
    // is true.
    const bool waits = secret && DataWrapperMap::HasMapCompleted(MapId()) && !DataWrapperQuest::IsQuestCompleted(secret->id);
    // On the day that the player enters the island, the mark stays off although the quest still
    // waits.
    hiddenQuest->SetActive(waits && !Travel::WasEnteredToday(MapId()));
    if (waits) SpriteController::ShowIcon(iconHiddenQuest, secret->requirement.id);
}

void SubMapElement::LockElement() {
    MapElement::LockElement();
    hiddenQuest->SetActive(false);
}

void SubMapElement::Describe(const MapData& map, Text& text) const {
    // The level is named first: at level 10 with an unlock level of 12, the text asks for 12. From
    // level 12 on, the island's own text is shown.
    if (DataWrapperInfo::Level() < map.unlockLevel) text.SetKey("unlock_at_level", {std::to_string(map.unlockLevel)});
    else text.SetKey("des_lock_map_" + std::to_string(map.mapId));
}
