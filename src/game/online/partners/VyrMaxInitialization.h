// Starts the ad mediation before the first scene. It may never become ready.
#pragma once

#include "services/Mediation.h"

class VyrMaxInitialization {
public:
    static void InitMaxSDK();
    static bool IsInitSuccess() { return sdkConfiguration->has_value(); }
    static const std::optional<SdkConfiguration>& GetSdkConfiguration() { return *sdkConfiguration; }

private:
    static inline PerRun<std::optional<SdkConfiguration>> sdkConfiguration;
};
