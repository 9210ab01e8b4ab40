// Facade for the cloud services: remote configuration, account, the save's copy in the cloud, and analytics. It exists
// in every run, even without scenes. `Start` begins to fetch the remote configuration, which the first scenes wait for.
#pragma once

#include "game/core/RemoteSettings.h"
#include "runtime/base/Event.h"
#include "runtime/base/Routine.h"
#include "services/account/Auth.h"

class FirebaseBackupController;
struct CloudSession;
struct GameData;

class FirebaseServiceController : public RoutineOwner, public RemoteSettings {
public:
    static FirebaseServiceController* Instance();

    // Called once, by the scene "Bootstrap". `loadSplash` is called exactly once: when the remote configuration is
    // active, when the services are not available, or at the latest five seconds after the first request.
    void Start(std::function<void()> loadSplash);

    // Restores the user who signed in during an earlier run, and starts the daily backups. `Start` calls it if the services are available.
    void StartAccount();
    static bool IsTester();

    // --- Signing in. Every callback may be empty; a failure may be reported inside the call ---
    using TextAction = std::function<void(const std::string&)>;
    const std::optional<CloudUser>& User() const { return firebaseUser; }
    // The ID under which the player's documents are stored in the cloud.
    std::string UserId() const { return firebaseUser ? firebaseUser->id : "Not_Logged_In_Device"; }
    // The silent variants repeat the sign-in of an earlier run. Once the player has signed in or out in this run, they do nothing and call
    // neither callback. The others are started by the player; the choice of a save follows.
    void SignInWithGoogle(const std::string& googleIdToken, TextAction successCallback, TextAction failCallback);
    void SignInWithGoogleSilently(const std::string& googleIdToken, TextAction successCallback, TextAction failCallback);
    void SignInWithFBToken(const std::string& token, TextAction successCallback, TextAction failCallback);
    void SignInWithFBTokenSilently(const std::string& token, TextAction successCallback, TextAction failCallback);
    void SignInWithAppleId(const std::string& identityToken, const std::string& authorizationCode, const std::string& rawNonce,
                           TextAction successCallback, TextAction failCallback);
    void SilentSignInApple(const std::string& identityToken, const std::string& authorizationCode, const std::string& rawNonce,
                           TextAction successCallback, TextAction failCallback);
    void SignOutAuth();

    // --- The save in the cloud ---
    // Decides whether cloud data may be read or written, makes the daily backups, and carries out restore requests.
    FirebaseBackupController& BackupController();
    // Uploads the save with all visited islands, completely or not at all. `pushAllMap` adds new records for the
    // other islands. Does nothing until the player has chosen between the device's save and the cloud's.
    void PostData(bool pushAllMap);
    Event<> onPostData;  // raised with each upload of the save
    // Called after a sign-in. If the account has no save, uploads the device's (`isFirstSave`); otherwise loads the
    // cloud's save, so that the player can choose. After a failure, the player counts as signed out until the next sign-in or start.
    using SaveAction = std::function<void(const std::string& message, bool isFirstSave)>;
    void SaveDataToDatabase(SaveAction successCallback, TextAction failCallback);
    // `onCloudSaveFound` is followed by `onCloudSaveLoaded` or, if the account has changed, by `onCloudSaveDropped`.
    // Islands that could not be read are missing in the loaded save.
    Event<> onCloudSaveFound, onCloudSaveDropped;
    Event<std::shared_ptr<GameData>> onCloudSaveLoaded;
    // The player's choice. KeepDeviceData uploads the device's save, which replaces the cloud's. TakeCloudData installs the cloud's save,
    // and throws if islands are missing in it.
    void KeepDeviceData();
    Event<> onDeviceGameKept;
    void TakeCloudData(std::shared_ptr<GameData> cloudGameData);
    // Raised when another save has replaced the player's data.
    Event<> onGameReplaced;
    // Deletes all of the user's documents in the cloud and then, if that succeeded, all progress on the device. Unused so far: the settings
    // open a mail to support instead.
    void DeleteAccount();
    Event<> onAccountDeleted;

    // --- Analytics events. Most of them are not sent for testers ---
    void LogDailyQuest(const std::string& id);
    void LogInviteFriend(const std::string& source);
    void LogBomb(const std::string& id, const std::string& source);
    void LogAdsRelax(int index, int level, int typeUser);
    void LogDailyReward(int index);
    // The value gets the prefix "first_" until the player has bought or watched something in the RemoveAdPanel. After
    // that, events are sent only if `first_show` is true.
    void LogRemoveAdsFull(const std::string& value, bool first_show);
    void LogAdRemoveAdFull(const std::string& value);
    void LogOpenChest(const std::string& id, const std::string& itemId, int quantity, const std::string& level, const std::string& zoneMap);
    void LogPiggyBank(const std::string& level);
    void LogDisplayHand(const std::string& source);
    void LogQuest(const std::string& id, bool isStart);
    void LogTutorial(const std::string& tutStep);
    void LogRandom(const std::string& source, const std::string& error);
    void LogAdsShow(const std::string& source);
    void LogAdsClick(const std::string& source);
    void LogAdsView(const std::string& source);
    void LogAdsFullShow(const std::string& source);
    void LogFirstAdsFull(const std::string& value);  // unused so far
    void LogSignIn(const std::string& source);
    void LogDeleteAccount(const std::string& action);  // unused so far
    void LogSupply(const std::string& action);         // unused so far
    void LogSaleGem(const std::string& source, const std::string& action);
    void LogSaleGemBuySuccess(const std::string& source, const std::string& packid);
    void LogSaleEnergy(const std::string& source, const std::string& action);  // unused so far
    void LogFlashSale(const std::string& action);
    void LogFlashEnergyGem(const std::string& action);
    void LogLevelStart();
    void TrackPirateWheel(const std::string& action);
    void TrackBuyPiggyBank(int level);
    void TrackLoginVyr(int responseCode, const std::string& detail);  // unused so far
    void LogAssetBundle(const std::string& source, const std::string& state, const std::string& bundleName);
    void LogTradeBoat(const std::string& source);
    void TrackCutScene(const std::string& action);
    void TrackEffectUI(bool isOn);
    void TrackOpenPickBox(const std::string& pickBoxId, int indexElement);

private:
    Routine StartUp();
    static void OnTokenReceived(const std::string& token);
    static void OnMessageReceived(const std::string& sender);
    void OnDependencies(const std::string& status);
    Routine InitRemoteConfig();
    Routine KeepRemoteConfig();
    void FetchRemoteConfig();
    void OnFetchCompleted(const std::string& fault);
    void LoadSplash();

    void SignInWithCredential(const Credential& credential, bool silent, TextAction successCallback, TextAction failCallback);
    void ReportSignIn(const std::string& provider, bool silent);
    bool Upload(bool pushAllMap, TextAction then);
    Routine CompareWithCloud(SaveAction successCallback, TextAction failCallback);
    Routine LoadMapCloud(std::shared_ptr<GameData> cloudGameData, std::vector<int> mapIds, CloudSession session);
    void ReloadAfterDeleteAcc(const std::string& fault);

    std::function<void()> loadSplash;
    std::optional<CloudUser> firebaseUser;
    bool hasStartedAccount = false;
    std::shared_ptr<FirebaseBackupController> backupController;
    std::map<std::string, std::vector<std::string>> uploadedOrders;  // by user ID: the store orders whose packs this run has uploaded
};
