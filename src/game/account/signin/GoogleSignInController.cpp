/*
 * A manual sign-in goes from the Google kit to Firebase and then through the cloud save check, and
 * only after that are the token and the signed-in flag stored. At the next start, a stored token
 * leads to a silent sign-in. The token file decides whether that is tried, and the flag is what
 * IsLoggedIn reports. KeepGoogleToken and LeaveGoogle change both together, while OnRegistration
 * resets only the flag.
 */
#include "game/account/signin/GoogleSignInController.h"

#include "game/account/signin/AccountTransactionController.h"
#include "game/online/FirebaseServiceController.h"
#include "game/online/VyrController.h"
#include "runtime/base/Preferences.h"
#include "runtime/base/PrivateFiles.h"
#include "services/Service.h"
#include "services/account/GoogleKit.h"

REGISTER(GoogleSignInController)

namespace {
constexpr std::string_view googleTokenFile = "GoogleTokenId", googleSignedInKey = "GoogleIsSignedIn";
constexpr const char* googleFailure = "Failed to log in Google. Try again later";
constexpr const char* databaseFailure = "Failed to access Database. Try again later";

// Throws if there is no kit, so the login methods call it inside their try blocks. LeaveGoogle and
// LogOut look the kit up themselves, because they have to work without one.
GoogleKit& Google() {
    GoogleKit* kit = Service<GoogleKit>::Find();
    return kit ? *kit : throw GameError("There is no Google sign-in on this device.");
}

void KeepGoogleToken(const std::string& idToken) {
    PrivateFiles::WriteEncrypted(googleTokenFile, idToken);
    Preferences::SetInt(googleSignedInKey, 1);
}

void LeaveGoogle() {
    PrivateFiles::Remove(googleTokenFile);
    Preferences::SetInt(googleSignedInKey, 0);
    if (GoogleKit* kit = Service<GoogleKit>::Find()) kit->SignOut();
}

void SignInToCloudWithGoogle(const std::string& idToken) {
    // Runs as the continuation of the cloud save check. Until then nothing is stored, so a sign-in
    // that stops earlier is not resumed at the next start. The email is that of the Firebase user,
    // which is why it is read only here.
    const auto onChecked = [idToken] {
        KeepGoogleToken(idToken);
        VyrController::Instance()->SetUserProperties(PropertyPreset::email, FirebaseServiceController::Instance()->User().value().email);
    };
    FirebaseServiceController::Instance()->SignInWithGoogle(
        idToken, [onChecked](const std::string&) { AccountTransactionController::CheckCloudSave(databaseFailure, onChecked); },
        AccountTransactionController::MakeFailureCallback(databaseFailure));
}
}

bool GoogleSignInController::IsLoggedIn() const { return Preferences::GetInt(googleSignedInKey) == 1; }

void GoogleSignInController::OnRegistration() {
    // A flag left from the last run does not prove a session in this one. It stays 0 until the
    // silent sign-in succeeds and KeepGoogleToken sets it to 1 again.
    if (IsLoggedIn()) Preferences::SetInt(googleSignedInKey, 0);
    if (!PrivateFiles::ReadEncrypted(googleTokenFile).empty()) LoginWithGoogleSilently();
}

void GoogleSignInController::LoginWithGoogleSilently() try {
    Google().Configure(clientId);
    Google().SignInSilently([](SignInOutcome outcome, const std::string& idToken) {
        if (outcome != SignInOutcome::Succeeded) {
            LogError(googleFailure);
            // This also deletes the token, so later starts make no silent attempt until the player
            // signs in by hand.
            return LeaveGoogle();
        }
        KeepGoogleToken(idToken);
        // The token and flag are already stored here, so a failure of Firebase is only logged and
        // IsLoggedIn stays true.
        FirebaseServiceController::Instance()->SignInWithGoogleSilently(idToken, {}, [](const std::string& failure) { LogError(failure); });
    });
} catch (const std::exception& error) {
    LogError(std::string("Mirel error: ") + error.what());
}

void GoogleSignInController::LoginWithGoogle() try {
    AccountTransactionController::Instance()->OpenTransactionOverlay();
    if (!isRelogin) Google().Configure(clientId);
    // The text is the id token after a success and the details of the error otherwise.
    Google().SignIn([](SignInOutcome outcome, const std::string& text) {
        if (outcome == SignInOutcome::Succeeded) return SignInToCloudWithGoogle(text);
        AccountTransactionController::Instance()->ShowStatus(googleFailure, text);
        LeaveGoogle();
    });
} catch (const std::exception& error) {
    LogError(std::string("Mirel error: ") + error.what());
    // The overlay is already open when Google() throws, so the error has to be shown there as well
    // as logged.
    AccountTransactionController::Instance()->ShowStatus("Logged in failed", "Something is wrong. Try again later");
}

void GoogleSignInController::LogOut() {
    isRelogin = true;
    // The kit may not have been configured in this run, since otherwise only the login methods do
    // it. This has to come before LeaveGoogle, which signs out of the kit.
    if (GoogleKit* kit = Service<GoogleKit>::Find()) kit->Configure(clientId);
    LeaveGoogle();
    FirebaseServiceController::Instance()->SignOutAuth();
}
