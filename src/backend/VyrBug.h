// Interface for bug reports. The backend does not accept any, so this sends nothing and calls neither callback.
#pragma once

#include "backend/DomainHelper.h"

class VyrBug {
public:
    static void Log([[maybe_unused]] std::string_view name, [[maybe_unused]] std::string_view content,
                    [[maybe_unused]] const std::vector<std::filesystem::path>& files = {},
                    [[maybe_unused]] const std::function<void()>& onSuccess = {},
                    [[maybe_unused]] const std::function<void()>& onFailure = {}) {}
    static std::string LogBugUrl() { return DomainHelper::GameUrl("/api/bugs/log"); }
};
