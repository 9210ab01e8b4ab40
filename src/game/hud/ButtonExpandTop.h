// The button in the upper right corner that opens a menu with mail, invitations and settings. It has a badge while
// there is mail, and a hand points at it when a new reward has arrived.
#pragma once

#include "game/core/IMessageHandle.h"
#include "game/shell/Mailbox.h"
#include "runtime/base/Run.h"
#include "runtime/scene/Component.h"

class ButtonExpandTop : public Component, public IMessageHandle {
public:
    void OnClickExpand();
    void Fold();
    void OnClickMail();
    void OnClickInvite();
    void OnClickSetting();
    void OnClickBtnInviteLock() { detailPanel->SetActive(!detailPanel->IsActiveSelf()); }
    void CheckInviteActive(bool active);

    void HandleMessage(const Message& message) override;
    void OnFirstFrame() override;

private:
    void AskForMail(bool mayShowHand);
    void ShowMail(Mailbox::MailNumbers numbers, bool mayShowHand);
    void PlaceHand();

    Handle<SceneObject> btnExpand, panelExpandTop, background, badgeExpand, badgeMail;
    Handle<SceneObject> btnInvite, btnInviteLock, detailPanel, btnMail, hand;
    Handle<Mailbox> mailbox;
    static inline PerRun<int> rewardMailCount;  // at the last check
    DESCRIBE(ButtonExpandTop, Component, btnExpand, panelExpandTop, background, badgeExpand, badgeMail, btnInvite, btnInviteLock,
             detailPanel, btnMail, hand, OnClickExpand, Fold, OnClickMail, OnClickInvite, OnClickSetting, OnClickBtnInviteLock)
};
