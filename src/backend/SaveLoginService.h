// Stores the data of a failed login, so that it can be sent on a later day.
#pragma once

#include "backend/LoginInfo.h"

class SaveLoginService {
public:
    static std::filesystem::path Folder();
    static std::filesystem::path TodaysFile();
    // Writes only one record a day, the first.
    static bool WriteFileSync(const LoginInfo& login);
};
