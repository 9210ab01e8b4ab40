// Mini events: short discounts on crafting, energy or gems that follow each other in a loop. Each can be restarted once after its end.
#pragma once

#include "game/catalog/Found.h"
#include "game/catalog/events/MiniEventConfig.h"
#include "game/save/GameData.h"

class DataWrapperMiniEvent {
public:
    // Starts the event if it is the next one in the loop. Each mini event calls this for itself.
    static bool TryActivateEvent(std::string_view id);
    static bool IsEventActive(std::string_view id);
    static bool IsEventWaitingToRestart(std::string_view id);
    static void RestartEvent(std::string_view id);
    static void SkipEvent();  // skips the next event in the loop
    // Resumes an event that ended early because the clock was ahead. It replaces an event that starts in the future or is over; while one
    // is active, this does nothing.
    static void ResumeEarlierRun();

    static bool HasRestarted();
    static std::int64_t GetStartTime();
    static const std::string& CurrentEventId();
    static Found<MiniEventLoop> GetCurrentEventLoopConfig();  // of the next event

    static void AddAdsWatched(std::string_view id);
    static int GetAdsWatched(std::string_view id);
};
