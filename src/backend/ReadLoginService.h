// Reads the failed logins of earlier days, which SaveLoginService has written.
#pragma once

#include "backend/LoginInfo.h"

class ReadLoginService {
public:
    // Returns the files of earlier days. Deletes today's, because VyrLogin repeats today's login itself.
    static std::vector<std::filesystem::path> Files();
    static std::optional<LoginInfo> Read(const std::filesystem::path& file);
};
