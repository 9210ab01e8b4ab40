#include "game/account/avatar/SetAvatar.h"
#include "game/account/signin/AccountTransactionController.h"
#include "game/account/signin/AppleSignInController.h"
#include "game/online/VyrController.h"
#include "runtime/base/PrivateFiles.h"
#include "services/Service.h"
#include "services/account/AppleKit.h"
#include "services/account/Auth.h"
#include "services/account/JsonCall.h"
#include "tests/game/account/CloudTest.h"

using SignInTest = CloudTest;

TEST_F(SignInTest, SignOutSurvivesRestartAfterProviderRevokedAccess) {
    BeginSignedIn(500);
    using std::filesystem::perms;
    EXPECT_EQ(status(PrivateFiles::PathOf("cloud_session")).permissions(), perms::owner_read | perms::owner_write);
    EXPECT_THAT(backend.Operate("requests"), testing::Not(testing::HasSubstr("audience")));
    backend.Operate("revoke");
    Restart();
    EXPECT_EQ(Cloud().UserId(), "google-ana");
    SetGems(501);
    SignOut();
    EXPECT_FALSE(Exists("SignIn/Badge"));
    SetGems(502);
    Restart();
    Pause();
    EXPECT_EQ(Cloud().UserId(), "Not_Logged_In_Device");
    EXPECT_EQ(CloudGems(), 501);
    for (const auto& left : std::filesystem::directory_iterator(folder / "data/private"))
        EXPECT_EQ(left.path().filename(), "store_buyer") << "store_buyer does not belong to an account";
}

TEST_F(SignInTest, FacebookPictureIsShownUntilPlayerChoosesAnother) {
    Begin(WithGems(500));
    SignIn("Facebook", "ben");
    EXPECT_EQ(CloudGems("facebook-ben"), 500);
    for (const int chosen : {0, 3}) {
        PlayerPrefController::AvatarIndex = chosen;
        Restart();
        EXPECT_TRUE(*SetAvatar::accountPicture);
        EXPECT_EQ(SetAvatar::ShownIndex(), chosen);
    }
    EXPECT_EQ(PlayerPrefController::FBUserID.Get(), "ben");
    EXPECT_TRUE(Cloud().BackupController().CanCreateBackup());
}

TEST_F(SignInTest, OverlayIgnoresTapsWhileProcessingAndClosesAfterTimeout) {
    Begin({});
    const auto overlay = AccountTransactionController::Instance();
    overlay->OpenTransactionOverlay();
    Step(10);
    Tap("Transaction/Card");
    Tap("Transaction/Card");
    EXPECT_EQ(TextOf("Card/Status"), "Processing");
    Step(6);
    Step(59);
    EXPECT_TRUE(Exists("Transaction"));
    Step(2);
    EXPECT_FALSE(Exists("Transaction"));
}

TEST_F(SignInTest, TapsThatCloseOverlayDoNotReachIsland) {
    Begin({});
    const auto overlay = AccountTransactionController::Instance();
    overlay->OpenTransactionOverlay();
    overlay->ShowStatus("Logged in successful", "Data has saved");
    Step(1);
    const Vector2 tree = PlaceToTap("r_21 at -6,-25");
    TapAt(tree);
    TapAt(tree);
    Step(1);
    EXPECT_FALSE(Exists("Transaction"));
    EXPECT_FALSE(Exists("HarvestBubble"));
}

TEST_F(SignInTest, ForgedForeignOrExpiredTokensAreRejected) {
    Begin({});
    const auto tokenFor = [&](const std::string& provider, const std::string& clientId) {
        std::string token;
        CallWithJson(backend.Address() + "/providers/token",
                     Json::Object{{"provider", provider}, {"account", "ana"}, {"clientId", clientId}, {"nonce", "other"}}, "",
                     [&](const JsonReply& reply) { token = reply.body["token"].AsText(); });
        AwaitAnswers();
        return token;
    };
    const auto isAccepted = [&](const Credential& credential) {
        bool accepted = false;
        Service<Auth>::Find()->SignIn(credential,
                                      [&](SignInOutcome outcome, const auto&) { accepted = outcome == SignInOutcome::Succeeded; });
        AwaitAnswers();
        return accepted;
    };
    std::string good = tokenFor("google", "mirel-island"), forged = good;
    forged.replace(forged.find("ana"), 3, "ben");
    EXPECT_TRUE(isAccepted({"google", good}));
    EXPECT_FALSE(isAccepted({"google", forged}));
    EXPECT_FALSE(isAccepted({"facebook", good}));
    EXPECT_FALSE(isAccepted({"google", tokenFor("google", "another-game")}));
    EXPECT_FALSE(isAccepted({"apple", tokenFor("apple", "mirel-island"), "nonce"}));
    backend.Operate("shift-clock", "4000");
    EXPECT_FALSE(isAccepted({"google", good}));
}

