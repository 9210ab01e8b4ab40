#include "game/store/PurchaseHandler.h"

#include "runtime/base/Log.h"

static auto& Handlers() {
    static std::vector<std::pair<std::string_view, PurchaseHandler::Action>> table;
    return table;
}

PurchaseHandler::PurchaseHandler(std::string_view namePrefix, Action action) { Handlers().emplace_back(namePrefix, action); }

void PurchaseHandler::RunAll(const std::string& packName) {
    for (const auto& [namePrefix, action] : Handlers())  // an error in one must not cost the player the pack
        if (packName.starts_with(namePrefix)) TryOrLog("PurchaseHandler", [&] { action(packName); });
}
