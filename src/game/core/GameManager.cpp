/*
 * Maps the names of managers to the functions that create them.
 */
#include "game/core/GameManager.h"

namespace {
// Filled by static initializers.
std::map<std::string, ManagerKinds::Maker, std::less<>>& Kinds() {
    // A local static is constructed on first use, so registrations in different source files may
    // run in any order.
    static std::map<std::string, ManagerKinds::Maker, std::less<>> kinds;
    return kinds;
}
}

void ManagerKinds::Add(std::string_view name, Maker maker) { Kinds().emplace(name, maker); }

std::unique_ptr<GameManager> ManagerKinds::Make(std::string_view name) {
    const auto found = Kinds().find(name);
    if (found == Kinds().end()) throw ContentError("there is no manager called " + std::string(name));
    return found->second();
}
