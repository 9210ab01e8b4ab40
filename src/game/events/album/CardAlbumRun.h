// How one album begins and ends for the player. Without scenes; the icon asks once a second.
#pragma once

#include "runtime/base/Standard.h"

class CardAlbumRun {
public:
    // It sleeps while the calendar has not arrived.
    enum class State { Asleep, None, Running, Over };
    static State Look();

    // Whether the present album may begin: in its time, but not in its last hours, and once.
    static bool ShouldSpawnEvent();
    // Drops what is left of the album before, or takes it up again: a wrong clock or calendar had ended it.
    static bool Begin();  // false for one that goes on
    // Reports it, and notes it as ended. It can come again only under another name.
    static void End();

    static std::string EventAlbumName();  // of the running album, else of the present one
    static std::int64_t GetTimeRemain();  // seconds

    static void Count(const std::string& name);  // for the maker, under the album's name
    // "albums_easter_open_pack_1": what the end reports, in the record's log values.
    static std::string LogKey(const std::string& what);
};
