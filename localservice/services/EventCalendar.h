// When which event visits the game. No date is fixed: whenever the calendar is asked, it knows the window that holds
// this moment, or else the next one. Days are those of UTC, from their first to their last second.
#pragma once

#include "localservice/Operator.h"

class EventCalendar {
public:
    explicit EventCalendar(Store& store) : store(store) {}

    // The list that the remote configuration calls "config_event_setting".
    Json WindowsAt(int64_t ticks);
    // The dialog with which each album in such a list begins: "ConfigAlbumDialog".
    static Json DialogsOf(const Json& windows);

    // Brings a minigame from the next start of the game on, for a week but not beyond the month, beside all others.
    // Throws for a name that no minigame has.
    void Bring(const std::string& minigame);
    void SendAway();

private:
    Json WindowOfOrder(int64_t ticks);

    Store& store;
};

std::vector<Command> CalendarCommands();
