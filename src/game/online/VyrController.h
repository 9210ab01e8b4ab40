// The game's front end to its maker's backend: time, updates, and every report about play. It is there in every run,
// also without scenes; `Start` begins the road to the login.
#pragma once

#include "backend/VyrAnalytics.h"
#include "backend/VyrApp.h"
#include "backend/VyrUser.h"
#include "game/core/IMessageHandle.h"
#include "runtime/base/Routine.h"

struct Pack;

class VyrController : public RoutineOwner, public IMessageHandle {
public:
    VyrController();
    static VyrController* Instance();

    // Called once, by the scene "Bootstrap".
    void Start();
    // Somebody has logged in.
    bool HasInit() const;

    // The server's clock. An answer that is no time calls neither; so keep a time limit of your own.
    void GetServerTime(std::function<void(UtcTime)> then, std::function<void(const std::string&)> onError);
    // Whether the installed version may be played. Errors call neither.
    void GetUpdate(std::function<void(const UpdateInfo&)> forceUpdate, std::function<void()> onNothingUpdate);

    // A gift that cannot be read is an error, but no refusal.
    void RedeemGiftCode(const std::string& giftCode, std::function<void(const Pack&)> then,
                        std::function<void(const std::string& why, bool isRefused)> onError);

    // The player's class and level as reports give them: none and 1 before his game is loaded.
    std::string GetUserType() const;
    static std::string Level();
    std::string GetLang() const;
    void SetUserProperties(PropertyPreset name, const std::string& value) { VyrUser::SetUserProperties({{name, value}}); }
    void SetUserProperties(const std::string& activeScene);  // the whole profile
    // The player's statistics; sent whenever the game pauses.
    void SetUserData();
    // Under which pushed messages reach this device; the backend hears of a new one.
    void SetFCMToken(const std::string& token);
    // A new level or a purchase may move the player into another class.
    void HandleMessage(const Message& message) override;

    // --- Reports ---
    void TrackLevel();
    void TrackLevelComplete();
    void TrackTask(const std::string& taskName, int taskPriority, TaskQuestStatus status);

    void LogSpendGem(int mapId, const std::string& source, int value);
    void LogEarnGem(int mapId, const std::string& source, int value, const std::string& subGroup);
    void LogSpendEnergy(int mapId, const std::string& source, int value);
    void LogEarnEnergy(int mapId, const std::string& source, int value, const std::string& subGroup);
    void LogSpendCoin(int mapId, const std::string& source, int value);
    void LogEarnCoin(int mapId, const std::string& source, int value, const std::string& subGroup);
    void LogSpendTicket(int mapId, const std::string& source, int value);
    void LogEarnTicket(int mapId, const std::string& source, int value, const std::string& subGroup);
    void LogEarnBoosterTime(const std::string& boosterName);
    void LogSpendBoosterTime(const std::string& boosterName);

    void LogCounterPADStart(const std::string& parameter);    // unused so far
    void LogCounterPADFail(const std::string& parameter);     // unused so far
    void LogCounterPADSuccess(const std::string& parameter);  // unused so far
    void LogCounterAdsFull(const std::string& parameter, int value);
    void LogCounterRemoveAdsFull(const std::string& parameter, int value);
    void LogCounterPushNoti(const std::string& parameter, int value);
    void LogCounterPushNotiPermission(const std::string& parameter, int value);
    void LogAdViewed(const std::string& source);
    void LogAdFullViewed(const std::string& source);

    // The steps of a purchase popup.
    enum class IAPStep { Show = 0, Quit = 1, ClickBuy = 2, Success = 3, Failed = 4 };
    void LogCounterIAP(const std::string& popupName, const std::string& pack, IAPStep step, bool isAuto);

    void LogFunnel(const std::string& funnelName, int priority, const std::string& actionName);
    // First steps of a new player: those listed in the text "funnel_order", each once per device.
    void LogFunnelFTUE(const std::string& action);
    // Steps of the way into the game, each once per run.
    static void LogFunnelLoading(const std::string& action, int priority);
    void LogTutorialComplete(int index);
    void LogCustomEvent(const std::string& eventName, const std::string& source, std::int64_t value);  // unused so far

private:
    Routine StartUp();
    void OnConfig(const ConfigResponse& config);
    void OnPause(bool paused);
    // Support may leave a saved game in the profile, which then takes the place of the player's.
    void CheckReceiveData();
    Routine ReplaceData(std::string pushedSave);
    void LogResource(FlowType flow, const std::string& currency, int mapId, const std::string& source, int value,
                     const std::string& subGroup);
    void LogCounter(const std::string& name, int value, const std::string& type, const std::string& group, const std::string& subGroup);

    std::vector<std::string> funnelOrder;  // the first steps of a new player
    std::set<std::string> funnelLogged;
    std::string openType;  // "first_open" or "open"
};
