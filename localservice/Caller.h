// Finds out which user a connection on this machine comes from.
#pragma once

#include <string>

struct Connection {
    std::string callersAddress;
    int callersPort;
    std::string ourAddress;
    int ourPort;
};

// Returns whether the calling program belongs to the same user as this process.
bool IsSameUser(const Connection& connection);
