/*
 * Fills a login record with what the device and the installed game report about themselves.
 * Members that are not set here, such as `userClassify`, `countryCode` and `sessionId`, keep their
 * defaults.
 */
#include "backend/LoginInfo.h"

#include "backend/VyrUtils.h"
#include "runtime/base/Device.h"
#include "runtime/base/Text.h"
#include "runtime/base/Ticks.h"

LoginInfo LoginInfo::OfThisDevice(std::string_view appId) {
    LoginInfo info;
    // `IsValid` needs an app id that is not empty, so an id of spaces alone counts as missing once
    // it is trimmed.
    info.appId = Trim(appId);
    info.deviceId = Device::Id();
    info.version = VyrUtils::GetAppVersion();
    info.pkName = VyrUtils::GetPackageName();
    info.sdkVersion = VyrUtils::GetVyrSDKVersion();
    info.deviceName = Device::Name();
    info.deviceModel = Device::Model();
    info.deviceType = Device::Type();
    info.operatingSystemFamily = Device::OperatingSystemFamily();
    info.processorType = Device::Processor();
    info.processorCount = Device::ProcessorCount();
    info.systemMemorySize = Device::MemoryMegabytes();
    info.loginDate = TicksOf(Clock::UtcNow());
    info.utcOffset = VyrUtils::GetUtcOffsetString();
    return info;
}
