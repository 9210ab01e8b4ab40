#include "game/offers/sales/DailySale.h"

#include "game/core/RemoteSettings.h"
#include "game/offers/OfferTools.h"
#include "game/save/TimeManager.h"
#include "game/save/offers/DataWrapperIAP.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/save/player/DataWrapperItem.h"
#include "game/store/PurchaseHandler.h"

REGISTER(DailySale)
REGISTER(SaleDayEnergy)
REGISTER(SaleDayGem)

namespace {
constexpr int manyGems = 50;
constexpr SaleSlot dailySlot{"SaleDayActivePack", "SaleDay_timeStamp"};
constexpr IntPreference pauseStart{"SaleDay_hideTimeStamp", 0};
constexpr FlagPreference hasBoughtDaily{"is_buy_saleDay", false};

void OnDailyPackBought(const std::string&) {
    hasBoughtDaily = true;
    pauseStart = TimeManager::UnixTimeNow();
    SaleSlot::AnnounceEnd();
}
const PurchaseHandler dailyPurchase("sale_day_", OnDailyPackBought);
}

DailySale::DailySale(std::string resourceTag) : SingleOfferSale(dailySlot), resourceTag(std::move(resourceTag)) {}

const Pack* DailySale::ActivePack() const {
    const bool ownsSlot = slot.pack.Get().find(resourceTag) != std::string::npos;
    return isOn && ownsSlot && !hasBoughtDaily ? SingleOfferSale::ActivePack() : nullptr;
}

void DailySale::Restore() {
    const auto levelActive = RemoteSettings::GetGeneralNumber("level_sale_day");
    const std::int64_t cooldown = RemoteSettings::GetGeneralNumber("cooldown_sale_day").value_or(0), now = TimeManager::UnixTimeNow();
    pauseStart = std::min<std::int64_t>(pauseStart, now);
    isOn = levelActive && DataWrapperInfo::Level() >= *levelActive && cooldown != 0;
    if (!isOn) return;
    const Pack* ofEitherSale = SingleOfferSale::ActivePack();
    if (ofEitherSale && !hasBoughtDaily && now < slot.start + ofEitherSale->lifeTime) return;
    if (now - pauseStart < cooldown) {
        if (!slot.IsEmpty()) Hide();
    } else if (IsThisPack(DataWrapperItem::Gem() >= manyGems)) {
        RenewPack();
    }
}

void DailySale::RenewPack() {
    const Pack* pack = DataWrapperIAP::HasBoughtIAP() ? PackOfClass("sale_day_" + resourceTag) : nullptr;
    if (!pack) return;
    slot.Begin(pack->name);
    pauseStart = 0;
    hasBoughtDaily = false;
    Announce();
}

void DailySale::Hide() {
    pauseStart = TimeManager::UnixTimeNow();
    slot.End();
}

void DailySale::SpawnByCheat(const std::string& packName, const OnNewSpawn& show) {
    isOn = true;
    hasBoughtDaily = false;
    SingleOfferSale::SpawnByCheat(packName, show);
}
