// Who is at the other end of a connection on this machine.
#pragma once

#include <string>

struct Connection {
    std::string callersAddress;
    int callersPort;
    std::string ourAddress;
    int ourPort;
};

// Whether the caller is a program of the user for whom this process runs.
bool IsOurUsers(const Connection& connection);
