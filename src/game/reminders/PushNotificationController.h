// Schedules notifications for the time when the player is away: about full energy, a finished craft, an available gift, an
// event, or just the island. All of them are scheduled whenever the game is paused, and cancelled when the player comes back.
#pragma once

#include "runtime/base/Clock.h"
#include "runtime/base/EnumNames.h"
#include "runtime/scene/Singleton.h"

// The ids of the notifications. When a notification opens the game, its name is reported to analytics. 5 to 24 are reserved.
enum class PushNotiType {
    Notis_Day0_1,  // energy is full
    Notis_Day0_2,  // a craft is finished
    Notis_Day0_3,  // four hours away
    Notis_Day0_4,  // morning
    Notis_Day0_5,  // evening
    Push_event_end = 25,
    Push_event_start,
    Daily_reward_push_1 = 101,  // followed by one for each further day
    Daily_reward_push_14 = 114,
    Albums_start,
    Albums_end,
    Smash_start,
    Smash_end,
    EggMiner_start,
    EggMiner_end,
    BrickBreak_start,
    BrickBreak_end
};
ENUM_NAMES(PushNotiType, Notis_Day0_1, Notis_Day0_2, Notis_Day0_3, Notis_Day0_4, Notis_Day0_5, Push_event_end, Push_event_start,
           Albums_start, Albums_end, Smash_start, Smash_end, EggMiner_start, EggMiner_end, BrickBreak_start, BrickBreak_end)

struct PlannedNotification;

class PushNotificationController : public Component, public Singleton<PushNotificationController> {
public:
    static constexpr const char* ChannelId = "game_channel0";
    static constexpr const char* NewsChannelId = "news_channel2";
    static constexpr const char* ReminderChannelId = "reminder_channel1";

    // Schedules a notification, at the earliest in two minutes.
    static void SendNotification(PlannedNotification notification);
    static void CancelNotification(int notificationId);  // unused so far
    static void CancelAllNotifications();                // also removes those already shown
    // The event's name in notifications. Empty for events without notifications.
    static std::string GetNameEvent(std::string_view eventName);

    void OnCreated() override;
    void OnFirstFrame() override;
    void OnPause(bool paused) override;

private:
    Routine StartUp();
    void ProcessLastNotificationAsync();
    static void PlanAll();

    // --- PushNotificationPlans.cpp ---
    static void PlanEnergy();
    static void PlanCraft();
    static void PlanLiveops();
    static void PlanDailyRewards();
    static void PushEnergyFullNoti(UtcTime maxEnergyTime);
    static void PushCompleteCraft(UtcTime timeComplete, const std::string& itemName);
    static void PushDailyReward(UtcTime deliveryTime, int count, int countdown);
    static void PushAfterOff4Hour();
    static void PushWhenFirtDayOff();
    static void PushNotiEventLiveops();
    static void PushEasterEvent();  // for the card album and three minigames, in every month
    // Clears the marks of notifications that are not due yet, because the player's return has cancelled them.
    static void CancelPushEaster(std::int64_t time);
    static void PushStartEvent(const std::string& eventName, PushNotiType notiType, std::int64_t time);
    static void PushEndEvent(const std::string& eventName, PushNotiType notiType, std::int64_t time);

    bool canPush = false;
    DESCRIBE(PushNotificationController, Component)
};
