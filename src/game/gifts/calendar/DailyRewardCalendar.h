// The rules of the seven gifts for new players: each date on which the game is played makes one more due, until all are
// taken or the calendar's time is over. All of it is kept in the preferences. Days count from 0.
#pragma once

#include "game/catalog/offers/DailyRewardConfig.h"

class DailyRewardCalendar {
public:
    static constexpr int days = 7, dayOfTheDog = days - 1;
    static constexpr std::string_view dogId = "a_04";

    static const DailyRewardConfig& Data();

    static void Start();
    static void End();  // for good, unless its time was up by a clock that was ahead:
    static void TakeUpAgain();
    static bool IsRunning();
    static bool HasEnded();
    // From 0 to its whole time. The start is never changed: after a moved one, the calendar would be over for good as soon
    // as a wrong clock is right again.
    static std::int64_t SecondsLeft();

    // True when today is a date that it has not counted yet.
    static bool CountNewDate();
    static bool IsClaimed(int day);
    static bool IsDue(int day);  // reached, and not claimed yet
    static int CountDue();
    static bool IsThereAGiftTomorrow();
    static int CountClaimed();

    // Marks a due gift and sends `OnEarnDailyReward`, on which it is given.
    static void Claim(int day);
    static void ClaimAllDue();
    static void ForgetClaims();
};
