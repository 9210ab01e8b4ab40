#include "game/events/album/SaleCardUI.h"

#include "game/events/album/CardThemeUI.h"
#include "game/rewards/RewardElement.h"
#include "game/rewards/RewardPanel.h"
#include "game/shell/popups/PopupAnimation.h"
#include "game/shell/sprites/SpriteController.h"
#include "game/store/IAPPackController.h"
#include "runtime/base/Log.h"

REGISTER(SaleCardPack)
REGISTER(SaleCardUI)

void SaleCardPack::Show(const AlbumSale& sale, int number) {
    const std::vector<CountObject> items = IAPPackController::GetPackByName(sale.PackName(number))->Contents();
    SpriteController::ShowIcon(picture, items.at(0).id);
    RewardElement::Fill(*contents, cell, items);
    btnBuy->Object().SetActive(!sale.IsForVideos());
    btnWatch->Object().SetActive(sale.IsForVideos());
    if (sale.IsForVideos()) textAdsCount->SetText(std::to_string(sale.AdsWatched(number)) + "/" + std::to_string(sale.AdsNeeded(number)));
    else btnBuy->SetupPack(sale.PackName(number));
}

void SaleCardUI::OnEnabled() {
    panel->SetActive(false);
    sale = AlbumSale::GetOrStart();
    btnSale->SetActive(bool(sale));
    if (!sale) return;
    notiSale->SetActive(sale->IsForVideos() && !*hasSeenNoti);
    btnSaleCountdown->CountDownTo(sale->EndTime(), [this] { btnSale->SetActive(false); });
    if (sale->ShouldShowItself()) DelayInvoke([this] { Show(); }, 0);
}

void SaleCardUI::Show() {
    if (!sale) return;
    *hasSeenNoti = true;
    notiSale->SetActive(false);
    panel->SetActive(true);
    PlayPopupAppearAnimation(panel, {});
    CardThemeUI::Instance()->OnClickSale();
    countdown->CountDownTo(sale->EndTime(), [this] { OnClose(); });
    UpdateBackgroundSale();
    Fill();
}

// Shows the album's own background picture. If it is missing, the panel has none.
void SaleCardUI::UpdateBackgroundSale() {
    const Sprite picture = Sprite::Find(AlbumSale::Background());
    bgPopup->Object().SetActive(bool(picture));
    if (picture) bgPopup->SetSprite(picture);
    else LogError("[SaleCardUI] there is no " + AlbumSale::Background());
}

void SaleCardUI::Fill() {
    for (std::size_t i = 0; i < salePacks.size(); ++i) salePacks[i]->Show(*sale, int(i) + 1);
    bundle->SetActive(!sale->IsForVideos());
    if (sale->IsForVideos()) return;
    btnBuyAll->SetupPack(sale->BundleName());
    saleAllText->SetKey("buy_sale_all", {std::to_string(IAPPackController::GetPackByName(sale->BundleName())->sale)});
}

void SaleCardUI::OnClose() {
    panel->SetActive(false);
    CardThemeUI::Instance()->OnCloseSale();
}

// The sale has ended with the purchase. The packs are opened when the album closes.
void SaleCardUI::OnBuySuccess() {
    sale.reset();
    OnClose();
    btnSale->SetActive(false);
    CardThemeUI::Instance()->OnClickClose();
}

void SaleCardUI::OnCompleteWatchAds(int number) {
    if (!sale) return;
    const std::vector<CountObject> earned = sale->OnCompleteWatchAds(number);
    if (earned.empty()) return Fill();
    RewardPanel::ShowGiven(earned);
    OnBuySuccess();
}
