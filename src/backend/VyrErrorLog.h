// Where the backend would take the game's own faults. It collects none, so nothing leaves the device.
#pragma once

#include "backend/DomainHelper.h"

class VyrErrorLog {
public:
    static std::string LogErrorUrl() { return DomainHelper::GameUrl("/api/log/error"); }
    static void Log(std::string_view /*scene*/, std::string_view /*message*/, std::string_view /*stackTrace*/,
                    std::string_view /*logType*/) {}
};
