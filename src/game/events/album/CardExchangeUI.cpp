#include "game/events/album/CardExchangeUI.h"

#include "game/ads/AdsController.h"
#include "game/core/Constants.h"
#include "game/core/MessageManager.h"
#include "game/events/album/CardCollection.h"
#include "game/events/album/CardConfigController.h"
#include "game/rewards/ItemProp.h"
#include "game/save/DataController.h"
#include "game/save/GameUtils.h"
#include "game/shell/popups/PopupAnimation.h"
#include "runtime/base/Strings.h"

REGISTER(CardExchangeUI)

namespace {
constexpr std::string_view placement = Constants::AdsName::STAR_CARD;
const std::vector<StarExchangeConfig>& Offers() { return CardConfigController::Instance().GetStarExchanges(); }
}

bool CardExchangeUI::IsNotiActive() {
    const int stars = CardCollection::GetMaxStarExchange();
    return Offers().size() > 1 &&
           std::any_of(Offers().begin() + 1, Offers().end(), [stars](const auto& offer) { return offer.star <= stars; });
}

void CardExchangeUI::Setup() {
    Object().SetActive(true);
    PlayPopupAppearAnimation(&Object(), {});
    starToolTip->SetActive(false);
    for (std::size_t i = 0; i < elements.size(); ++i) {
        elements[i]->Object().SetActive(i < Offers().size());
        if (i < Offers().size())
            elements[i]->Init(int(i), [store = Handle(this)] {
                if (store && store->IsActive()) store->UpdateStatus(true);
            });
    }
    UpdateStatus(true);
}

void CardExchangeUI::UpdateStatus(bool updateStar) {
    for (const auto& element : elements)
        if (element->IsActive()) element->Refresh();
    if (updateStar) starText->SetText(std::to_string(CardCollection::GetMaxStarExchange()));
    const auto ads = AdsController::Instance();
    const int left = ads ? AdsController::GetAdsSettingByName(placement).adsQuota - ads->GetAdsCount(placement) : 0;
    adsText->Object().SetActive(left > 0);
    adsText->SetText(Format("{0}: {1}", {GameUtils::GetTranslateText("Remaining"), std::to_string(left)}));
}

void CardExchangeUI::OnClickWatchAds() {
    if (Offers().empty()) return;
    const int stars = Offers().front().star;
    CardCollection::Data().starExchange += stars;
    DataController::SaveData(true);
    UpdateStatus(false);
    ItemProp::SpawnTo(starText->Object(), {"star_card", stars}, ItemProp::OnScreen(*btnAds), true);
    DelayInvoke([this] { UpdateStatus(true); }, 1);
}

void CardExchangeUI::OnClickStar() {
    starToolTip->SetActive(true);
    InvokeUnique("hide_tool_tip", 2, [this] { starToolTip->SetActive(false); });
}

void CardExchangeUI::OnEnabled() { MessageManager::SubscribeWhileEnabled(QenMessageType::OnAddCard, this); }
