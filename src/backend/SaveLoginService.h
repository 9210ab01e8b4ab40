// Remembers that somebody tried to log in today and could not.
#pragma once

#include "backend/LoginInfo.h"

class SaveLoginService {
public:
    static std::filesystem::path Folder();
    static std::filesystem::path TodaysFile();
    // One record a day; the first one stays.
    static bool WriteFileSync(const LoginInfo& login);
};
