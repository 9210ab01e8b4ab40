/*
 * Builds one element for each ticket offer when the tab is created, and refreshes them whenever it
 * is enabled. OnEnabled relies on the list filled by OnCreated.
 */
#include "game/ads/tickets/TabTicketAds.h"

#include "game/ads/ButtonWatchAds.h"
#include "game/ads/tickets/TicketAdsElement.h"
#include "game/core/Constants.h"
#include "game/core/RemoteSettings.h"
#include "game/rewards/ItemProp.h"
#include "game/save/player/DataWrapperInfo.h"

REGISTER(TabTicketAds)

void TabTicketAds::OnCreated() {
    for (const ConfigTicketAds& offer : RemoteSettings::GetConfigArray<ConfigTicketAds>("ConfigTicketAds")) {
        const Handle<TicketAdsElement> element = Instantiate(ticketUITemplate, elementHolder.Peek())->Get<TicketAdsElement>();
        element->Object().name = offer.id;
        element->InitData(offer, iconTab);
        elements.push_back(element);
        // Price 0 marks the offer paid with a video. If several have it, the last one is kept.
        if (offer.price == 0) adsElement = element;
    }
}

void TabTicketAds::OnEnabled() {
    for (const Handle<TicketAdsElement>& element : elements) element->Init();
    // Checked at each enabling, since the player's level may have risen. Offers for gems are not
    // hidden by level here.
    if (adsElement)
        adsElement->Object().SetActive(DataWrapperInfo::Level() >= ButtonWatchAds::GetUnlockLevel(Constants::AdsName::ADS_TICKET));
}

void TabTicketAds::OnClose() {
    for (const Handle<ItemProp>& prop : ItemProp::ActiveItemProps())
        if (prop->ID() == Constants::ID::TICKET_ADS_ID) prop->Remove();
}
