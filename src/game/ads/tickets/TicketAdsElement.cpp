#include "game/ads/tickets/TicketAdsElement.h"

#include "game/ads/AdsController.h"
#include "game/core/Constants.h"
#include "game/core/Utils.h"
#include "game/rewards/ItemProp.h"
#include "game/rewards/Rewards.h"
#include "game/save/GameUtils.h"
#include "game/save/PlayerPrefController.h"
#include "game/save/player/DataWrapperItem.h"
#include "game/shell/BuildMenu.h"
#include "game/shell/SceneRoles.h"
#include "game/shell/popups/Notify.h"
#include "game/shell/sprites/SpriteController.h"
#include "runtime/scene/Tweens.h"

REGISTER(TicketAdsElement)

namespace {
using Constants::AdsName::ADS_TICKET;

void GiveTickets(const ConfigTicketAds& offer) {
    Rewards::Give({.items = {{Constants::ID::TICKET_ADS_ID, offer.count}}, .source = offer.id, .isFromOutside = offer.price == 0});
}
}

void TicketAdsElement::InitData(const ConfigTicketAds& offer, Handle<SceneObject> flyTarget) {
    ticketAdsData = offer;
    propTargetPos = flyTarget;
    Object().SetLocalScale(0);
    icon->SetSprite(Sprite());
    SpriteController::ShowIcon(icon, offer.id);
}

void TicketAdsElement::Init() {
    Object().SetActive(true);
    textName->SetKey("name_" + Id());
    textQuantity->SetText("x" + std::to_string(ticketAdsData.count));
    textPrice->SetText(std::to_string(ticketAdsData.price));
    StartRoutine(Appear());
    CheckAdsStatus();
}

Routine TicketAdsElement::Appear() {
    Object().SetLocalScale(0);
    co_await Until([this] { return bool(icon->GetSprite()); });
    ScaleTo(Object(), 1, 0.25f).Ease(EaseKind::OutBack);
}

void TicketAdsElement::CheckAdsStatus() {
    const bool costsVideo = ticketAdsData.price == 0;
    const int remaining = AdsController::GetAdsSettingByName(ADS_TICKET).adsQuota - AdsController::Instance()->GetAdsCount(ADS_TICKET);
    panelBuy->SetActive(!costsVideo);
    panelAds->SetActive(costsVideo && remaining > 0);
    textAdsRemain->Object().SetActive(costsVideo);
    textAdsRemain->SetText(GameUtils::GetTranslateText("Remaining") + ": " + std::to_string(std::max(0, remaining)));
    textAdsCooldown->Object().SetActive(costsVideo && remaining < 1);
    textAdsCooldown->customFormat = [](std::int64_t left) {
        return GameUtils::GetTranslateText("reset_in", {Utils::FormatTimeSecond(left)});
    };
    textAdsCooldown->CountDownToMidnight([this] {
        AdsController::Instance()->CanShowAds(ADS_TICKET);  // resets yesterday's count, before the new-day event does
        CheckAdsStatus();
    });
}

void TicketAdsElement::OnClick() {
    if (ticketAdsData.price > 0) BuyWithGems();
    else if (panelAds->IsActiveSelf() && !AdsController::IsAdRunning()) WatchVideo();
}

void TicketAdsElement::BuyWithGems() {
    if (DataWrapperItem::Gem() < ticketAdsData.price) {
        CloseBuildMenu();
        PlayerPrefController::DemandIAP = ADS_TICKET;
        return OpenGemOffers();
    }
    DataWrapperItem::RemoveItem(Constants::ID::GEM_ID, ticketAdsData.price);
    GameUtils::LogCurrencySpend(Constants::ID::GEM_ID, "buy_ticket", ticketAdsData.price);
    GiveTickets(ticketAdsData);
    FlyTickets();
}

void TicketAdsElement::WatchVideo() {
    const AdAction earned = [self = Handle(this), offer = ticketAdsData] {
        GiveTickets(offer);
        AdsController::Instance()->OnWatchAdsCompleted(ADS_TICKET);
        if (self) self->FlyTickets();
        if (self) self->CheckAdsStatus();
    };
    const AdAction tell = IfAlive(this, [] { Notify::Instance()->Show(GameUtils::GetTranslateText("Ads isn't ready"), 3); });
    if (!AdsController::Instance()->ShowVideoReward(earned, {}, tell)) tell();
}

void TicketAdsElement::FlyTickets() const {
    ItemProp::SpawnTo(*propTargetPos, {Constants::ID::TICKET_ADS_ID, ticketAdsData.count}, ItemProp::OnScreen(Object()), true);
}
