// The rules of the calendar with seven gifts for new players. Each day on which the game is played makes one more gift
// available, until all are claimed or the calendar's time is up. Its state is saved in the preferences. Days are counted from 0.
#pragma once

#include "game/catalog/offers/DailyRewardConfig.h"

class DailyRewardCalendar {
public:
    static constexpr int days = 7, dayOfTheDog = days - 1;
    static constexpr std::string_view dogId = "a_04";

    static const DailyRewardConfig& Data();

    static void Start();
    static void End();                 // for good, unless ResumeIfEndedEarly resumes it
    static void ResumeIfEndedEarly();  // resumes the calendar if a clock that was ahead has ended it
    static bool IsRunning();
    static bool HasEnded();
    // Always between 0 and the calendar's whole time, even if the clock is wrong. The saved start is never corrected:
    // with a corrected one, the calendar would be over as soon as the clock is right again.
    static std::int64_t SecondsLeft();

    // Makes the next gift available on a new day. Returns false if today was already counted, or the calendar's time is up.
    static bool CountNewDate();
    static bool IsClaimed(int day);
    static bool IsDue(int day);  // available, but not claimed yet
    static int CountDue();
    static bool IsThereAGiftTomorrow();
    static int CountClaimed();

    // Marks an available gift as claimed and sends `OnEarnDailyReward`, on which DailyRewardController gives it.
    static void Claim(int day);
    static void ClaimAllDue();
    static void ForgetClaims();
};
