/*
 * Leads to the feedback contact, or on closing clears the RATE_LOW mark set by RatePanel, which
 * then no longer holds back SettingPanel::ShowOutsidePanel.
 */
#include "game/settings/rating/FeedbackPanel.h"

#include "game/core/Constants.h"
#include "game/settings/Contact.h"
#include "runtime/base/Preferences.h"

REGISTER(FeedbackPanel)

void FeedbackPanel::OnClickContact() {
    Contact::WriteFeedback();
    RunTweenClosePopup();
}

void FeedbackPanel::OnClickClose() {
    RunTweenClosePopup();
    if (Preferences::GetInt(Constants::Rate::FEEDBACK) == 0) Preferences::SetInt(Constants::Rate::RATE_LOW, 0);
}
