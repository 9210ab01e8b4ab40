/*
 * Shows the player's invite code, the number of invited friends and the gifts for them.
 * `Initialize` fills in the gift data and draws zero friends; each `Show` then asks the server for
 * the current count, and the answer redraws the boxes. Answers can arrive late, so their callbacks
 * are wrapped in `IfAlive`.
 */
#include "game/settings/InviteFriendPanel.h"

#include "backend/VyrUser.h"
#include "game/core/TextAssetHolder.h"
#include "game/online/FirebaseServiceController.h"
#include "game/rewards/RewardElement.h"
#include "runtime/app/Desktop.h"
#include "runtime/drawing/EscapeColorTags.h"

REGISTER(InviteFriendPanel)

void InviteFriendPanel::Initialize() {
    // Text that cannot be parsed is replaced by an empty document, so the panel is still set up.
    ReadJson(Json::TryParse(TextAssetHolder::GetTextAssetContent("friend_gift_data")).value_or(Json()), giftData);
    RewardElement::Fill(*friendRewards, rewardTemplate, giftData.friendReward);
    ShowCount(0);
}

void InviteFriendPanel::Show(std::string openSource) {
    // The code is requested until one has arrived and is then reused, unlike the count, which is
    // requested each time.
    if (inviteCode.empty())
        VyrUser::GetInviteCode(
            IfAlive(this, [this](const std::string& code) { textInviteCode->SetText(EscapeColorTags(inviteCode = code)); }));
    VyrUser::GetInviteCount(IfAlive(this, [this](int friends) { ShowCount(friends); }));
    for (const auto& passing : {copyNoti, loadPanel, Handle(&popupGiftInfo->Object())}) passing->SetActive(false);
    Open();
    FirebaseServiceController::Instance()->LogInviteFriend(openSource);
}

void InviteFriendPanel::ShowCount(int friends) {
    // With 5 boxes and 2 friends, the first two boxes are open and the slider stands at 0.4.
    for (int i = 0; i < int(boxes.size()); ++i) {
        boxes[std::size_t(i)]->Find("Open")->SetActive(i < friends);
        boxes[std::size_t(i)]->Find("Closed")->SetActive(i >= friends);
    }
    sliderProgress->SetValue(float(friends) / float(boxes.size()));
}

void InviteFriendPanel::OnClickInvite() {
    loadPanel->SetActive(true);
    // Uncovers the panel even if no answer comes. A link that arrives later is still copied.
    InvokeUnique("HideCover", 3, [this] { loadPanel->SetActive(false); });
    VyrUser::GetInviteLink(IfAlive(this, [this](const std::string& link) {
        loadPanel->SetActive(false);
        // An answer that is not a web address, such as an empty one, is not copied.
        if (link.starts_with("https://") || link.starts_with("http://")) Copy(link, "invite_link_copied");
    }));
}

void InviteFriendPanel::OnClickGiftInfo(int index) {
    // The conversion turns a negative index into a very large number, so this test rejects it as
    // well.
    if (std::size_t(index) >= giftData.milestoneRewards.size()) return;
    popupGiftInfo->ShowAt(*boxes.at(std::size_t(index))->Find("Closed"), giftData.milestoneRewards[std::size_t(index)].array);
}

void InviteFriendPanel::OnClickCopy() {
    FirebaseServiceController::Instance()->LogInviteFriend("click_copy_code");
    // The click is logged even while the code has not arrived, but then nothing is copied.
    if (!inviteCode.empty()) Copy(inviteCode, "copied");
}

void InviteFriendPanel::Copy(const std::string& text, const std::string& noteKey) {
    Desktop::Copy(text);
    textCopied->SetKey(noteKey);
    copyNoti->SetActive(true);
    InvokeUnique("HideCopyNote", 1.5, [this] { copyNoti->SetActive(false); });
}
