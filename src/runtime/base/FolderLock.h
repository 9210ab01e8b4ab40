// Takes a data folder for this copy of the game: no second one gets in for as long as this lives, or the process does. Another user's
// folder is not taken.
#pragma once

#include "runtime/base/Error.h"

class FolderLock {
public:
    struct Taken : GameError {
        using GameError::GameError;
    };
    // Throws Taken. A disk that knows no locks lets everybody in.
    explicit FolderLock(const std::filesystem::path& folder);
    ~FolderLock();
    FolderLock(const FolderLock&) = delete;
    FolderLock& operator=(const FolderLock&) = delete;

private:
    int descriptor;
};
