/*
 * A tap spends a ticket if the player has one, otherwise plays a video, and failing that shows a
 * notice or offers tickets. Ticket and video both count through OnWatchAdsCompleted and give the
 * reward through onCompleteWatchAds. CheckStatus chooses the visible panel again after each of
 * them. The button may be destroyed while a video runs, so the callbacks hold a handle and a copy
 * of the placement's name.
 */
#include "game/ads/ButtonWatchAds.h"

#include "game/ads/AdsController.h"
#include "game/ads/tickets/BuyTicketUI.h"
#include "game/core/Constants.h"
#include "game/core/MessageManager.h"
#include "game/online/FirebaseServiceController.h"
#include "game/rewards/Rewards.h"
#include "game/save/DataController.h"
#include "game/save/GameUtils.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/save/player/DataWrapperItem.h"
#include "game/save/quests/DataWrapperQuest.h"
#include "game/shell/BuildMenu.h"
#include "game/shell/popups/Notify.h"
#include "game/shell/popups/UIHolder.h"

REGISTER(ButtonWatchAds)

namespace {
using Constants::ID::TICKET_ADS_ID;

void NotifyNoVideo() {
    if (Scenes::FindFirst<UIHolder>()) Notify::Instance()->Show(GameUtils::GetTranslateText("ad_not_downloaded"), 3);
}

// Gives a ticket if the button, and with it the reward, was destroyed together with its island while the video was running.
void GiveTicketInstead(const std::string& adsName) {
    Rewards::Give({{{TICKET_ADS_ID, 1}}, adsName, std::string(Constants::GroupVyr::ADS)});
}
}

int ButtonWatchAds::GetUnlockLevel(std::string_view adsName) {
    // The list is loaded on first use and shared by later calls. A placement that is not in it has
    // unlock level 0.
    if (unlockLevels->empty()) *unlockLevels = RemoteSettings::GetConfigArray<AdsConfig>("ConfigAdsUnlockLevel");
    const auto found = std::ranges::find(*unlockLevels, adsName, &AdsConfig::adsName);
    return found == unlockLevels->end() ? 0 : found->unlockLevel;
}

void ButtonWatchAds::OnEnabled() {
    MessageManager::SubscribeWhileEnabled(QenMessageType::OnDataChange, this);
    CanOpenBuyTicketUI = offersTickets;
    CheckStatus();
}

void ButtonWatchAds::CheckStatus() {
    const Handle<AdsController> ads = AdsController::Instance();
    if (!ads) return;
    const bool wouldWatch = !AdsController::HasTicket() && ads->HasQuota(adsName);
    const bool canWatch = wouldWatch && ads->IsRewardVideoAdsReady();
    panelAds->SetActive(canWatch);
    panelTicket->SetActive(!canWatch);
    // Only a loaded video is missing here, so a routine polls for one. The handle prevents a
    // second routine while one is waiting.
    if (wouldWatch && !canWatch && !routineWaitReactivatePanelAds && IsActive())
        routineWaitReactivatePanelAds = StartRoutine(WaitReactivatePanelAds());
}

Routine ButtonWatchAds::WaitReactivatePanelAds() {
    do co_await Seconds(0.25);
    while (!AdsController::Instance()->IsRewardVideoAdsReady());
    // Tickets or quota may have changed during the wait, so the panels are chosen from scratch.
    CheckStatus();
}

void ButtonWatchAds::SetUsable(bool usable) { Get<Button>()->SetInteractable(usable); }

void ButtonWatchAds::OnClick() {
    if (AdsController::IsAdRunning()) return;
    const Handle<AdsController> ads = AdsController::Instance();
    if (AdsController::HasTicket()) return SpendTicket();
    if (ads->HasQuota(adsName) && ads->IsRewardVideoAdsReady()) return WatchVideo();
    // If the video panel is still visible, the button promised a video that is no longer ready, so
    // the player gets a notice instead of the ticket menu. Without quota, or with the ticket panel
    // visible, the tap leads to the menu if this button offers tickets.
    if (!offersTickets || (ads->HasQuota(adsName) && panelAds->IsActiveSelf())) {
        NotifyNoVideo();
        return CheckStatus();
    }
    onMoreOfferIfLackTicket();
    OpenBuildMenu(BuildMenu::Ticket);
}

void ButtonWatchAds::SpendTicket() {
    AdsController::Instance()->OnWatchAdsCompleted(adsName);
    if (!DataWrapperInfo::IsAtHome())
        ++DataWrapperQuest::GetAchievement(Constants::HOME_ISLAND, AchievementType::ConsumeItem, TICKET_ADS_ID)->count;
    DataWrapperItem::RemoveItem(TICKET_ADS_ID, 1);
    GameUtils::LogCurrencySpend(TICKET_ADS_ID, adsName, 1);
    onCompleteWatchAds();
    // Comes after both the removal of the ticket and the reward, so that this save contains the
    // two together.
    DataController::CheckSaveData(true);
    onUseTicket();
    CheckStatus();
    // The offer appears only after the last ticket has been spent.
    if (!AdsController::HasTicket() && CanOpenBuyTicketUI) OpenBuyTicketUI();
}

void ButtonWatchAds::WatchVideo() {
    FirebaseServiceController::Instance()->LogAdsClick(adsName);
    const AdAction earned = [self = Handle(this), placement = adsName] {
        if (!self) GiveTicketInstead(placement);
        // The video counts for its placement even if the button is gone and a ticket was given
        // instead.
        AdsController::Instance()->OnWatchAdsCompleted(placement);
        if (self) self->onCompleteWatchAds();
        // Tested again, because the callback before it may destroy the button.
        if (self) self->CheckStatus();
    };
    const AdAction closed = [self = Handle(this)] {
        if (self) self->onCloseAds();
        if (self) self->CheckStatus();
    };
    // The result can be ignored, because OnClick has just checked that a video is ready. A failure
    // also runs closed, so onCloseAds is called for either end.
    AdsController::Instance()->ShowVideoReward(earned, closed, [closed] {
        NotifyNoVideo();
        closed();
    });
}

void ButtonWatchAds::OpenBuyTicketUI() {
    // The popup is queued and may outlive the button, in which case the callback does nothing.
    BuyTicketUI::QueueShow(IfAlive(this, [this] { onMoreOfferIfLackTicket(); }));
}
