// Finds the logins of earlier days that never reached the backend.
#pragma once

#include "backend/LoginInfo.h"

class ReadLoginService {
public:
    // Today's is deleted instead: whoever can send again has logged in by now.
    static std::vector<std::filesystem::path> Files();
    static std::optional<LoginInfo> Read(const std::filesystem::path& file);
};
