#include "runtime/base/PrivateFiles.h"

#include "runtime/base/Files.h"
#include "runtime/base/Log.h"

std::filesystem::path PrivateFiles::PathOf(std::string_view name) { return Files::DataFolder() / "private" / name; }

std::string PrivateFiles::Read(std::string_view name) try { return Files::Read(PathOf(name)).value_or(""); } catch (const std::exception&) {
    LogException("PrivateFiles");
    return "";
}

// The folder's permissions are set first, so that no other user can read the file while it is written. File systems
// without permissions report an error, which is ignored.
void PrivateFiles::Write(std::string_view name, std::string_view text) try {
    using std::filesystem::perms;
    const std::filesystem::path file = PathOf(name);
    std::error_code unknownHere;
    create_directories(file.parent_path());
    permissions(file.parent_path(), perms::owner_all, unknownHere);
    Files::Write(file, text);
    permissions(file, perms::owner_read | perms::owner_write, unknownHere);
} catch (const std::exception&) {
    LogException("PrivateFiles");
}

void PrivateFiles::Remove(std::string_view name) try { std::filesystem::remove(PathOf(name)); } catch (const std::exception&) {
    LogException("PrivateFiles");
}
