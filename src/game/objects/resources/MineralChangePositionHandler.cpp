/*
 * Moves each listed harvest time from the old cell to the new one, then saves.
 */
#include "game/objects/resources/MineralChangePositionHandler.h"

#include "game/save/DataController.h"
#include "game/save/island/DataWrapperResource.h"

REGISTER(MineralChangePositionHandler)

void MineralChangePositionHandler::OnCreated() {
    for (const ChangeInfo& change : changes) {
        const auto before = DataWrapperResource::GetResourceState(change.oldPos);
        if (before->id != change.id || before->timeStampHarvest <= 0) continue;
        const auto now = DataWrapperResource::GetResourceState(change.newPos);
        now->id = change.id;
        // Clearing the old time keeps this entry from matching again at the next load and
        // overwriting newer state.
        now->timeStampHarvest = std::exchange(before->timeStampHarvest, 0);
    }
    DataController::SaveData(true);
}
