// The bridges of the island being played: which zones are open.
#pragma once

#include "game/save/GameData.h"

class DataWrapperBridge {
public:
    // Makes its record, locked, when there is none.
    static void SubscribeBridgeState(std::string_view id);
    static Record<BridgeState> GetBridgeState(std::string_view id);
    static void UnlockBridge(std::string_view id);
};
