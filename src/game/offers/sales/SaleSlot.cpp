#include "game/offers/sales/SaleSlot.h"

#include "game/core/MessageManager.h"
#include "game/save/TimeManager.h"

void SaleSlot::Begin(std::string_view packName) const {
    pack = packName;
    start = TimeManager::UnixTimeNow();
}

void SaleSlot::Clear() const {
    pack = "";
    start = 0;
}

void SaleSlot::End() const {
    Clear();
    AnnounceEnd();
}

void SaleSlot::EndIfPackIs(const std::string& packName) const {
    if (pack.Get() == packName) End();
}

void SaleSlot::AnnounceEnd() {
    Routines::DelayInvoke([] { MessageManager::SendMessage({QenMessageType::OnSaleDeactivate}); });
}
