// How mediated advertisements are loaded. The backend's configuration may bring one as "maxConfig".
#pragma once

#include "runtime/base/Json.h"

enum class MaxAdSelectionMode {
    Price = 0,       // try every unit, then stay with the one that paid best
    RoundRobin = 1,  // one after the other
    HighFloor = 2,   // the first of the list that has something
};

struct MaxAdUnitConfig {
    int loadFailMax = 10;  // failures in a row after which the unit is dropped
    std::optional<bool> disableAutoRetry;
    FIELDS(MaxAdUnitConfig, loadFailMax, disableAutoRetry)
};

struct MaxConfig {
    std::map<std::string, MaxAdUnitConfig> adUnitConfig;
    MaxAdSelectionMode selectIdMode = MaxAdSelectionMode::Price;
    bool highFloorLoadDefaultFirst = true;
    int retryDelay = 5;       // seconds; up to six times that as failures go on
    int retryMaxReward = 10;  // 0: no limit
    int retryMaxInter = 10;
    float delayTimeoutSecond = 5;  // how long the start waits for the backend
    std::optional<bool> isAutoLoadRewardVideo;
    std::optional<bool> isAutoLoadInterstitial;
    int delayLoadAfterHiddenSeconds = 0;
    int timeoutLoadRewardSeconds = 0;  // 0: none
    int timeoutLoadInterSeconds = 0;
    bool disableAutoRetry = false;
    FIELDS(MaxConfig, adUnitConfig, selectIdMode, highFloorLoadDefaultFirst, retryDelay, retryMaxReward, retryMaxInter, delayTimeoutSecond,
           isAutoLoadRewardVideo, isAutoLoadInterstitial, delayLoadAfterHiddenSeconds, timeoutLoadRewardSeconds, timeoutLoadInterSeconds,
           disableAutoRetry)
};
