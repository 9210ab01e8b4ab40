// How one album begins and ends for the player. Without scenes; the icon asks once a second.
#pragma once

#include "runtime/base/Standard.h"

class CardAlbumRun {
public:
    // Nothing is decided while the calendar has not arrived: an album without a window is over for good.
    enum class State { Asleep, None, Running, Over };
    static State Look();

    // Whether the present album may begin: in its time, but not in its last hours, and once.
    static bool ShouldSpawnEvent();
    // Drops what is left of the album before.
    static void Begin();
    // Reports it, and notes it as ended. It can come again only under another name.
    static void End();

    static std::string EventAlbumName();  // of the running album, else of the present one
    static std::int64_t GetTimeRemain();  // seconds

    static void Count(const std::string& name);  // for the maker, under the album's name
};
