// Calculates when each event runs: for any time, its current window or the next one. So no dates have to be
// maintained. A window lasts from the first second of its first day to the last second of its last day, in UTC.
#pragma once

#include "localservice/Operator.h"

class EventCalendar {
public:
    explicit EventCalendar(RecordStore& store) : store(store) {}

    // The value of "config_event_setting" in the remote configuration.
    Json WindowsAt(int64_t ticks);
    // The value of "ConfigAlbumDialog": the opening dialog of each album among these windows.
    static Json DialogsOf(const Json& windows);

    // Lets a minigame run from the next start of the game on, for a week, but not beyond the end of the month.
    // The other minigames keep their days. Throws for an unknown name.
    void AddMinigame(const std::string& minigame);
    void RemoveMinigame();

private:
    Json OperatorWindow(int64_t ticks);

    RecordStore& store;
};

std::vector<Command> CalendarCommands();
