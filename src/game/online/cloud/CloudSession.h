// Who was signed in when something was asked of the cloud. An answer counts only while that still holds.
#pragma once

#include "services/account/Documents.h"

struct CloudSession {
    std::string userId;
    int revision = 0;

    static CloudSession Current();
    bool IsCurrent() const;

    // Throws where there is no database.
    static Documents& Database();
    // The user's document in a collection, and the write that gives it this text.
    DocumentPath PathIn(const std::string& collection) const;
    DocumentWrite Writing(const std::string& collection, const std::string& data) const;
    // "2026-01", "main_game"
    DocumentPath BackupPath(const std::string& month, const std::string& category) const;
    DocumentPath BackupPath(const std::string& month, const std::string& category, const std::string& slot) const;
};
