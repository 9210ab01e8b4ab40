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
    // That it goes on with an event whose time was up by a clock that was ahead. It takes the place of one that has begun since.
    static bool TakeUpFormer(LiveopsLineData& line);
    // The own record of the event that begins now, if such a clock has let it begin before.
    static std::string TakeUpEarly(const LiveopsLineData& line);
    // Of what runs. `duration` is what the configuration says now, in minutes; if that was more at its start, so much counts.
    static std::int64_t EndTime(LiveopsLineData& line, int duration);
    // The pause after the last event is over. Never while the present is in doubt, for the next one begins by it.
    static bool HasRested(LiveopsLineData& line);
    static void SaveCurrentEventDataToLine(int lineId, std::string_view eventDataJSON);

    static inline PerRun<std::vector<std::shared_ptr<ILiveopsWorkaround>>> workarounds;
};
