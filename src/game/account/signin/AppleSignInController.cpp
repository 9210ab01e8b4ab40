/*
 * Runs the Apple sign-in and passes its credential on to the cloud service. A full or quick login
 * creates a nonce, asks Apple, stores the credential and signs in to the cloud, after which
 * CheckCloudSave settles which save is used. At registration, a stored user ID leads to a check
 * with Apple and, if still authorized, to a silent sign-in with the stored values. LogOut deletes
 * these values, which also ends the silent sign-in at later starts.
 */
#include "game/account/signin/AppleSignInController.h"

#include "game/account/signin/AccountTransactionController.h"
#include "game/core/Utils.h"
#include "game/online/FirebaseServiceController.h"
#include "runtime/base/Preferences.h"
#include "runtime/base/PrivateFiles.h"
#include "services/Service.h"
#include "services/account/AppleKit.h"

REGISTER(AppleSignInController)

namespace {
constexpr std::string_view APPLE_USER_ID = "apple_user_id";
constexpr std::string_view APPLE_TOKEN = "apple_token", APPLE_AUTH_CODE = "apple_auth_code", APPLE_RAW_NONCE = "apple_raw_nonce";
// ShowStatus looks these titles up exactly as written, so changing a single character can lose the
// translation.
constexpr const char* appleFailure = "Failed to log in using Apple ID . Try again later";
constexpr const char* appleSaveFailure = "Failed to log in using Apple ID. Try again later";
constexpr int nonceLength = 32;

// Returns null where the service does not exist; the login methods then do nothing.
AppleKit* Apple() { return Service<AppleKit>::Find(); }

// The user ID and the three files belong together: IsLoggedIn looks only at the ID, while the
// silent sign-in needs the files.
void ForgetAppleId() {
    Preferences::Delete(APPLE_USER_ID);
    for (const std::string_view name : {APPLE_TOKEN, APPLE_AUTH_CODE, APPLE_RAW_NONCE}) PrivateFiles::Remove(name);
}

// Returns the callback for Apple's answer. `rawNonce` must be the one whose hash was sent with the
// request, since the cloud service receives it together with the token.
AppleKit::OnCredential SignInToCloudWithApple(const std::string& rawNonce, const std::string& firstTimeTitle) {
    return [=](const AppleCredential& credential) {
        // Credentials of another kind are ignored: nothing is stored and no cloud sign-in starts.
        if (!credential.isAppleId) return;
        // Stored before the cloud service answers, so IsLoggedIn can be true while the sign-in is
        // still running.
        Preferences::SetText(APPLE_USER_ID, credential.userId);
        PrivateFiles::WriteEncrypted(APPLE_TOKEN, credential.identityToken);
        PrivateFiles::WriteEncrypted(APPLE_AUTH_CODE, credential.authorizationCode);
        PrivateFiles::WriteEncrypted(APPLE_RAW_NONCE, rawNonce);
        FirebaseServiceController::Instance()->SignInWithAppleId(
            credential.identityToken, credential.authorizationCode, rawNonce,
            [firstTimeTitle](const std::string&) { AccountTransactionController::CheckCloudSave(appleSaveFailure, {}, firstTimeTitle); },
            AccountTransactionController::MakeFailureCallback(appleFailure));
    };
}
}

bool AppleSignInController::IsLoggedIn() const { return Preferences::Has(APPLE_USER_ID); }

void AppleSignInController::OnRegistration() {
    if (Apple() && IsLoggedIn()) CheckCredentialStatusForUserId(Preferences::GetText(APPLE_USER_ID));
}

void AppleSignInController::OnFrame() {
    if (Apple()) Apple()->Update();
}

// Uses the kit without a check, so the caller must make sure that it exists, as OnRegistration
// does.
void AppleSignInController::CheckCredentialStatusForUserId(const std::string& appleUserId) {
    const auto onState = [](AppleKit::CredentialState state) {
        using enum AppleKit::CredentialState;
        // Only these two states delete the stored values. Any other state except Authorized keeps
        // them and skips the sign-in, so a later start can check again.
        if (state == Revoked || state == NotFound) ForgetAppleId();
        if (state != Authorized) return;
        FirebaseServiceController::Instance()->SilentSignInApple(
            PrivateFiles::ReadEncrypted(APPLE_TOKEN), PrivateFiles::ReadEncrypted(APPLE_AUTH_CODE),
            PrivateFiles::ReadEncrypted(APPLE_RAW_NONCE), {}, [](const std::string& failure) { LogInfo(failure); });
    };
    Apple()->GetCredentialState(appleUserId, onState, [](const std::string& code, const std::string& text) {
        LogWarning("Error while trying to get credential state " + code + " " + text);
    });
}

void AppleSignInController::LoginWithAppleIdAndFirebase() {
    if (!Apple()) return;
    AccountTransactionController::Instance()->OpenTransactionOverlay();
    // Each attempt gets a fresh nonce; Apple receives its hash, and the callback keeps the
    // original for the cloud service.
    const std::string rawNonce = Utils::GenerateRandomString(nonceLength);
    Apple()->LoginWithAppleId(Utils::GenerateSHA256NonceFromRawNonce(rawNonce), SignInToCloudWithApple(rawNonce, "Logged in successful"),
                              [](const std::string& code, const std::string& text) {
                                  // The title is shown to the player, while code and text are
                                  // logged unless they happen to match a translation.
                                  AccountTransactionController::Instance()->ShowStatus(appleFailure, code + " " + text);
                              });
}

void AppleSignInController::QuickLoginWithFirebase() {
    if (!Apple()) return;
    const std::string rawNonce = Utils::GenerateRandomString(nonceLength);
    // The fallback starts over with the overlay and its own nonce, so nothing from the quick
    // attempt is reused.
    Apple()->QuickLogin(Utils::GenerateSHA256NonceFromRawNonce(rawNonce), SignInToCloudWithApple(rawNonce, "Logged in successfull"),
                        [self = Handle(this)](const std::string&, const std::string&) { self->LoginWithAppleIdAndFirebase(); });
}

void AppleSignInController::LogOut() {
    // With the user ID left in place, the next registration would start a silent sign-in again.
    ForgetAppleId();
    FirebaseServiceController::Instance()->SignOutAuth();
}
