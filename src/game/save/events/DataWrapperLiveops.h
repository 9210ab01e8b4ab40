// Lines of timed events, of which each runs one after the other.
#pragma once

#include "game/core/IMessageHandle.h"
#include "game/save/BaseDataWrapper.h"
#include "game/save/GameData.h"
#include "game/save/events/LiveopsScheduler.h"

class DataWrapperLiveops : public BaseDataWrapper, public IMessageHandle {
public:
    void Initialize(GameData& gameData) override;
    void HandleMessage(const Message& message) override;  // a quest may open a line

    static Record<LiveopsLineData> GetLineData(int lineId);
    static void StartEvent(int lineId, int durationMinutes);
    static void EndEvent(int lineId);
    // A clock that was set back has left what runs, or has ended, in the future: it moves to now with its pause. `duration` is
    // what the configuration says now, in minutes; if that was more at its start, so much counts.
    static void BringBackToNow(LiveopsLineData& line, int duration = 0);
    static void SaveCurrentEventDataToLine(int lineId, std::string_view eventDataJSON);

    static inline PerRun<std::vector<std::shared_ptr<ILiveopsWorkaround>>> workarounds;
};
