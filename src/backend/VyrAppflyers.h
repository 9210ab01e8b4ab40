// Sets the install channel, which all later events carry, from an attribution service's data about the installation.
#pragma once

#include "runtime/base/Json.h"

struct AppflyersConvertData {
    bool is_first_launch = false;
    std::string install_time;
    std::string media_source;
    std::string af_status;
    std::string campaign;
    std::string af_channel;
    FIELDS(AppflyersConvertData, is_first_launch, install_time, media_source, af_status, campaign, af_channel)
};

class VyrAppflyers {
public:
    // Ignores the data unless it comes from the first launch.
    static void LogConversionDataSuccess(const std::string& conversionData);
    static void LogConversionDataFail(const std::string& error);
};
