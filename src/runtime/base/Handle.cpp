#include "runtime/base/Handle.h"

#include <cxxabi.h>

namespace {
HandleSlot* freeSlots = nullptr;

HandleSlot* TakeSlot() {
    if (!freeSlots) {
        constexpr int blockSize = 1024;
        static std::deque<std::array<HandleSlot, blockSize>> blocks;
        for (HandleSlot& slot : blocks.emplace_back()) {
            slot.nextFree = freeSlots;
            freeSlots = &slot;
        }
    }
    return std::exchange(freeSlots, freeSlots->nextFree);
}
}

Referable::Referable() : slot(TakeSlot()), generation(slot->generation) {}

Referable::~Referable() {
    Invalidate();
    slot->nextFree = std::exchange(freeSlots, slot);
}

void Referable::Invalidate() {
    if (!IsDestroyed()) ++slot->generation;
}

std::string NameOf(const std::type_info& type) {
    int status = 0;
    std::unique_ptr<char, void (*)(void*)> name(abi::__cxa_demangle(type.name(), nullptr, nullptr, &status), std::free);
    return name ? name.get() : type.name();
}
