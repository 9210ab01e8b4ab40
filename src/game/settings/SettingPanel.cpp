/*
 * Refreshes every label, switch and account button from the stored state before it opens, and
 * sends each tap straight to the class that owns the setting. The switch handlers flip the stored
 * value and then call ShowSwitches, so the icons follow the stored state and have none of their
 * own. The rating question takes another way, through the popup queue, both from the button here
 * and from ShowOutsidePanel, which works without this panel being open.
 */
#include "game/settings/SettingPanel.h"

#include "backend/VyrUtils.h"
#include "game/account/signin/AccountTransactionController.h"
#include "game/account/signin/LogOutPanel.h"
#include "game/account/signin/LoginPanel.h"
#include "game/core/Constants.h"
#include "game/mail/GiftCodePanel.h"
#include "game/online/FirebaseServiceController.h"
#include "game/rewards/ItemProp.h"
#include "game/save/PlayerPrefController.h"
#include "game/save/offers/PlayerClassifyController.h"
#include "game/settings/LanguagePanel.h"
#include "game/settings/PrivacySetting.h"
#include "game/settings/rating/FeedbackPanel.h"
#include "game/settings/rating/RatePanel.h"
#include "game/shell/popups/QueueShowManager.h"
#include "game/shell/sounds/AudioManager.h"
#include "runtime/app/Desktop.h"
#include "runtime/base/Clock.h"
#include "runtime/base/Device.h"

REGISTER(SettingPanel)

namespace {
// The popup queue continues as soon as the popup is open.
void QueueRating(const std::string& trigger) {
    QueueShowManager::Instance()->Show(
        "show_outside_panel", [trigger] { RatePanel::Instance()->Show(trigger); }, QueueCommand::AutoTrueDelegate);
}
}

void SettingPanel::Show() {
    textId->SetText(Device::Id());
    // The classification level is appended to the version after a "t": version 1.4.0 at level 2
    // gives "1.4.0t2".
    textVersion->SetKey("settings_version",
                        {VyrUtils::GetAppVersion() + "t" + std::to_string(PlayerClassifyController::GetPlayerClassifyLevel())});
    copyNoti->SetActive(false);
    popupLogOut->Object().SetActive(false);
    ShowSwitches();
    ShowAccount();
    Open();
}

// Waits until the player has seen what was just built, and the flying rewards have arrived.
void SettingPanel::ShowOutsidePanel(const std::string& triggerQuest) {
    constexpr double untilRewardsFly = 1;
    // Rating::Rate sets RATE_US and RatePanel::OnClickFeedback sets RATE_LOW; either one stops the
    // automatic question. FeedbackPanel can set RATE_LOW back to 0. The button in the settings
    // does not pass through this check.
    if (Preferences::GetInt(Constants::Rate::RATE_US) == 1 || Preferences::GetInt(Constants::Rate::RATE_LOW) == 1) return;
    // The start time is captured when the quest triggers this, so time spent waiting behind other
    // popups counts towards the second.
    const auto hasSeen = [since = Clock::RealSeconds()] {
        return Clock::RealSeconds() - since > untilRewardsFly && ItemProp::ActiveItemProps().empty();
    };
    // This entry shows nothing and only holds the queue until hasSeen is true. It has to be queued
    // before the rating.
    QueueShowManager::Instance()->Show("see_what_is_done", {}, hasSeen);
    QueueRating(triggerQuest);
}

void SettingPanel::ShowSwitches() {
    // The slash marks a switch that is off, hence the negations.
    slashMusic->SetActive(!AudioManager::Music());
    slashSound->SetActive(!AudioManager::SFX());
    slashNoti->SetActive(!PlayerPrefController::Notification);
    slashFx->SetActive(!PlayerPrefController::EffectUI);
}

void SettingPanel::OnClickMusic() {
    AudioManager::SetMusic(!AudioManager::Music());
    ShowSwitches();
}

void SettingPanel::OnClickSound() {
    AudioManager::SetSFX(!AudioManager::SFX());
    ShowSwitches();
}

void SettingPanel::OnClickNoti() {
    PlayerPrefController::Notification = !PlayerPrefController::Notification;
    ShowSwitches();
}

void SettingPanel::OnClickFx() {
    PlayerPrefController::EffectUI = !PlayerPrefController::EffectUI;
    ShowSwitches();
    // Raised after the value has changed, so that listeners read the new one.
    onEffectSwitched();
    FirebaseServiceController::Instance()->TrackEffectUI(PlayerPrefController::EffectUI);
}

void SettingPanel::OnClickCopy() {
    Desktop::Copy(textId->GetText());
    copyNoti->SetActive(true);
    InvokeUnique("HideCopyNote", 1.5, [this] { copyNoti->SetActive(false); });
}

void SettingPanel::OnClickFeedBack() {
    FeedbackPanel::Instance()->Show();
    // FeedbackPanel::OnClickClose reads this flag: once it is 1, closing that popup leaves
    // RATE_LOW as it is.
    Preferences::SetInt(Constants::Rate::FEEDBACK, 1);
}

void SettingPanel::OnClickLanguage() { LanguagePanel::Instance()->Show(); }
void SettingPanel::OnClickGiftCode() { GiftCodePanel::Instance()->Show(); }
void SettingPanel::OnClickLikeUs() { QueueRating("manual"); }
void SettingPanel::OnClickPrivacy() { PrivacySetting::Instance()->Show(); }

void SettingPanel::ShowAccount() {
    const bool isSignedIn = FirebaseServiceController::Instance()->User().has_value();
    btnLogin->SetActive(!isSignedIn);
    btnLogout->SetActive(isSignedIn);
    // The login hint shows only to a signed-out player and until the first tap on login, which
    // sets the flag to 0.
    loginIcon->SetActive(!isSignedIn && PlayerPrefController::isLoginNotiActive == 1);
}

void SettingPanel::OnClickLogin() {
    LoginPanel::Instance()->Show();
    PlayerPrefController::isLoginNotiActive = 0;
    RunTweenClosePopup();
}

void SettingPanel::OnClickLogout() { popupLogOut->Show(); }

void SettingPanel::LogOut() {
    popupLogOut->OnClickClose();
    FirebaseServiceController::Instance()->PostData(true);
    // The sign-out comes half a second after the upload was started. The panel may be gone by
    // then, so only its refresh depends on the handle; the sign-out happens in any case.
    const auto signOut = [self = Handle(this)] {
        AccountTransactionController::Instance()->LogOut();
        if (self) self->ShowAccount();
    };
    Routines::DelayInvoke(signOut, 0.5);
}
