// Configuration for loading mediated ads. The backend can send one as "maxConfig".
#pragma once

#include "runtime/base/Json.h"

enum class MaxAdSelectionMode {
    Price = 0,       // load every unit, then prefer the one that paid best
    RoundRobin = 1,  // one unit after the other
    HighFloor = 2,   // the first unit in the list that can be loaded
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
    int retryDelay = 5;       // seconds; multiplied by the number of failures in a row, up to six
    int retryMaxReward = 10;  // 0: no limit
    int retryMaxInter = 10;
    float delayTimeoutSecond = 5;  // seconds that the start waits for the backend
    std::optional<bool> isAutoLoadRewardVideo;
    std::optional<bool> isAutoLoadInterstitial;
    int delayLoadAfterHiddenSeconds = 0;
    int timeoutLoadRewardSeconds = 0;  // 0: no timeout
    int timeoutLoadInterSeconds = 0;
    bool disableAutoRetry = false;
    FIELDS(MaxConfig, adUnitConfig, selectIdMode, highFloorLoadDefaultFirst, retryDelay, retryMaxReward, retryMaxInter, delayTimeoutSecond,
           isAutoLoadRewardVideo, isAutoLoadInterstitial, delayLoadAfterHiddenSeconds, timeoutLoadRewardSeconds, timeoutLoadInterSeconds,
           disableAutoRetry)
};
