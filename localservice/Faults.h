// Mishaps that the operator or a test has ordered: the next requests below a path are answered late,
// slowly, garbled, with a canned reply, or not to their end.
#pragma once

#include <optional>
#include <string>

#include "localservice/Message.h"
#include "localservice/Store.h"

struct Fault {
    std::string path;  // with the service's prefix; empty = every request
    int times = 1;
    int delay = 0;               // milliseconds before anything is answered
    bool cut = false;            // the connection ends in the middle of the answer
    std::optional<Reply> reply;  // none: the usual answer
    int bytesPerSecond = 0;      // 0: as fast as it goes
    bool garbled = false;        // one byte of the answer is changed
};

void Order(Store& store, const Fault& fault);
// The oldest mishap for this path, used up by one.
std::optional<Fault> TakeFault(Store& store, const std::string& path);
void ClearFaults(Store& store);
