/*
 * Asks the lead character's harvester for a way to the treasure. If he has no harvester here, the
 * treasure counts as out of reach and the message appears too.
 */
#include "game/treasures/TreasureReach.h"

#include "game/objects/Harvester.h"
#include "game/save/GameUtils.h"
#include "game/shell/popups/Notify.h"

bool CheckReachable(const GridObject& treasure) {
    const Handle<Harvester> lead = FindHarvester(CharacterName::Peter);
    if (lead && lead->CanMoveTo(treasure)) return true;
    Notify::Instance()->Show(GameUtils::GetTranslateText("Can not find path yet"));
    return false;
}
