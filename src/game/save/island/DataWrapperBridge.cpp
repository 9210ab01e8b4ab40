/*
 * Looks up, adds and unlocks bridges in the current island's list.
 */
#include "game/save/island/DataWrapperBridge.h"

#include "game/save/player/DataWrapperInfo.h"

namespace {
RecordList<BridgeState>& Bridges() { return DataWrapperInfo::CurrentMap().bridgeStates; }
}

void DataWrapperBridge::SubscribeBridgeState(std::string_view id) {
    // Keeps an existing bridge as it is; a second record with this id would start locked.
    if (GetBridgeState(id)) return;
    Bridges().push_back(std::make_shared<BridgeState>());
    Bridges().back()->id = id;
}

Record<BridgeState> DataWrapperBridge::GetBridgeState(std::string_view id) { return FindById(Bridges(), id); }

void DataWrapperBridge::UnlockBridge(std::string_view id) {
    // Has no effect on a bridge without a record, so SubscribeBridgeState must come first.
    if (const auto bridge = GetBridgeState(id)) bridge->isUnlocked = true;
}
