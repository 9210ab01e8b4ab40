// Interface for error reports. The backend does not collect any, so this sends nothing.
#pragma once

#include "backend/DomainHelper.h"

class VyrErrorLog {
public:
    static std::string LogErrorUrl() { return DomainHelper::GameUrl("/api/log/error"); }
    static void Log(std::string_view /*scene*/, std::string_view /*message*/, std::string_view /*stackTrace*/,
                    std::string_view /*logType*/) {}
};
