// Identifies the sign-in under which a cloud request was made. Ignore the answer if this session is no longer current.
#pragma once

#include "services/account/Documents.h"

struct CloudSession {
    std::string userId;
    int revision = 0;

    static CloudSession Current();
    bool IsCurrent() const;

    // Throws if there is no database.
    static Documents& Database();
    // Return the path of the user's document in a collection, and the write operation that stores `data` in it.
    DocumentPath PathIn(const std::string& collection) const;
    DocumentWrite Writing(const std::string& collection, const std::string& data) const;
    // For example "2026-01" and "main_game".
    DocumentPath BackupPath(const std::string& month, const std::string& category) const;
    DocumentPath BackupPath(const std::string& month, const std::string& category, const std::string& slot) const;
};
