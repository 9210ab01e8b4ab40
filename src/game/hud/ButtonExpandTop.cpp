/*
 * Folds a small menu in and out and keeps its mail badges and pointing hand up to date. The first
 * frame finds the mailbox, which the mail methods depend on, and asks it for its numbers.
 * Level-ups and visits to the mailbox ask again, and each answer arrives later in ShowMail. The
 * reward count of the last answer and the stored time of the last visit decide together whether
 * the hand appears.
 */
#include "game/hud/ButtonExpandTop.h"

#include "game/core/MessageManager.h"
#include "game/online/FirebaseServiceController.h"
#include "game/save/TimeManager.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/settings/InviteFriendPanel.h"
#include "game/settings/SettingPanel.h"
#include "game/shell/popups/InternetWarningPopup.h"
#include "runtime/base/Http.h"
#include "runtime/base/Preferences.h"
#include "runtime/scene/Scene.h"

REGISTER(ButtonExpandTop)

namespace {
// Holds the Unix time at which the mailbox was last opened, not a flag.
constexpr std::string_view mailOpenedKey = "hand_mail";
constexpr std::int64_t secondsWithoutHand = 43201;
constexpr int firstLevelWithHand = 3, firstLevelToInvite = 5;

// Shows the warning itself, so callers just return when the result is false.
bool IsOnlineOrWarn() {
    if (Http::IsReachable()) return true;
    InternetWarningPopup::Instance()->Show(InternetWarningPopup::WarningType::Simple);
    return false;
}
}

void ButtonExpandTop::OnFirstFrame() {
    mailbox = Scenes::FindFirst<Mailbox>(true);
    for (const auto& part : {hand, panelExpandTop, background, badgeExpand, badgeMail, detailPanel}) part->SetActive(false);
    MessageManager::AddSubscriber(QenMessageType::OnLevelUp, this);
    // Asked after the parts have been hidden, because the answer may show the badges and the hand
    // again.
    AskForMail(true);
}

void ButtonExpandTop::OnClickExpand() {
    const bool unfolds = !panelExpandTop->IsActiveSelf();
    panelExpandTop->SetActive(unfolds);
    background->SetActive(unfolds);
    // Checked at each click, since the player's level may have risen since the last one.
    CheckInviteActive(DataWrapperInfo::Level() >= firstLevelToInvite);
    detailPanel->SetActive(false);
    // Comes after the panel has been switched, because PlaceHand reads the panel's state.
    PlaceHand();
}

void ButtonExpandTop::Fold() {
    // OnClickExpand toggles, so without this test a folded menu would open.
    if (panelExpandTop->IsActiveSelf()) OnClickExpand();
}

void ButtonExpandTop::CheckInviteActive(bool active) {
    btnInvite->SetActive(active);
    btnInviteLock->SetActive(!active);
}

void ButtonExpandTop::OnClickMail() {
    if (!IsOnlineOrWarn()) return;
    // The numbers are requested again through the mailbox's callback, this time without permission
    // to show the hand, which this tap has just answered.
    mailbox->Show(IfAlive(this, [this] { AskForMail(false); }));
    hand->SetActive(false);
    Preferences::SetInt(mailOpenedKey, TimeManager::UnixTimeNow());
    detailPanel->SetActive(false);
}

void ButtonExpandTop::OnClickInvite() {
    if (!IsOnlineOrWarn()) return;
    InviteFriendPanel::Instance()->Show("button_to_invite");
    FirebaseServiceController::Instance()->LogInviteFriend("click_button");
}

void ButtonExpandTop::OnClickSetting() {
    SettingPanel::Instance()->Show();
    detailPanel->SetActive(false);
}

// Reaching a level can trigger a mail.
void ButtonExpandTop::HandleMessage(const Message&) {
    // At level 7, for example, the trigger point is "level7".
    mailbox->ActivatedTriggerPoint("level" + std::to_string(DataWrapperInfo::Level()), IfAlive(this, [this] { AskForMail(true); }));
}

void ButtonExpandTop::AskForMail(bool mayShowHand) {
    mailbox->GetMailNumber(IfAlive(this, [this, mayShowHand](Mailbox::MailNumbers numbers) { ShowMail(numbers, mayShowHand); }));
}

void ButtonExpandTop::ShowMail(Mailbox::MailNumbers numbers, bool mayShowHand) {
    badgeExpand->SetActive(numbers.total > 0);
    badgeMail->SetActive(numbers.total > 0);
    // Stores the new count even when the hand may not be shown. If a silent check sees the count
    // go from 0 to 2, a later check that finds 2 again does not count as news.
    const bool hasNewReward = std::exchange(*rewardMailCount, numbers.reward) != numbers.reward;
    if (!mayShowHand) return;
    // With the mailbox opened at 100000, the hand can return from 143201 on.
    const bool isLongAgo = TimeManager::UnixTimeNow() - Preferences::GetInt(mailOpenedKey) >= secondsWithoutHand;
    hand->SetActive(hasNewReward && isLongAgo && DataWrapperInfo::Level() >= firstLevelWithHand);
    PlaceHand();
}

void ButtonExpandTop::PlaceHand() {
    // The hand points at the mail button while the menu is open and at the expand button while it
    // is folded. Keeping the local pose gives it the same offset from either parent.
    hand->SetParent(panelExpandTop->IsActiveSelf() ? &*btnMail : &*btnExpand, SceneObject::Keep::LocalPose);
}
