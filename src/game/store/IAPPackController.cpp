#include "game/store/IAPPackController.h"

#include "game/catalog/KnownItems.h"
#include "game/core/RemoteSettings.h"
#include "game/core/TextAssetHolder.h"
#include "game/save/offers/PackCatalog.h"
#include "runtime/base/Log.h"
#include "services/Analytics.h"

namespace {
const ManagerRegistration<IAPPackController> packsRegistration("IAPPackController");
PerRun<Packs> allPacks;
PerRun<std::vector<PackTier>> packTiers;

// Returns false if the pack contains unknown items or negative amounts: the buyer would get nothing, or even lose items.
bool IsSellable(const Pack& pack) {
    for (std::size_t i = 0; i < pack.items.size(); ++i)
        if (!KnownItems::CanBeHeld(pack.items[i]) || pack.AmountAt(i) < 0 || pack.RangeAt(i).min < 0) return false;
    return true;
}

// Gives the player's data access to the packs.
class PacksForRecords : public PackCatalog {
    float GetPackPriceByName(std::string_view packName) override { return IAPPackController::GetPackPriceByName(packName); }
    std::optional<int> GetPackAmount(std::string_view packName) override {
        const Pack* pack = IAPPackController::GetPackByName(packName);
        return pack ? std::optional(pack->AmountAt(0)) : std::nullopt;
    }
};
}

void IAPPackController::Initialize() {
    Analytics::Report("load_resources");
    *packTiers = JsonHelper::ArrayFromJson<PackTier>(TextAssetHolder::GetTextAssetContent("iap_tiers"));
    *allPacks = RemoteSettings::GetIAPConfigData<Packs>();
    std::erase_if(allPacks->packs, [](const Pack& pack) {
        const bool isSold = IsSellable(pack);
        if (!isSold) LogError("[IAPPackController] " + pack.name + " is ignored: check its items and amounts");
        return !isSold;
    });
    Service<PackCatalog>::Use(std::make_shared<PacksForRecords>());
}

Pack* IAPPackController::GetPackByName(std::string_view packName) { return allPacks->GetPackByName(packName); }
const std::vector<PackTier>& IAPPackController::Tiers() { return *packTiers; }

Pack* IAPPackController::ExpectPack(std::string_view packName) {
    Pack* pack = GetPackByName(packName);
    if (!pack) LogError("No pack name " + std::string(packName) + " found");
    return pack;
}

float IAPPackController::GetPackPriceByName(std::string_view packName) {
    const Pack* pack = GetPackByName(packName);
    if (!pack) {
        LogError("No pack names " + std::string(packName));
        return 0;
    }
    const auto tier = std::ranges::find(*packTiers, pack->id, &PackTier::id);
    if (tier != packTiers->end()) return tier->price;
    LogError("No pack tier id " + pack->id);
    return 0;
}
