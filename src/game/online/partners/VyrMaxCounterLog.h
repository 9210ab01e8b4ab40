// Reports when the ad mediation was initialised, and when the first ads were loaded and shown; each step once per run.
#pragma once

#include "game/online/partners/TimeCounter.h"

// Gives each milestone of the ad mediation a fixed step name and logs it under one shared counter
// type. The number in front keeps the names in order when they are sorted as text. No method
// checks that an earlier step was logged, so the order of the calls is up to the callers.
class VyrMaxCounterLog {
public:
    static constexpr std::string_view counterType = "Max_LoadAd";
    static void CounterLog(const std::string& step) { LogTimeCounterOnce(counterType, step); }

    static void CounterStartInit() { CounterLog("00.Start_Init"); }
    static void CounterInitSuccess() { CounterLog("01.Init_Success"); }
    static void CounterFirstRewardedLoad() { CounterLog("02.First_Rewarded_Load"); }
    static void CounterFirstRewardedLoadSuccess() { CounterLog("03.First_Rewarded_Load_Success"); }
    static void CounterFirstRewardedShow() { CounterLog("04.First_Rewarded_Show"); }
    // The suffix puts a step between two numbers: as text, "04_01." sorts after "04." and before
    // "05.".
    static void CounterFirstRewardedShowSuccess() { CounterLog("04_01.First_Rewarded_Show_Success"); }
    static void CounterFirstInterLoad() { CounterLog("05.First_Inter_Load"); }
    static void CounterFirstInterLoadSuccess() { CounterLog("06.First_Inter_LoadSuccess"); }
    static void CounterFirstInterShow() { CounterLog("07.First_Inter_Show"); }
    static void CounterFirstInterShowSuccess() { CounterLog("07_01.First_Inter_Show_Success"); }
};
