// The game's front end to the cloud services: what the remote configuration says, who is signed in, the save's copy, and
// what players did. It is there in every run, also without scenes; `Start` begins the fetch that the first scenes wait for.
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

    // Called once, by the scene "Bootstrap". `loadSplash` runs exactly once: when the configuration is active, when
    // the services are not available, or five seconds after they were asked.
    void Start(std::function<void()> loadSplash);

    // Takes over the user of an earlier run and begins the daily backups. Part of `Start`, where the services are available.
    void StartAccount();
    static bool IsTester();

    // --- Signing in. Outcomes come on a later frame; each action may be empty ---
    using TextAction = std::function<void(const std::string&)>;
    const std::optional<CloudUser>& User() const { return firebaseUser; }
    // The id under which the player's cloud documents are kept.
    std::string UserId() const { return firebaseUser ? firebaseUser->id : "Not_Logged_In_Device"; }
    // The silent ones repeat a sign-in of an earlier run; the others are the player's doing, and lead to the choice of a save.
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
    // Says whether cloud data may be touched; daily backups and restore requests.
    FirebaseBackupController& BackupController();
    // Sends the game with all visited islands, whole or not at all; with `pushAllMap` the others, too. Nothing is sent before
    // the player has chosen between the device's game and the cloud's.
    void PostData(bool pushAllMap);
    Event<> onPostData;  // minigames post their own copies then
    // After a sign-in: an account without a save gets the device's (`isFirstSave`), else its save is loaded for the choice.
    using SaveAction = std::function<void(const std::string& message, bool isFirstSave)>;
    void SaveDataToDatabase(SaveAction successCallback, TextAction failCallback);
    // One of the other two follows. A loaded save lacks the islands that could not be read.
    Event<> onCloudSaveFound, onCloudSaveDropped;
    Event<std::shared_ptr<GameData>> onCloudSaveLoaded;
    // The player's choice. The device's game takes the place of the cloud's, if there is one, with the next post.
    void KeepDeviceData();
    Event<> onDeviceGameKept;
    void TakeCloudData(std::shared_ptr<GameData> cloudGameData);
    // Another game has taken the place of the one on the screen.
    Event<> onGameReplaced;
    // All of the user's documents, and once they are gone, all progress on the device.
    void DeleteAccount();
    Event<> onAccountDeleted;

    // --- What players did. Testers are left out, except where somebody looks for a fault. ---
    void LogDailyQuest(const std::string& id);
    void LogInviteFriend(const std::string& source);
    void LogBomb(const std::string& id, const std::string& source);
    void LogAdsRelax(int index, int level, int typeUser);
    void LogDailyReward(int index);
    // With "first_" before the value until the player has bought or watched for the first time.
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
};
