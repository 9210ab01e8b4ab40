// Reports problems of the mediation to the backend.
#pragma once

#include "game/ads/mediation/MaxFormat.h"
#include "game/online/partners/TimeCounter.h"

class MaxAdsRouterTracking {
public:
    // All keys below are counted under this one type, so each key has to identify its problem by
    // itself.
    static constexpr std::string_view counterType = "MaxAdsRouter_Issue";
    static void CounterLog(const std::string& key) { LogTimeCounter(counterType, key); }
    // Meant for conditions that hold for the whole run, where repeated reports would add nothing:
    // HasController, for example, may fail on many calls in a row.
    static void CounterLogOnce(const std::string& key) { LogTimeCounterOnce(counterType, key); }

    // --- Problems at the start, once per run ---
    static void VyrSettingsNull() { CounterLogOnce("Router_VyrSettings_Null"); }
    static void ConfigParseException() { CounterLogOnce("Router_Config_ParseException"); }
    static void ControllerNull() { CounterLogOnce("Router_Controller_Null"); }
    static void ServerAdUnitIdResultNull() { CounterLogOnce("Router_Server_AdUnitId_ResultNull"); }  // unused so far
    // The status is part of the key, so each error code has its own counter: 404 gives
    // "Router_Server_AdUnitId_Error|404".
    static void ServerGetAdUnitIdError(std::int64_t status) { CounterLogOnce("Router_Server_AdUnitId_Error|" + std::to_string(status)); }
    static void WaitAndLoadTimeout() { CounterLogOnce("Router_WaitAndLoad_Timeout"); }
    // The format's word keeps the rewarded and interstitial cases apart, as two different keys.
    static void AdUnitIdEmpty(AdFormat format) { CounterLogOnce("Router_" + Word(format) + "AdUnitId_Empty"); }
    static void AutoLoadDisabledByConfig(AdFormat format) { CounterLogOnce("Router_AutoLoad_" + Word(format) + "_Disabled"); }
    static void InitSdkException() { CounterLogOnce("Router_InitSdk_Exception"); }

    // --- Problems with loading and showing, every time ---
    using Unit = const std::string&;
    // The unit follows the bar, so failures can be told apart by unit: for unit u1 the key ends in
    // "_Exception|u1".
    static void ShowException(AdFormat format, Unit unit) { CounterLog("Show_" + Word(format) + "_Exception|" + unit); }
    // Carries no unit, because the problem is that there was none to load.
    static void LoadNoAdUnitId(AdFormat format) { CounterLog("Load_" + Word(format) + "_NoAdUnitId"); }
    static void LoadTimeout(AdFormat format, Unit unit) { CounterLog("Load_" + Word(format) + "_Timeout|" + unit); }
    static void StateInconsistent(AdFormat format, Unit unit) { CounterLog("State_Inconsistent_" + Word(format) + "|" + unit); }
    static void AdUnitDisabled(AdFormat format, Unit unit) { CounterLog(Word(format) + "_AdUnit_Disabled|" + unit); }
    static void ShowNotReady(AdFormat format) { CounterLog("Show_" + Word(format) + "_NotReady"); }
    static void DisplayFailed(AdFormat format, Unit unit) { CounterLog("Display_Failed_" + Word(format) + "|" + unit); }

private:
    // Returns a reference, so MaxFormat::Of has to yield an object that outlives this call.
    static const std::string& Word(AdFormat format) { return MaxFormat::Of(format).word; }
};
