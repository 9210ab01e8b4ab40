// Registers a function that updates an offer's state after a purchase, for example to empty the piggy bank. It is
// called while the pack is given to the player, and its changes are saved together with the pack. This can be days
// after the offer was on screen, so the function must not need its popup or icon. In the offer's own source file:
//
//     static const PurchaseHandler purchaseHandler("piggy_bank", [](const std::string& packName) { … });
#pragma once

#include "runtime/base/Standard.h"

class PurchaseHandler {
public:
    using Action = void (*)(const std::string& packName);
    // `action` is called for all packs whose names start with `namePrefix`.
    PurchaseHandler(std::string_view namePrefix, Action action);

    static void RunAll(const std::string& packName);
};
