/*
 * Holds the trigger from Show for the counters and passes the answer on to Rating, FeedbackPanel
 * or Contact.
 */
#include "game/settings/rating/RatePanel.h"

#include "game/core/Constants.h"
#include "game/settings/Contact.h"
#include "game/settings/rating/FeedbackPanel.h"
#include "game/settings/rating/Rating.h"
#include "runtime/base/Preferences.h"

REGISTER(RatePanel)

void RatePanel::Show(std::string trigger) {
    triggerQuest = std::move(trigger);
    Open();
}

void RatePanel::OnClickRate() {
    Rating::Rate(triggerQuest, "try_show_inapp_");
    RunTweenClosePopup();
}

void RatePanel::OnClickFeedback() {
    // Has to be set before the feedback popup opens, because closing that popup may reset it to 0.
    // While it is 1, no automatic question is queued.
    Preferences::SetInt(Constants::Rate::RATE_LOW, 1);
    FeedbackPanel::Instance()->Show();
    RunTweenClosePopup();
    Rating::Count("feedback_", triggerQuest);
}

void RatePanel::OnClickContact() {
    Contact::WriteFeedbackAfterRating();
    RunTweenClosePopup();
}
