// The privacy policy and the terms, the personalisation of ads, and how to have the account deleted.
#pragma once

#include "game/settings/Contact.h"
#include "game/shell/popups/Popup.h"
#include "game/shell/popups/Question.h"

class PrivacySetting : public BasePopup<PrivacySetting> {
public:
    void Show();
    void OnClickPrivacy() { Contact::OpenPrivacyPolicy(); }
    void OnClickTerm() { Contact::OpenTerms(); }
    void OnClickDelete() { popupDelete->Ask(); }
    void OnClickEmail() { Contact::AskToDeleteAccount(); }
    void OnClickAdPersonalization() { popupAd->Ask(); }

private:
    Handle<Question> popupDelete, popupAd;
    DESCRIBE(PrivacySetting, Popup, popupDelete, popupAd, OnClickPrivacy, OnClickTerm, OnClickDelete, OnClickEmail,
             OnClickAdPersonalization)
};
