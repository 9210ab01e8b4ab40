// Facade for the backend: server time, updates, gift codes, and all reports about play. It exists in every run, even
// without scenes. `Start` fetches the backend's configuration and then logs in.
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
    // Returns whether the player has logged in to the backend.
    bool HasInit() const;

    // Gets the server's time. If the answer is invalid, neither callback is called, so the caller needs its own timeout.
    void GetServerTime(std::function<void(UtcTime)> then, std::function<void(const std::string&)> onError);
    // Asks whether the installed version must be updated. If an update is optional or the request fails, neither callback is called.
    void GetUpdate(std::function<void(const UpdateInfo&)> forceUpdate, std::function<void()> onNothingUpdate);

    // `isRefused` is true if the backend rejects the code. After any other error, such as an unreadable gift, the code can be sent again.
    void RedeemGiftCode(const std::string& giftCode, std::function<void(const Pack&)> then,
                        std::function<void(const std::string& why, bool isRefused)> onError);

    // The player's class and level for reports; an empty text and "1" before the save is loaded.
    std::string GetUserType() const;
    static std::string Level();
    std::string GetLang() const;
    void SetUserProperties(PropertyPreset name, const std::string& value) { VyrUser::SetUserProperties({{name, value}}); }
    void SetUserProperties(const std::string& activeScene);  // sends the whole profile
    // Sends the player's statistics; called whenever the game pauses.
    void SetUserData();
    // Sends this device's token for push messages to the backend, if it has changed.
    void SetFCMToken(const std::string& token);
    // Sends the player's class after a new level or a purchase, because both may change it.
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
    // Reports one of a new player's first steps, once per device. Ignores steps that are not listed in the text "funnel_order".
    void LogFunnelFTUE(const std::string& action);
    // Reports a step of the loading process, once per run.
    static void LogFunnelLoading(const std::string& action, int priority);
    void LogTutorialComplete(int index);
    void LogCustomEvent(const std::string& eventName, const std::string& source, std::int64_t value);  // unused so far

private:
    Routine StartUp();
    void OnConfig(const ConfigResponse& config);
    void OnPause(bool paused);
    // Installs a save that support has put into the player's profile. It replaces the player's data.
    void CheckReceiveData();
    Routine ReplaceData(std::string pushedSave);
    void LogResource(FlowType flow, const std::string& currency, int mapId, const std::string& source, int value,
                     const std::string& subGroup);
    void LogCounter(const std::string& name, int value, const std::string& type, const std::string& group, const std::string& subGroup);

    std::vector<std::string> funnelOrder;  // the steps that LogFunnelFTUE reports, in order
    std::set<std::string> funnelLogged;
    std::string openType;  // "first_open" or "open"
};
