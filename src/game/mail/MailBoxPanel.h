// The player's mails: the list at the left, the open one at the right. Mails tell something, bring a gift, lead to a page
// or ask a question. Every opening asks the backend anew.
#pragma once

#include "game/mail/MailBoxElement.h"
#include "game/shell/popups/Popup.h"
#include "game/shell/popups/Question.h"
#include "runtime/ui/Button.h"
#include "runtime/ui/InputField.h"

class MailBoxPanel : public BasePopup<MailBoxPanel> {
public:
    void Show(std::function<void()> onClosed);

    void OnClickClaim() { Claim(false); }
    // The gift at once, and the same again for a video or a ticket. Where a video has not paid, another one may.
    void OnClickClaimX2() { Claim(true); }
    void OnBonusEarned();
    void OnClickClaimAll();
    void OnClickOpenLink();
    void OnClickSubmit();
    void OnClickDelete() { popupConfirmDelete->Ask(); }
    void OnClickConfirmDelete();
    void OnClickDeleteRead() { popupConfirmDeleteAll->Ask(); }
    void OnClickConfirmDeleteAll();

protected:
    void OnTweenComplete() override;

private:
    void AskForMails();
    void List(const std::vector<MailBoxItem>& mails);
    // What an earlier claim has left at the backend.
    static void GiveWhatWasClaimed(const std::vector<MailBoxItem>& mails);
    std::vector<Handle<MailBoxElement>> Listed() const;
    void OnClickElement(Mail mail);
    void Claim(bool twice);
    void ClaimFrom(std::vector<Handle<MailBoxElement>> rows, std::function<void()> onGiven, bool twice = false);
    void AskForSecondHalf(Mail mail);
    void Delete(const std::function<bool(const MailBoxItem&)>& isMeant);
    void Tell(const std::string& words);
    // Everything that depends on the list and on the open mail.
    void Refresh();
    void ShowPage(const MailBoxItem& mail);
    bool CanDouble(const MailBoxItem& mail) const;

    Template rowTemplate, rewardTemplate;
    Handle<SceneObject> elementHolder, panelEmpty, panelEmptyContent, detailPanel, popupReward, rewardElements;
    Handle<Text> textSubject, textContent, rewardText, textMailInput;
    Handle<SceneObject> btnOpenLink, btnClaim, btnClaimX2, btnDelete, btnSubmit;
    Handle<Button> btnClaimAll, btnDeleteRead;
    Handle<InputField> inputField;
    Handle<Question> popupMailInput, popupConfirmDelete, popupConfirmDeleteAll, popupCheckInternet;

    std::vector<Handle<MailBoxElement>> elements;
    Mail currentMail;
    Mail doubled;  // whose second half the next video or ticket pays for
    bool hasList = false;
    std::function<void()> onClose;
    DESCRIBE(MailBoxPanel, Popup, rowTemplate, rewardTemplate, elementHolder, panelEmpty, panelEmptyContent, detailPanel, popupReward,
             rewardElements, textSubject, textContent, rewardText, textMailInput, btnOpenLink, btnClaim, btnClaimX2, btnDelete, btnSubmit,
             btnClaimAll, btnDeleteRead, inputField, popupMailInput, popupConfirmDelete, popupConfirmDeleteAll, popupCheckInternet,
             OnClickClaim, OnClickClaimX2, OnBonusEarned, OnClickClaimAll, OnClickOpenLink, OnClickSubmit, OnClickDelete,
             OnClickConfirmDelete, OnClickDeleteRead, OnClickConfirmDeleteAll)
};
