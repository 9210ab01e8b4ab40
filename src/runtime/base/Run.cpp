/*
 * Gives each PerRun object an index that is valid for the whole process, and each run its own
 * table of values under these indexes, which is why only one Run may exist at a time.
 */
#include "runtime/base/Run.h"

#include "runtime/base/Error.h"

Run* Run::current = nullptr;

namespace {
// A static local is ready at its first use, so PerRun objects can take an index during static
// initialization, whatever the order of the files.
std::size_t& IndexCount() {
    static std::size_t count = 0;
    return count;
}
}

Run::Run() {
    if (current) throw GameError("another Run still exists");
    current = this;
    entries.resize(IndexCount());
}

Run::~Run() {
    // A destructor may use a PerRun value for the first time; it is then added to the list and
    // destroyed here too.
    while (!created.empty()) {
        const std::size_t index = created.back();
        created.pop_back();
        const Entry old = entries[index];
        old.destroy(old.value);
        entries[index] = {};
    }
    current = nullptr;
}

std::size_t Run::NewIndex() { return IndexCount()++; }

Run::Entry& Run::At(std::size_t index) {
    if (!current) throw GameError("PerRun value used without a Run");
    if (index >= current->entries.size()) current->entries.resize(IndexCount());
    return current->entries[index];
}
