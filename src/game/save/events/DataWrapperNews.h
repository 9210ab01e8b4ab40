// News about timed events that the player has not seen yet: events that started, and the results of events that ended. NewsQueue
// (game/story/NewsQueue.h) shows them.
#pragma once

#include "game/save/GameData.h"

class DataWrapperNews {
public:
    static void NoteBeginning(const std::string& event);
    static bool HasUnseenBeginning(std::string_view event);
    static void ForgetBeginning(std::string_view event);

    static void NoteEnd(const Record<EndedEvent>& event);
    static RecordList<EndedEvent> GetEnded();  // the oldest first
    static void ForgetEnds(const RecordList<EndedEvent>& shown);
};
