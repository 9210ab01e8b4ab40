#include "localservice/Caller.h"

#include <arpa/inet.h>
#include <unistd.h>

#include <cstdio>
#include <fstream>

bool IsSameUser(const Connection& connection) {
    const in_addr_t address = inet_addr(connection.callersAddress.c_str()), ourAddress = inet_addr(connection.ourAddress.c_str());
    // The table lists each local connection twice, once for either end. Only the addresses and ports of both
    // ends identify the caller's entry.
    std::ifstream table("/proc/net/tcp");
    for (std::string line; std::getline(table, line);) {
        unsigned from = 0, fromPort = 0, to = 0, toPort = 0, user = 0;
        unsigned long socket = 0;
        const int read =
            std::sscanf(line.c_str(), "%*d: %X:%X %X:%X %*X %*s %*s %*s %u %*d %lu", &from, &fromPort, &to, &toPort, &user, &socket);
        if (read != 6 || from != address || int(fromPort) != connection.callersPort) continue;
        if (to != ourAddress || int(toPort) != connection.ourPort) continue;
        return socket != 0 && user == geteuid();  // a closed socket is listed as root's
    }
    return false;
}
