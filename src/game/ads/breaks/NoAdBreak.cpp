/*
 * A shared list of instances answers Any(); handles of destroyed ones are skipped there and
 * dropped at the next creation.
 */
#include "game/ads/breaks/NoAdBreak.h"

REGISTER(NoAdBreak)

void NoAdBreak::OnCreated() {
    std::erase_if(*all, [](const Handle<NoAdBreak>& other) { return !other; });
    all->push_back(this);
}

bool NoAdBreak::Any() {
    return std::ranges::any_of(*all, [](const Handle<NoAdBreak>& one) { return one && one->IsActive(); });
}
