#include "game/store/PackSettlement.h"

#include "runtime/base/Log.h"

static auto& Settlements() {
    static std::vector<std::pair<std::string_view, PackSettlement::Settle>> table;
    return table;
}

PackSettlement::PackSettlement(std::string_view namePrefix, Settle settle) { Settlements().emplace_back(namePrefix, settle); }

void PackSettlement::SettleAll(const std::string& packName) {
    for (const auto& [namePrefix, settle] : Settlements()) {
        try {
            if (packName.starts_with(namePrefix)) settle(packName);
        } catch (...) {
            LogException("PackSettlement");  // the pack is the player's all the same
        }
    }
}
