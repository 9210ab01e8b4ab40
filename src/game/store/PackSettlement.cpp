#include "game/store/PackSettlement.h"

#include "runtime/base/Log.h"

static auto& Settlements() {
    static std::vector<std::pair<std::string_view, PackSettlement::Settle>> table;
    return table;
}

PackSettlement::PackSettlement(std::string_view namePrefix, Settle settle) { Settlements().emplace_back(namePrefix, settle); }

void PackSettlement::SettleAll(const std::string& packName) {
    for (const auto& [namePrefix, settle] : Settlements())  // an error in one must not cost the player the pack
        if (packName.starts_with(namePrefix)) TryOrLog("PackSettlement", [&] { settle(packName); });
}