namespace {
// Fake Apple sign-in: returns Cleo's Apple ID, whose credential has the given state. Quick login always fails.
struct FakeApple : AppleKit {
    FakeApple(std::string address, CredentialState state) : address(std::move(address)), state(state) {}
    void GetCredentialState(const std::string&, std::function<void(CredentialState)> then, OnError) override {
        due.push_back([=, this] { then(state); });
    }
    void LoginWithAppleId(const std::string& nonce, OnCredential then, OnError) override {
        const Json request = Json::Object{{"provider", "apple"}, {"account", "cleo"}, {"clientId", "mirel-island"}, {"nonce", nonce}};
        CallWithJson(address + "/providers/token", request, "", [=, this](const JsonReply& reply) {
            due.push_back([=] { then({true, "cleo", reply.body["token"].AsText(), "code"}); });
        });
    }
    void QuickLogin(const std::string&, OnCredential, OnError onError) override {
        due.push_back([=] { onError("Unknown", "no credential"); });
    }
    void Update() override {
        for (const auto& answer : std::exchange(due, {})) answer();
    }

    std::string address;
    CredentialState state;
    std::vector<std::function<void()>> due;
};
}

TEST_F(SignInTest, AppleIdSignsInUntilItIsRevoked) {
    const auto support = [&](AppleKit::CredentialState state) {
        Service<AppleKit>::Use(std::make_unique<FakeApple>(backend.Address(), state));
    };
    support(AppleKit::CredentialState::Authorized);
    Begin(WithGems(500));
    AppleSignInController::Instance()->QuickLoginWithFirebase();
    Await("Card/Status", "You are signed in");
    EXPECT_EQ(CloudGems("apple-cleo"), 500);

    Cloud().SignOutAuth();  // only the stored Apple credential remains
    GoTo(device);
    support(AppleKit::CredentialState::Authorized);
    Resume();
    EXPECT_EQ(Cloud().UserId(), "apple-cleo");

    GoTo(device);
    support(AppleKit::CredentialState::Revoked);
    Resume();
    EXPECT_FALSE(AppleSignInController::Instance()->IsLoggedIn());
    EXPECT_EQ(PrivateFiles::Read("apple_token"), "");
}

namespace {
constexpr std::array credentialFiles{"GoogleTokenId", "google_login", "cloud_session"};
}

TEST_F(SignInTest, PlainCredentialsOfEarlierVersionStayValidAndAreEncrypted) {
    BeginSignedIn(500);
    for (const char* file : credentialFiles) PrivateFiles::Write(file, PrivateFiles::ReadEncrypted(file));
    EXPECT_THAT(PrivateFiles::Read("google_login"), testing::HasSubstr("google"));
    Restart();
    EXPECT_EQ(Cloud().UserId(), "google-ana");
    for (const char* file : credentialFiles) EXPECT_THAT(PrivateFiles::Read(file), testing::Not(testing::HasSubstr("google"))) << file;
}

TEST_F(SignInTest, CredentialsOfAnotherMachineOnlyEndSignIn) {
    BeginSignedIn(500);
    for (const char* name : credentialFiles) {
        std::string file = PrivateFiles::Read(name);
        file.back() ^= 1;  // as if the key were another one
        PrivateFiles::Write(name, file);
    }
    Restart();
    EXPECT_EQ(Cloud().UserId(), "Not_Logged_In_Device");
    SetGems(501);
    SignIn();
    Choose("Device");
    AwaitAnswers();
    EXPECT_EQ(CloudGems(), 501);
}

TEST_F(SignInTest, FilesContainNoSessionAndHidePushTokenFromOthers) {
    BeginSignedIn(500);
    LogIn();
    const std::string pushToken = "way-to-this-device", session = Service<Auth>::Find()->SessionToken();
    VyrController::Instance()->SetFCMToken(pushToken);
    AwaitAnswers();
    GoTo("data");
    using std::filesystem::perms;
    int holders = 0;
    for (const auto& entry : std::filesystem::recursive_directory_iterator(folder / "")) {
        const std::string bytes = entry.is_regular_file() ? Files::Read(entry.path()).value_or("") : "";
        EXPECT_EQ(bytes.find(session), std::string::npos) << entry.path();
        if (bytes.find(pushToken) == std::string::npos) continue;
        ++holders;
        EXPECT_EQ(entry.status().permissions() & (perms::group_all | perms::others_all), perms::none) << entry.path();
    }
    EXPECT_GE(holders, 3) << "expected the push token and the service's state";
}
