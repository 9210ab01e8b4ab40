// The bridges on the current island. An unlocked bridge opens a zone.
#pragma once

#include "game/save/GameData.h"

class DataWrapperBridge {
public:
    // Creates the bridge's record, locked, if there is none.
    static void SubscribeBridgeState(std::string_view id);
    static Record<BridgeState> GetBridgeState(std::string_view id);
    static void UnlockBridge(std::string_view id);
};
