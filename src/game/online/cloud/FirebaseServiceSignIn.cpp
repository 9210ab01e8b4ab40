// FirebaseServiceController's sign-in with a provider's token.
#include "game/online/FirebaseServiceController.h"
#include "game/online/VyrController.h"
#include "game/online/cloud/FirebaseBackupController.h"
#include "services/Service.h"

// Creates the controller on first use, so the methods here can call it in any order without a
// separate setup step.
FirebaseBackupController& FirebaseServiceController::BackupController() {
    if (!backupController) backupController = std::make_shared<FirebaseBackupController>(*this);
    return *backupController;
}

void FirebaseServiceController::StartAccount() {
    const Auth* auth = Service<Auth>::Find();
    // The exchange runs only if the service exists. A call made too early therefore does not use
    // up the single start, and a later call can still succeed.
    if (!auth || std::exchange(hasStartedAccount, true)) return;
    // Takes over the user whom the service remembers, or none. This must precede the check for a
    // restore, and Initialize must too, because IsCheckingBackupRestore stays true until it has
    // run.
    firebaseUser = auth->CurrentUser();
    BackupController().Initialize();
    BackupController().CheckBackupRestore();
    BackupController().StartRoutine(BackupController().BackupDaily());
}

// The `false` marks a sign-in that the player asked for. It counts as a manual login, and no check
// for a restore follows it.
void FirebaseServiceController::SignInWithGoogle(const std::string& googleIdToken, TextAction successCallback, TextAction failCallback) {
    SignInWithCredential({"google", googleIdToken}, false, successCallback, failCallback);
}

// The silent variants pass `true`. They may end without calling either callback, if the player has
// already signed in or out by hand in this run.
void FirebaseServiceController::SignInWithGoogleSilently(const std::string& googleIdToken, TextAction successCallback,
                                                         TextAction failCallback) {
    SignInWithCredential({"google", googleIdToken}, true, successCallback, failCallback);
}

void FirebaseServiceController::SignInWithFBToken(const std::string& token, TextAction successCallback, TextAction failCallback) {
    SignInWithCredential({"facebook", token}, false, successCallback, failCallback);
}

void FirebaseServiceController::SignInWithFBTokenSilently(const std::string& token, TextAction successCallback, TextAction failCallback) {
    SignInWithCredential({"facebook", token}, true, successCallback, failCallback);
}

void FirebaseServiceController::SignInWithAppleId(const std::string& identityToken, const std::string& authorizationCode,
                                                  const std::string& rawNonce, TextAction successCallback, TextAction failCallback) {
    // The credential takes the nonce before the authorization code, the reverse of the parameters.
    // Both are strings, so the compiler would not notice if they were swapped.
    SignInWithCredential({"apple", identityToken, rawNonce, authorizationCode}, false, successCallback, failCallback);
}

void FirebaseServiceController::SilentSignInApple(const std::string& identityToken, const std::string& authorizationCode,
                                                  const std::string& rawNonce, TextAction successCallback, TextAction failCallback) {
    SignInWithCredential({"apple", identityToken, rawNonce, authorizationCode}, true, successCallback, failCallback);
}

void FirebaseServiceController::SignInWithCredential(const Credential& credential, bool silent, TextAction successCallback,
                                                     TextAction failCallback) {
    // A sign-in or sign-out by the player takes precedence over the account of an earlier run.
    if (silent && BackupController().HasManualLoginStarted()) return;
    if (!failCallback) failCallback = [](const std::string&) {};
    // Once the account has started, the service is known to exist, which is why it is used below
    // without a test for null.
    if (!hasStartedAccount) {
        LogInfo("The cloud services have not started");
        return failCallback("SignInWithCredentialAsync encountered an error:");
    }
    // Called before the request, so that a silent sign-in that comes while the answer is pending
    // is already turned away above.
    if (!silent) BackupController().BeginManualLogin();

    // Captures by value, because the answer may arrive after this method has returned. Of the
    // credential, only the provider's name is kept.
    Service<Auth>::Find()->SignIn(credential, [=, this, provider = credential.provider](SignInOutcome outcome, const std::string& error) {
        const bool isFacebook = provider == "facebook";
        // Read for failures too, since the last part of this callback needs the user who is still
        // signed in with the service.
        const std::optional<CloudUser> user = Service<Auth>::Find()->CurrentUser();
        if (outcome == SignInOutcome::Succeeded) {
            firebaseUser = user;
            LogInfo(isFacebook ? "User signed in successfully: " + user->displayName + " (" + user->id + ")"
                               : "Firebase auth completed | User ID:" + user->id);
            // The caller hears of the success before ReportSignIn runs, so its callback comes
            // before the check for a restore.
            if (successCallback) successCallback("Logged in successfully");
            return ReportSignIn(provider, silent);
        }
        const bool isFault = outcome == SignInOutcome::Faulted;
        const std::string failure =
            isFault ? "SignInWithCredentialAsync encountered an error: " + error : "SignInWithCredentialAsync was canceled.";
        if (isFacebook) LogError(failure);
        else LogInfo(isFault ? "Firebase auth failed" : "Firebase auth was canceled");
        failCallback(failure);
        // At the start, Apple returns the same credential again. If the service refuses it, the user who signed in
        // with it earlier is still valid.
        if (!isFault || provider != "apple" || !silent || !user || firebaseUser) return;
        // Reached only after a silent Apple sign-in with a fault, while the service has a user and
        // firebaseUser is empty. failCallback has already run, so the caller has been told of a
        // failure although the account is now in use.
        firebaseUser = user;
        LogInfo("Apple sign in successful: Duplicate credential");
        LogInfo("Firebase auth completed | User ID:" + user->id);
        ReportSignIn(provider, silent);
    });
}

void FirebaseServiceController::ReportSignIn(const std::string& provider, bool silent) {
    LogSignIn(provider);
    if (firebaseUser) VyrController::Instance()->SetUserProperties(PropertyPreset::firebaseId, UserId());
    // Only silent sign-ins lead to a check, as this run no longer checks after a manual one. For a
    // user already checked in StartAccount, the call does nothing.
    if (silent) BackupController().CheckBackupRestore();
}

void FirebaseServiceController::SignOutAuth() {
    // Called while firebaseUser still holds the user who is leaving. The field is emptied below
    // even if there is no service to sign out from.
    BackupController().OnSignOut();
    if (Auth* auth = Service<Auth>::Find()) auth->SignOut();
    firebaseUser.reset();
}
