#include "game/offers/sales/BaseSalePopup.h"

#include "game/core/MessageManager.h"
#include "game/core/RemoteSettings.h"
#include "game/offers/OfferTools.h"
#include "game/save/TimeManager.h"
#include "game/save/offers/PlayerClassifyController.h"
#include "game/store/IAPPackController.h"

REGISTER(BaseSalePopup)

void BaseSalePopup::Initialize(OnNewSpawn show) {
    onNewSpawn = std::move(show);
    slot.start = std::min<std::int64_t>(slot.start, TimeManager::UnixTimeNow());
    Restore();
}

const Pack* BaseSalePopup::ActivePack() const { return IAPPackController::GetPackByName(slot.pack.Get()); }

std::int64_t BaseSalePopup::GetTimeLeftInSecond() const {
    const Pack* pack = ActivePack();
    return pack ? slot.start + pack->lifeTime - TimeManager::UnixTimeNow() : 0;
}

void BaseSalePopup::ClearIfExpired() const {
    if (!slot.IsEmpty() && IAPPackController::ExpectPack(slot.pack.Get()) && !IsRunning()) slot.Clear();
}

const Pack* BaseSalePopup::PackOfClass(const std::string& prefix) {
    return IAPPackController::ExpectPack(prefix + std::to_string(PlayerClassifyController::GetPlayerClassifyLevel()));
}

// --- Showing ---

void BaseSalePopup::Announce() {
    RequestShow();
    MessageManager::SendMessage({QenMessageType::OnSaleActivate});
}

void BaseSalePopup::SaveShownTime() const { ::SaveShownTime(AutoShowKey()); }

bool BaseSalePopup::IsDueOnLoadMap() const {
    const auto cooldown = RemoteSettings::GetGeneralNumber("cooldown_auto_show_sale");
    return IsRunning() && cooldown && IsCooldownOver(AutoShowKey(), *cooldown);
}

void BaseSalePopup::SpawnByCheat(const std::string& packName, const OnNewSpawn& show) {
    slot.Begin(packName);
    if (show) show(*this);
    MessageManager::SendMessage({QenMessageType::OnSaleActivate});
}

std::pair<std::string_view, std::string> BaseSalePopup::ReportNames() const { return {CustomPack::singleOffer, ActivePack()->name}; }

void BaseSalePopup::OnEnabled() {
    if (!ActivePack()) {
        Object().SetActive(false);
        return SaleSlot::AnnounceEnd();
    }
    if (NewsQueue::WithdrawOffer(TaskName()) || IsDueOnLoadMap()) SaveShownTime();
    FillPage(*ActivePack());
    const auto [offer, pack] = ReportNames();
    CustomPack::CountShow(offer, pack);
    countedPack = pack;
}

void BaseSalePopup::OnDisabled() {
    if (const auto pack = std::exchange(countedPack, std::nullopt)) CustomPack::CountQuit(*pack);
}
