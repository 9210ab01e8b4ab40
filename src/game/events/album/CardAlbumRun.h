// Starts and ends the player's card album. Needs no scenes. CardCollectionController calls GetState once per second.
#pragma once

#include "runtime/base/Standard.h"

class CardAlbumRun {
public:
    // Asleep: the calendar of events has not been received yet.
    enum class State { Asleep, None, Running, Over };
    static State GetState();

    // Returns whether the current album may start: during its period, but not shortly before the end, and only once.
    static bool ShouldSpawnEvent();
    // Starts the current album and clears the data of the previous one. If a wrong clock or calendar had ended the
    // current album, resumes it instead and returns false.
    static bool Begin();
    // Marks the album as ended and reports it to analytics. An album with the same name cannot start again.
    static void End();

    static std::string EventAlbumName();  // of the running album, or else of the current one in the calendar
    static std::int64_t GetTimeRemain();  // seconds

    static void Count(const std::string& name);  // sends an analytics counter under the album's name
    // Key of a value that is saved with the album and reported at its end: "albums_easter_open_pack_1".
    static std::string LogKey(const std::string& what);
};
