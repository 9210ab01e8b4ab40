// Keeps a second copy of the game out of a data folder for as long as it lives, or the process does.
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
