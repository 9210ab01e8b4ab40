// The popup with the player's mails: the list on the left, the selected mail on the right. A mail contains a message,
// a gift, a link or a question. The mails are requested from the backend at each opening.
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
    // Gives the gift at once, and a second time for an ad or a ticket. If the ad was not watched to the end, the player can try again.
    void OnClickClaimX2() { Claim(true); }
    void OnBonusEarned();  // called when the ad was watched or a ticket was used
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
    // Gives the gifts of earlier requests whose answers were lost.
    static void GiveWhatWasClaimed(const std::vector<MailBoxItem>& mails);
    std::vector<Handle<MailBoxElement>> Listed() const;
    void OnClickElement(Mail mail);
    void Claim(bool twice);
    void ClaimFrom(std::vector<Handle<MailBoxElement>> rows, std::function<void()> onGiven, bool twice = false);
    void AskForSecondHalf(Mail mail);
    void Delete(const std::function<bool(const MailBoxItem&)>& isMeant);
    void Tell(const std::string& words);
    // Updates everything that depends on the list or on the selected mail.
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
    Mail doubled;  // the mail whose gift the next ad or ticket gives a second time
    bool hasList = false;
    std::function<void()> onClose;
    DESCRIBE(MailBoxPanel, Popup, rowTemplate, rewardTemplate, elementHolder, panelEmpty, panelEmptyContent, detailPanel, popupReward,
             rewardElements, textSubject, textContent, rewardText, textMailInput, btnOpenLink, btnClaim, btnClaimX2, btnDelete, btnSubmit,
             btnClaimAll, btnDeleteRead, inputField, popupMailInput, popupConfirmDelete, popupConfirmDeleteAll, popupCheckInternet,
             OnClickClaim, OnClickClaimX2, OnBonusEarned, OnClickClaimAll, OnClickOpenLink, OnClickSubmit, OnClickDelete,
             OnClickConfirmDelete, OnClickDeleteRead, OnClickConfirmDeleteAll)
};
