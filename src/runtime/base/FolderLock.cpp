#include "runtime/base/FolderLock.h"

#include <fcntl.h>
#include <sys/file.h>
#include <unistd.h>

// The folder itself is locked: that needs no right to write, and leaves nothing behind after a crash.
FolderLock::FolderLock(const std::filesystem::path& folder) : descriptor(open(folder.c_str(), O_RDONLY | O_DIRECTORY | O_CLOEXEC)) {
    if (descriptor < 0 || flock(descriptor, LOCK_EX | LOCK_NB) == 0 || errno != EWOULDBLOCK) return;
    close(descriptor);
    throw Taken("the game is running already, with the same saves (" + folder.string() + ")");
}

FolderLock::~FolderLock() {
    if (descriptor >= 0) close(descriptor);
}
