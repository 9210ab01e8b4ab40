#include "game/offers/sales/SaleIconGroup.h"

#include "game/save/TimeManager.h"

REGISTER(SaleIconGroup)

void SaleIconGroup::Show(BaseSalePopup& sale) {
    Object().SetActive(sale.IsRunning());
    if (!sale.IsRunning()) return;
    textSale->SetText(std::to_string(sale.ActivePack()->sale) + "%");
    const std::int64_t left = sale.GetTimeLeftInSecond();
    if (left == BaseSalePopup::endless) countDown->Label().SetKey("Hot Sale");
    else countDown->CountDownTo(TimeManager::UnixTimeNow() + left, [sale = Handle(&sale)] { sale->Hide(); });
}

void SaleIconGroup::SetChosen(bool isChosen) {
    bg->SetColor({1, 1, 1, isChosen ? 1 : 0.5f});
    icon->SetColor({1, 1, 1, isChosen ? 1 : 0.6f});
    for (Text* text : {&*textNamePack, &countDown->Label()}) text->SetTint(isChosen ? textColor : textColorDisable);
}
