// What an offer must remember when one of its packs was bought: the piggy bank is empty, a step is taken. It runs
// inside the grant and is saved with it, perhaps days after the offer was on the screen; so it needs no scene.
// In the offer's own source file:
//
//     static const PackSettlement settlement("piggy_bank", [](const std::string& packName) { … });
#pragma once

#include "runtime/base/Standard.h"

class PackSettlement {
public:
    using Settle = void (*)(const std::string& packName);
    // For all packs whose names begin so.
    PackSettlement(std::string_view namePrefix, Settle settle);

    static void SettleAll(const std::string& packName);
};
