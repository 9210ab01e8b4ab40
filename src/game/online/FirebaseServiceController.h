// The game's front end to the cloud services: what the remote configuration says, and what players did. It is there
// in every run, also without scenes; `Start` begins the fetch that the first scenes wait for.
#pragma once

#include "game/core/RemoteSettings.h"
#include "runtime/base/Routine.h"

class FirebaseServiceController : public RoutineOwner, public RemoteSettings {
public:
    static FirebaseServiceController* Instance();

    // Called once, by the scene "Bootstrap". `loadSplash` runs exactly once: when the configuration is active, when
    // the services are not available, or five seconds after they were asked.
    void Start(std::function<void()> loadSplash);

    // The id under which the player's cloud documents are kept.
    std::string UserId() const { return "Not_Logged_In_Device"; }
    static bool IsTester();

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
    void LogFirstAdsFull(const std::string& value);
    void LogSignIn(const std::string& source);
    void LogDeleteAccount(const std::string& action);
    void LogSupply(const std::string& action);
    void LogSaleGem(const std::string& source, const std::string& action);
    void LogSaleGemBuySuccess(const std::string& source, const std::string& packid);
    void LogSaleEnergy(const std::string& source, const std::string& action);
    void LogFlashSale(const std::string& action);
    void LogFlashEnergyGem(const std::string& action);
    void LogLevelStart();
    void TrackPirateWheel(const std::string& action);
    void TrackBuyPiggyBank(int level);
    void TrackLoginVyr(int responseCode, const std::string& detail);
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
    void OnFetchCompleted(bool ok);
    void LoadSplash();

    std::function<void()> loadSplash;
};
