// The data sent with a login: the game, the device and the session.
#pragma once

#include "runtime/base/Json.h"

enum class Platform { ANDROID = 1, IOS = 2, WEBGL = 3 };

struct LoginInfo {
    std::string appId;
    std::string deviceId;
    std::string version;
    int os = int(Platform::ANDROID);
    std::string pkName;
    std::string sdkVersion;
    std::string deviceName;
    std::string deviceModel;
    std::string deviceType;
    std::string operatingSystemFamily;
    std::string processorType;
    int processorCount = 0;
    int systemMemorySize = 0;  // megabytes
    std::string userClassify;
    std::int64_t loginDate = 0;  // device time in ticks
    std::string countryCode;
    std::string installChannel;
    std::string utcOffset;
    std::string sessionId;
    FIELDS(LoginInfo, appId, deviceId, version, os, pkName, sdkVersion, deviceName, deviceModel, deviceType, operatingSystemFamily,
           processorType, processorCount, systemMemorySize, userClassify, loginDate, countryCode, installChannel, utcOffset, sessionId)

    static LoginInfo OfThisDevice(std::string_view appId);
    bool IsValid() const { return !appId.empty() && !deviceId.empty() && !version.empty(); }
};

struct LoginResponse {
    std::string accessToken;
    std::int64_t utcTime = 0;
    std::string userId;
    int logBatchSize = 0;  // 0 keeps the current value, as it does for the next two members
    int delayTimeSendScore = 0;
    int delaySendTimePlay = 0;
    bool isTest = false;
    bool isNew = false;
    bool allowTracking = false;
    std::int64_t createdAt = 0;  // ticks
    FIELDS(LoginResponse, accessToken, utcTime, userId, logBatchSize, delayTimeSendScore, delaySendTimePlay, isTest, isNew, allowTracking,
           createdAt)
};
