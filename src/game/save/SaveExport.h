// The whole game as JSON, for copies in the cloud. During a blocking tutorial, this is the snapshot from before it. An island whose file
// cannot be read is left out.
#pragma once

#include "runtime/base/Standard.h"

struct SaveExport {
    std::string root;  // without islands
    std::map<int, std::string> maps;
    std::map<std::string, std::string> companions;  // by cloud collection; without those that must not be uploaded

    // `withUnvisited` adds a new record for each island that the player has not visited.
    static SaveExport Capture(bool withUnvisited);
};
