// Short discounts that take turns: cheaper crafting, energy or gems. One that ended can be had once more.
#pragma once

#include "game/catalog/Found.h"
#include "game/catalog/events/MiniEventConfig.h"
#include "game/save/GameData.h"

class DataWrapperMiniEvent {
public:
    // Starts it if it is its turn; each mini event asks for itself.
    static bool TryActivateEvent(std::string_view id);
    static bool IsEventActive(std::string_view id);
    static bool IsEventWaitingToRestart(std::string_view id);
    static void RestartEvent(std::string_view id);
    static void SkipEvent();  // passes over the turn that comes next
    // One that a clock ahead has ended goes on in the place of what has begun since.
    static void TakeUpFormer();

    static bool HasRestarted();
    static std::int64_t GetStartTime();
    static const std::string& CurrentEventId();
    static Found<MiniEventLoop> GetCurrentEventLoopConfig();  // the next one

    static void AddAdsWatched(std::string_view id);
    static int GetAdsWatched(std::string_view id);
};
