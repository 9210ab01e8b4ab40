/*
 * Walks through the mailbox, the settings with the popups they lead to, the invitation of friends
 * and the profile. Both walks use a backend fixture and log in before opening anything. Popups are
 * closed from the top down, so that the buttons beneath can be pressed again.
 */
#include "game/settings/rating/GoodRatePanel.h"
#include "tests/screens/ScreenTest.h"
#include "tests/support/WatchAds.h"
#include "tests/support/WithBackend.h"

SCREENS_WITH(WithAds<WithBackend<ScreenTest>>, Mail) {
    // Both mails are sent before the game starts and logs in, so they are waiting when the mailbox
    // is opened.
    backend.Operate("mail", "Tell us!", "Which island do you like best, and why?",
                    R"({"input": true, "reward": [{"id": "ss_001", "count": 5}]})");
    backend.Operate("mail", "News from the harbour", "The ferry has a new coat of paint.");
    StartGameAt({.level = 6});
    LogIn();
    StartAds();
    OpenFromCorner("Mail");
    Picture<"MailBoxPanel">();
    Press("Content/Mail[3]");
    Picture<"MailBoxPanel">("gift");
    Press("Content/Mail[2]");
    Picture<"MailBoxPanel">("question");
    // Two mails have been opened by now, so there are read ones to delete.
    Press("Panel/DeleteRead");
    Picture<"MailBoxPanel">("tidy");
}

SCREENS_WITH(WithBackend<ScreenTest>, Settings) {
    // Waits until the popup is gone, so that the next press does not meet one that is still
    // closing.
    const auto close = [this](const std::string& popup) {
        Press(popup + "/Panel/Close");
        AwaitGone(popup);
    };
    StartGameAt({.level = 6, .items = {{"m_21", 120}}});
    LogIn();
    OpenFromCorner("Settings");
    Picture<"SettingPanel">();
    Press("Ways/Language");
    Picture<"LanguagePanel">();
    close("LanguagePanel");
    Press("Ways/GiftCode");
    Picture<"GiftCodePanel">();
    close("GiftCodePanel");
    Press("Ways/Privacy");
    Picture<"PrivacySetting">();
    Press("Ways/Delete");
    Picture<"PrivacySetting">("deletion");
    // Answers No, so the walk can go on with the same account.
    Press("Deletion/Window/No");
    close("PrivacySetting");
    Press("Ways/Rate");
    Picture<"RatePanel">();
    Press("RatePanel/Panel/Feedback");
    Picture<"FeedbackPanel">();
    close("FeedbackPanel");
    // RatePanel gets no close of its own. After FeedbackPanel the walk goes straight back to
    // SettingPanel.
    close("SettingPanel");
    // Shown by a direct call, not through a button of the settings.
    GoodRatePanel::Instance()->Show("manual");
    Picture<"GoodRatePanel">();
    close("GoodRatePanel");
    OpenFromCorner("Invite");
    Press("Box5/Closed");
    Picture<"InviteFriendPanel">();
    close("InviteFriendPanel");
    Press("Profile/Button");
    Picture<"ProfilePopup">();
    Press("Panel/Portrait");
    Picture<"PanelAvatar">();
}
