// What the player has yet to be told of the events that run for a time: which have begun, and how others ended. The herald
// (game/story/Herald.h) keeps it until it was heard.
#pragma once

#include "game/save/GameData.h"

class DataWrapperNews {
public:
    static void NoteBeginning(const std::string& event);
    static bool HasBegunUnheard(std::string_view event);
    static void ForgetBeginning(std::string_view event);

    static void NoteEnd(const Record<EndedEvent>& event);
    static RecordList<EndedEvent> GetEnded();  // the oldest first
    static void ForgetEnds(const RecordList<EndedEvent>& told);
};
