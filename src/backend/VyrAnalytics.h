// Creates the analytics events and adds them to the EventQueue, from which they are sent to the backend.
#pragma once

#include "backend/EventItem.h"
#include "backend/LoginInfo.h"
#include "runtime/base/Clock.h"
#include "runtime/base/Event.h"
#include "runtime/base/Run.h"

enum class LevelTrackingStatus { start = 0, win = 1, lose = 2, quit = 3 };
enum class TaskQuestStatus { start = 0, candone = 1, done = 2 };
enum class AdType {
    interstitial = 1,
    videoReward = 2,
    banner = 3,
    interstitialReward = 4,
    native = 5,
    appOpenAd = 6,
    collapsibleBanner = 7,
    MREC = 8,
    offerWall = 9,
    banner300x250 = 10
};
enum class AdActionType { start = 0, show = 1, click = 2, view = 3, end = 4 };
enum class FlowType { earn = 1, spend = 2 };
enum class AdPlatform { Ironsource = 1, Applovin = 2, GoogleMobileAds = 3, FbInstant = 4 };
enum class EventType { SendNow = 0, SendBatch = 1 };

class VyrAnalytics {
public:
    // Checks an event, adds session and time, and queues it. All log functions use this.
    static void LogEvent(const std::string& eventName, const std::vector<Parameter>& parameters = {});
    // Returns which events are urgent. The client does not use this: it sends all events in batches.
    static std::map<std::string, EventType> InitEventType();

    // Levels. Without `duration`, it is measured from the status `start` on.
    static void LevelLog(const std::string& currentLevel, LevelTrackingStatus status, const std::string& group, const std::string& userType,
                         const std::string& subGroup);
    static void LevelLog(const std::string& currentLevel, LevelTrackingStatus status, int duration, const std::string& group,
                         const std::string& userType, const std::string& subGroup);
    static void LevelLogForMiniGame(const std::string& gameName, const std::string& levelName, LevelTrackingStatus status,
                                    const std::string& group, const std::string& userType, const std::string& subGroup,
                                    const std::string& mainLevel);
    static void LevelLogForMiniGame(const std::string& gameName, const std::string& levelName, LevelTrackingStatus status, int duration,
                                    const std::string& group, const std::string& userType, const std::string& subGroup,
                                    const std::string& mainLevel);
    static inline PerRun<Event<std::string, LevelTrackingStatus>> onMainLevelLog;
    static inline PerRun<Event<std::string, std::string, LevelTrackingStatus>> onMiniGameLevelLog;

    // Tasks. Their duration is measured in the same way.
    static void TaskQuestLog(const std::string& targetLevel, const std::string& taskName, int taskPriority, TaskQuestStatus status,
                             const std::string& group, const std::string& userType, const std::string& subGroup);
    static void TaskQuestLog(const std::string& targetLevel, const std::string& taskName, int taskPriority, TaskQuestStatus status,
                             int duration, const std::string& group, const std::string& userType, const std::string& subGroup);

    // Advertisements.
    static void AdImpressionLog(const std::string& targetLevel, const std::string& adPlatform, const std::string& adSource,
                                const std::string& adType, double value, const std::string& adUnitId, const std::string& placement,
                                const std::string& group, const std::string& userType, const std::string& subGroup);
    static void AdImpressionLog(const std::string& targetLevel, AdPlatform adPlatform, const std::string& adSource,
                                const std::string& adType, double value, const std::string& adUnitId, const std::string& placement,
                                const std::string& group, const std::string& userType, const std::string& subGroup);
    static void AdImpressionLog(const std::string& targetLevel, AdPlatform adPlatform, const std::string& adSource, AdType adType,
                                double value, const std::string& group, const std::string& userType, const std::string& subGroup);
    static inline PerRun<Event<std::string, std::string>> onAdimpressionLog;
    static void AdsLog(const std::string& targetLevel, AdType adType, const std::string& adWhere, const std::string& group,
                       const std::string& userType, AdActionType actionType, const std::string& subGroup);
    static void AdsLog(const std::string& targetLevel, int adType, const std::string& adWhere, const std::string& group,
                       const std::string& userType, AdActionType actionType, const std::string& subGroup) {
        AdsLog(targetLevel, AdType(adType), adWhere, group, userType, actionType, subGroup);
    }

    // Resources that the player earns and spends, progress in a funnel, and counters.
    static void ResourceLog(const std::string& targetLevel, FlowType flowType, const std::string& currency, const std::string& source,
                            const std::string& sourceDetail, std::int64_t amount, const std::string& group, const std::string& userType,
                            const std::string& subGroup);
    static void FunnelLog(const std::string& funnelName, int priority, const std::string& actionName, int finishSeconds,
                          const std::string& group, const std::string& subGroup, const std::string& userType);
    // Reports counters of one type: CounterLog({{"Start", 1}}, "user_smash_egg"). Equal names are added up.
    static void CounterLog(const std::vector<CounterItem>& counters, const std::string& counterType, const std::string& group = {},
                           const std::string& subGroup = {}, const std::string& userType = {}, const std::string& mainLevel = {});
    static void LogUserData(const std::string& label, const std::string& jsonContent);

    // Life cycle of the application.
    static void SessionTimeLog(bool isNewUser);
    static void TimePlayRealTimeLog(float seconds);
    static void NotificationLocalClickLog(const std::string& channelId, const std::string& notificationId, const std::string& data,
                                          const std::string& title, std::optional<UtcTime> deliveryTime);
    static void AppLaunchLog(const std::vector<Parameter>& customParameters = {});
    static void AppPauseLog(const std::vector<Parameter>& customParameters = {});
    static void AppResumeLog(int backgroundSeconds, const std::vector<Parameter>& customParameters = {});
    static void AppQuitLog(const std::vector<Parameter>& customParameters = {});
    static void AppKilledLog(const std::string& killedSessionId, const std::string& lastState, int sessionSeconds,
                             std::int64_t lastActiveTicks);
    static void ResetAppLaunchFlag();
    static void LoginLog(const LoginInfo* login, const std::string& eventName = "login_log",
                         const std::vector<Parameter>& customParameters = {});
    static void AppLoginLog(const LoginInfo* login, const std::vector<Parameter>& customParameters = {}) {
        LoginLog(login, "on_app_login", customParameters);
    }
};
