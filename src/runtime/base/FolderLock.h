// Locks a data folder, so that no second game uses it. The lock ends with this object, or with the process. Folders of
// other users are refused, and so are folders with links.
#pragma once

#include "runtime/base/Error.h"

class FolderLock {
public:
    struct Taken : GameError {
        using GameError::GameError;
    };
    // Throws Taken. On file systems without locks, the folder stays unlocked.
    explicit FolderLock(const std::filesystem::path& folder);
    ~FolderLock();
    FolderLock(const FolderLock&) = delete;
    FolderLock& operator=(const FolderLock&) = delete;

private:
    int descriptor;
};
