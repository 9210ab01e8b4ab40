/*
 * Tests the settings panel and what is reached from it: switches, language, profile, rating,
 * feedback mail and invitations. The fixture starts a game at level 6 and logs in, so that changes
 * can reach the test backend. Tests then work through the real panels and compare the saved
 * preferences, the data held by the backend, and the pages and texts handed to the desktop.
 */
#include "game/core/MessageManager.h"
#include "game/settings/SettingPanel.h"
#include "game/settings/rating/NativeReviewManager.h"
#include "game/shell/sounds/AudioManager.h"
#include "runtime/app/Desktop.h"
#include "runtime/ui/InputField.h"
#include "services/Service.h"
#include "services/StoreReview.h"
#include "tests/support/WithBackend.h"

using testing::ElementsAre;
using testing::HasSubstr;
using testing::StartsWith;

namespace {
class SettingsTest : public WithBackend<GameTest> {
protected:
    SettingsTest() {
        StartGameAt({.level = 6});
        LogIn();
    }
    // Waits twice, so that a request sent in response to the first answers is finished too before
    // the stored players are read.
    std::string Profile() {
        AwaitAnswers();
        AwaitAnswers();
        return backend.Operate("players");
    }
};
}

TEST_F(SettingsTest, SwitchesAndLanguageApplyAtOnceAndSurviveRestart) {
    // Music starts switched on here, so the press below turns it off. Effects go the other way:
    // the same press removes their slash and lets the snow appear.
    AudioManager::SetMusic(true);
    OpenFromCorner("Settings");
    for (const char* button : {"Switches/Music", "Switches/Reminders", "Switches/Effects"}) Press(button);
    EXPECT_TRUE(Exists("Music/Slash") && !Exists("Sound/Slash") && !Exists("Effects/Slash"));
    EXPECT_TRUE(Exists("UIPlay/Snow"));
    Press("Ways/Language");
    Press("Content/es");
    // Closing the panel without Ok must discard the chosen language.
    Press("LanguagePanel/Panel/Close");
    EXPECT_EQ(Strings::CurrentLanguage(), "en");
    Press("Ways/Language");
    Press("Content/es");
    Press("Panel/Ok");
    EXPECT_EQ(TextOf("SettingPanel/Panel/Title"), "Ajustes");

    Restart();
    EXPECT_EQ(Strings::CurrentLanguage(), "es");
    EXPECT_FALSE(AudioManager::Music() || PlayerPrefController::Notification);
}

TEST_F(SettingsTest, NameAndAvatarAreSentToBackend) {
    Press("Profile/Button");
    InputField& name = *FindByName("Panel/PlayerName")->Get<InputField>();
    // The bar character is removed from names. " | " then leaves only blanks, which is no name, so
    // the previous Robin stays.
    for (const auto& [written, kept] : {std::pair{"Ro|bin", "Robin"}, {" | ", "Robin"}}) {
        Press("Panel/PlayerName");
        name.SetText(written);
        name.Leave();
        EXPECT_EQ(PlayerPrefController::PlayerName.Get(), kept);
    }
    Press("Panel/Portrait");
    EXPECT_FALSE(Exists("Avatar0"));
    Press("Avatar4");
    EXPECT_TRUE(Exists("Avatar4/Tick") && !Exists("Avatar1/Tick"));
    EXPECT_THAT(Profile(), testing::AllOf(HasSubstr(R"("name":"Robin")"), HasSubstr(R"("avatar":"4")")));
}

TEST_F(SettingsTest, RatingIsRequestedUntilPlayerAnswers) {
    // Reports whether the rating popup is open 1.5 s after the quest, and also checks that it is
    // not yet open after 0.5 s.
    const auto isAskedAfter = [&](const char* quest) {
        MessageManager::SendMessage({QenMessageType::OnCompleteQuest, quest});
        Play(500ms);
        EXPECT_FALSE(Exists("RatePanel")) << "the popup waits, so that it does not cover the new building";
        Play(1s);
        return Exists("RatePanel");
    };
    EXPECT_FALSE(isAskedAfter("q1_01"));
    ASSERT_TRUE(isAskedAfter("q8_09"));
    Press("RatePanel/Panel/Feedback");
    Press("FeedbackPanel/Panel/Close");
    ASSERT_TRUE(isAskedAfter("q8_09")) << "the player is asked again if they sent no feedback";
    Press("RatePanel/Panel/Rate");
    EXPECT_THAT(Desktop::OpenedPages(), ElementsAre(HasSubstr("/store?id=island.mirel.game")));
    // Opening the store page counts as an answer, so the same quest no longer brings up the popup.
    // Closing the feedback form above did not count.
    EXPECT_FALSE(isAskedAfter("q8_09"));
}

TEST_F(SettingsTest, ReviewThatEndsImmediatelyCountsAsNotShown) {
    // Fake store: Request answers at once with the given error, and Launch ends after the given
    // number of seconds.
    struct Shop : StoreReview {
        Shop(double seconds, std::string error) : seconds(seconds), error(std::move(error)) {}
        void Request(Done done) override { done(error); }
        void Launch(Done done) override {
            Routines::DelayInvoke([done] { done(""); }, seconds);
        }
        double seconds;
        std::string error;
    };
    // The limit lies between 1 and 2 seconds. A review that ends after 1 s was not shown and one
    // that takes 2 s was, while an error means not shown whatever the time.
    for (const auto& [seconds, error, wasShown] : {std::tuple{1, "", false}, {2, "", true}, {2, "no shop", false}}) {
        Service<StoreReview>::Use(std::make_unique<Shop>(seconds, error));
        // Starts empty, so a callback that is never called fails the comparison even where false
        // is expected.
        std::optional<bool> result;
        NativeReviewManager::ShowReview([&](bool shown) { result = shown; });
        Play(2.5s);
        EXPECT_EQ(result, wasShown);
    }
}

TEST_F(SettingsTest, FeedbackMailIsEncodedAndInviteLinkIsCopied) {
    OpenFromCorner("Settings");
    Press("Ways/Feedback");
    Press("FeedbackPanel/Panel/Contact");
    EXPECT_THAT(Desktop::OpenedPages(),
                ElementsAre(StartsWith("mailto:hello@mirel-island.example?subject=Mirel%20Island%20Feedback&body=Id%20%3A")));
    Press("SettingPanel/Panel/Close");

    OpenFromCorner("Invite");
    Press("InviteFriendPanel/Panel/Copy");
    const std::string code = Desktop::Copied();
    EXPECT_EQ(code, TextOf("Panel/Code"));
    Press("InviteFriendPanel/Panel/Invite");
    AwaitAnswers();
    // %3D is an encoded equals sign, so the invite code sits inside an address that is itself a
    // parameter of the copied link. The code appears there in lower case, unlike on the panel.
    EXPECT_THAT(Desktop::Copied(), testing::EndsWith("inviteCode%3D" + ToLower(code)));
}
