/*
 * Keeps the trigger given to Show until a button is tapped, because Rating appends it to the
 * counter's name. Show therefore has to come before either button.
 */
#include "game/settings/rating/GoodRatePanel.h"

#include "game/settings/Contact.h"
#include "game/settings/rating/Rating.h"

REGISTER(GoodRatePanel)

void GoodRatePanel::Show(std::string trigger) {
    triggerQuest = std::move(trigger);
    Open();
}

void GoodRatePanel::OnClickRate() {
    constexpr double reviewTimeout = 3;
    Rating::Rate(triggerQuest, "try_show_", reviewTimeout);
    RunTweenClosePopup();
}

void GoodRatePanel::OnClickContact() {
    Contact::WriteFeedbackAfterRating();
    RunTweenClosePopup();
    Rating::Count("try_show_", triggerQuest);
}
