#include "game/offers/sales/SaleEvent.h"

#include "game/core/MessageManager.h"
#include "game/offers/sales/SaleSettings.h"
#include "game/rewards/RewardPanel.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/store/PurchaseHandler.h"

REGISTER(SaleEvent)

namespace {
constexpr std::string_view seasonName = "sale_noel";
constexpr SaleSlot seasonSlot{"SaleNoel2025", "SaleNoel2025_timeStamp"};
constexpr FlagPreference hasBoughtSeasonGift{"Buy_Sale_Noel2025", false};
constexpr TextPreference season{"event_sale_active", ""};

void OnSeasonPackBought(const std::string&) {
    hasBoughtSeasonGift = true;
    seasonSlot.End();
}
const PurchaseHandler seasonPurchase("sale_noel_", OnSeasonPackBought);
}

SaleEvent::SaleEvent() : SingleOfferSale(seasonSlot) {}
bool SaleEvent::IsSeason() { return !season.Get().empty(); }

void SaleEvent::Restore() {
    eventConfig = GetSaleSettings(seasonName);
    if (!eventConfig.IsActive()) season = "";
    if (!eventConfig.IsActive() || hasBoughtSeasonGift) {
        if (!slot.IsEmpty()) Hide();
    } else if (DataWrapperInfo::Level() < eventConfig.levelActive) {
        MessageManager::AddSubscriber(QenMessageType::OnLevelUp, this);
    } else if (TryBegin()) {
        MessageManager::SendMessage({QenMessageType::OnSaleActivate});
    }
}

bool SaleEvent::TryBegin() {
    if (!ActivePack()) {
        const Pack* pack = PackOfClass("sale_noel_");
        if (!pack) return false;
        slot.Begin(pack->name);
    }
    season = seasonName;
    return true;
}

void SaleEvent::HandleMessage(const Message&) {
    if (IsRunning() || DataWrapperInfo::Level() < eventConfig.levelActive || !TryBegin()) return;
    MessageManager::RemoveSubscriber(QenMessageType::OnLevelUp, this);
    Announce();
}

void SaleEvent::SpawnByCheat(const std::string& packName, const OnNewSpawn& show) {
    hasBoughtSeasonGift = false;
    SingleOfferSale::SpawnByCheat(packName, show);
}

void SaleEvent::FillPage(const Pack& pack) {
    SingleOfferSale::FillPage(pack);
    buttonBuy->ShowItemProp = false;  // a reward popup shows the random amounts
}

void SaleEvent::OnBuySuccess() { RewardPanel::ShowGiven(buttonBuy->rewards); }

void SaleEvent::OnClickInfo() {
    const Pack* pack = ActivePack();
    if (!pack) return;
    std::vector<RangeCountObject> drawn;
    for (std::size_t i = 0; i < pack->items.size(); ++i)
        if (const Pack::Range range = pack->RangeAt(i); range.min != range.max) drawn.emplace_back(pack->items[i], range.min, range.max);
    popupGiftInfo->ShowAt(*buttonInfo, drawn);
}
