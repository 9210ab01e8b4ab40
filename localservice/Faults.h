// Fault injection by the operator or a test: the next requests below a path are answered late, slowly, with a
// changed byte, with a canned reply, or only in part.
#pragma once

#include <optional>
#include <string>

#include "localservice/Message.h"
#include "localservice/RecordStore.h"

struct Fault {
    std::string path;  // with the service's prefix; empty = every request
    int times = 1;
    int delay = 0;               // milliseconds before the answer
    bool cut = false;            // the connection ends in the middle of the answer
    std::optional<Reply> reply;  // none: the normal answer
    int bytesPerSecond = 0;      // 0: unlimited
    bool garbled = false;        // one byte of the answer is changed
};

void AddFault(RecordStore& store, const Fault& fault);
// Returns the oldest fault for this path, and counts it as used once.
std::optional<Fault> TakeFault(RecordStore& store, const std::string& path);
void ClearFaults(RecordStore& store);
