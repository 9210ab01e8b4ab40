// Shows the player's code and link for inviting friends, and the rewards for it. The backend counts the friends and gives the rewards.
#pragma once

#include "game/catalog/offers/FriendGiftData.h"
#include "game/rewards/PopupGiftInfo.h"
#include "game/shell/popups/Popup.h"
#include "runtime/ui/Slider.h"
#include "runtime/ui/Text.h"

class InviteFriendPanel : public BasePopup<InviteFriendPanel> {
public:
    void Initialize() override;
    // `openSource` is logged: "button_to_invite" or "card_to_invite".
    void Show(std::string openSource);
    // Copies the link to the clipboard, which is how a desktop game shares it.
    void OnClickInvite();
    void OnClickGiftInfo(int index);
    void OnClickCopy();

private:
    void ShowCount(int friends);
    void Copy(const std::string& text, const std::string& noteKey);

    Template rewardTemplate;
    std::vector<Handle<SceneObject>> boxes;  // each with the children "Open" and "Closed"
    Handle<SceneObject> friendRewards, loadPanel, copyNoti;
    Handle<Text> textInviteCode, textCopied;
    Handle<PopupGiftInfo> popupGiftInfo;
    Handle<Slider> sliderProgress;
    FriendGiftData giftData;
    std::string inviteCode;
    DESCRIBE(InviteFriendPanel, Popup, rewardTemplate, boxes, friendRewards, loadPanel, copyNoti, textInviteCode, textCopied, popupGiftInfo,
             sliderProgress, Show, OnClickInvite, OnClickGiftInfo, OnClickCopy)
};
