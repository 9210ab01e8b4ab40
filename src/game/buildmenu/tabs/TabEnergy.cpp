#include "game/buildmenu/tabs/TabEnergy.h"

#include "game/ads/AdsController.h"
#include "game/buildmenu/cards/MenuCard.h"
#include "game/core/Constants.h"
#include "game/core/MessageManager.h"
#include "game/core/Utils.h"
#include "game/online/FirebaseServiceController.h"
#include "game/rewards/Rewards.h"
#include "game/save/DataController.h"
#include "game/save/GameUtils.h"
#include "game/save/PlayerPrefController.h"
#include "game/save/TimeManager.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/save/player/DataWrapperTutorialDialog.h"
#include "game/settings/InviteFriendPanel.h"
#include "game/shell/BuildMenu.h"
#include "game/shell/RunningTutorial.h"
#include "game/store/shop/PopupFirstIAP.h"
#include "game/story/EnergyTutorial.h"

REGISTER(TabEnergy)

namespace {
using Constants::AdsName::FREE_BUY_ENERGY;
using Constants::SpecialID::DIAGLOG_ENERGY;

constexpr IntPreference lastDailyClaim{"first_iap_timestamp", 0};

bool HasClaimedToday() { return TimeManager::IsToday(lastDailyClaim); }
bool HasVideoCooledDown() { return AdsController::Instance()->GetAdsCooldownSecond(FREE_BUY_ENERGY) < 1; }
}

void TabEnergy::OnEnabled() {
    constexpr int levelOfInviting = 5;
    adsEnergyAmount = RemoteSettings::GetAdsReward(FREE_BUY_ENERGY).intValue;
    textAdsBuyEnergy->SetText(std::to_string(adsEnergyAmount));
    CheckButtonAds();
    ShowFirstIAP();
    inviteFriendBtn->SetActive(DataWrapperInfo::Level() >= levelOfInviting);
    MessageManager::SubscribeWhileEnabled(QenMessageType::OnBuyIAP, this);
    for (SceneObject* element : elementHolder->Children()) {
        if (const auto card = element->Get<MenuCard>()) card->Init();
        else MenuCard::PopIn(*element);
    }
}

// If the energy tutorial is interrupted from here on, it starts again with Peter's dialog.
void TabEnergy::OnFirstFrame() {
    if (EnergyTutorial::IsDue()) DataWrapperTutorialDialog::ForgetDialog(DIAGLOG_ENERGY);
}

// --- Free energy ---

bool TabEnergy::IsGiftDue() const {
    const bool hasBegun =
        DataWrapperTutorialDialog::HasDialogPlayed(DIAGLOG_ENERGY) || RunningTutorial::Name() == Constants::SpecialID::TUTORIAL_ENERGY;
    return hasBegun && EnergyTutorial::IsDue() && !hasGivenGift;
}

void TabEnergy::CheckButtonAds() {
    const int left = AdsController::GetAdsSettingByName(FREE_BUY_ENERGY).adsQuota - AdsController::Instance()->GetAdsCount(FREE_BUY_ENERGY);
    const bool isGift = IsGiftDue(), isVideo = !isGift && HasVideoCooledDown() && DataWrapperInfo::Level() >= btnAds->UnlockLevel();
    btnAds->Object().SetActive(isVideo);
    btnAdsFree->SetActive(isGift);
    adsBuyEnergyBtn->SetActive(isGift || isVideo);
    textAdsRemain->Object().SetActive(isVideo && left > 0);
    textAdsRemain->SetText(GameUtils::GetTranslateText("Remaining") + ": " + std::to_string(left));
}

void TabEnergy::GrantFreeEnergy(std::string source, std::string_view group) {
    Rewards::Grant({{{Constants::ID::ENERGY_ID, adsEnergyAmount}}, std::move(source), std::string(group)}, *adsBuyEnergyBtn);
    CheckButtonAds();
}

void TabEnergy::OnClickFreeEnergy() {
    CloseBuildMenu();
    if (!std::exchange(hasGivenGift, true)) GrantFreeEnergy("tut_energy", Constants::GroupVyr::INGAME);
}

void TabEnergy::OnEarnReward() { GrantFreeEnergy("ads_buy_energy", Constants::GroupVyr::ADS); }

void TabEnergy::OnUserCloseAds() { adsBuyEnergyBtn->SetActive(HasVideoCooledDown() && AdsController::Instance()->IsRewardVideoAdsReady()); }

// --- Daily energy of the purchase bonus ---

void TabEnergy::ShowFirstIAP() {
    const GameData& player = DataController::Data();
    const bool isWaiting = player.hasFirstIAPBoost && HasClaimedToday();
    elementFirstIAP->SetActive(player.firstIAPActive);
    btnOfferFirstIAP->SetActive(!player.hasFirstIAPBoost);
    btnClaimFirstIAP->SetActive(player.hasFirstIAPBoost && !isWaiting);
    textCountDownFirstIAP->Object().SetActive(isWaiting);
    textCountDownFirstIAP->CountDownToMidnight([this] { ShowFirstIAP(); });
}

void TabEnergy::OnClickFreeFirstIAPEnergy() {
    if (!DataController::Data().hasFirstIAPBoost) return PopupFirstIAP::Show();
    if (HasClaimedToday()) return;
    lastDailyClaim = TimeManager::UnixTimeNow();
    Rewards::Grant(
        {.items = {{Constants::ID::ENERGY_ID, FIRST_IAP_DAILY_ENERGY}}, .source = "first_iap_claim_daily", .isFromOutside = true},
        *btnClaimFirstIAP);
    DataController::CheckSaveData(true);
    ShowFirstIAP();
}

void TabEnergy::OnClickInviteFriend() {
    CloseBuildMenu();
    InviteFriendPanel::Instance()->Show("card_to_invite");
    FirebaseServiceController::Instance()->LogInviteFriend("click_card");
}
