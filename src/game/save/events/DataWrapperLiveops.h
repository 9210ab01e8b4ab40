// The saved lines of timed events. Each line runs its events one after the other.
#pragma once

#include "game/core/IMessageHandle.h"
#include "game/save/BaseDataWrapper.h"
#include "game/save/GameData.h"
#include "game/save/events/LiveopsScheduler.h"

class DataWrapperLiveops : public BaseDataWrapper, public IMessageHandle {
public:
    void Initialize(GameData& gameData) override;
    void HandleMessage(const Message& message) override;  // a completed quest may unlock an event

    static Record<LiveopsLineData> GetLineData(int lineId);
    static void StartEvent(int lineId, int durationMinutes);
    static void EndEvent(int lineId);
    // Resumes an earlier event of the line that ended too soon because the clock was ahead. Does nothing while another event runs, unless
    // that one starts in the future. Returns whether an event was resumed.
    static bool ResumeEarlierRun(LiveopsLineData& line);
    // Returns the progress (JSON) of the event that starts now if it already started while the clock was ahead; otherwise empty.
    static std::string TakeEarlyStart(const LiveopsLineData& line);
    // Returns when the running event ends. `duration` (in minutes, as configured now) matters only if the clock was ahead when the event
    // started, or if an early version started it.
    static std::int64_t EndTime(LiveopsLineData& line, int duration);
    // Returns whether the pause after the last event is over, so that the next one can start. Always false while the clock may be wrong.
    static bool IsPauseOver(LiveopsLineData& line);
    static void SaveCurrentEventDataToLine(int lineId, std::string_view eventDataJSON);

    static inline PerRun<std::vector<std::shared_ptr<ILiveopsWorkaround>>> workarounds;
};
