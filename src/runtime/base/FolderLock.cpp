#include "runtime/base/FolderLock.h"

#include <fcntl.h>
#include <sys/file.h>
#include <sys/stat.h>
#include <unistd.h>

// True if another user owns the folder, or the link to it. Through links in it, that user could make the game overwrite
// files of the current one.
static bool BelongsToAnother(const std::filesystem::path& folder) {
    struct stat target{}, link{};
    const std::filesystem::path name = folder.has_filename() ? folder : folder.parent_path();
    if (stat(name.c_str(), &target) != 0 || lstat(name.c_str(), &link) != 0) return false;
    const auto isAnother = [](uid_t owner) { return owner != geteuid() && owner != 0; };
    return isAnother(target.st_uid) || isAnother(link.st_uid);
}

// Returns a link in the folder or its subfolders, or an empty path. A save from somebody else may contain one, and the game would
// overwrite or delete files where it leads. Deeper folders contain only downloaded pictures and an operator's settings.
static std::filesystem::path FindLink(const std::filesystem::path& folder) {
    std::error_code unreadable;
    std::filesystem::recursive_directory_iterator entry(folder, std::filesystem::directory_options::skip_permission_denied, unreadable);
    for (; !unreadable && entry != end(entry); entry.increment(unreadable)) {
        if (entry->is_symlink()) return entry->path();
        if (entry.depth() > 0) entry.disable_recursion_pending();
    }
    return {};
}

// Locks the folder itself. This needs no write permission, and leaves nothing behind after a crash.
FolderLock::FolderLock(const std::filesystem::path& folder) {
    if (BelongsToAnother(folder))
        throw Taken(folder.string() + " belongs to another user of this machine; choose another folder with --data");
    if (const std::filesystem::path link = FindLink(folder); !link.empty())
        throw Taken(link.string() + " is a link, and the game could change files outside of its folder; replace it with the files "
                                    "that it leads to, or delete it");
    descriptor = open(folder.c_str(), O_RDONLY | O_DIRECTORY | O_CLOEXEC);
    if (descriptor < 0 || flock(descriptor, LOCK_EX | LOCK_NB) == 0 || errno != EWOULDBLOCK) return;
    close(descriptor);
    throw Taken("the game is already running with these saves (" + folder.string() + ")");
}

FolderLock::~FolderLock() {
    if (descriptor >= 0) close(descriptor);
}
