#include "runtime/base/Files.h"

#include <fcntl.h>
#include <unistd.h>

#include <fstream>

#include "runtime/base/Error.h"
#include "runtime/base/Run.h"

namespace {
PerRun<std::filesystem::path> dataFolder;

[[noreturn]] void Fail(const char* what, const std::filesystem::path& file) {
    throw std::system_error(errno, std::generic_category(), std::string(what) + " " + file.string());
}

struct Descriptor {
    explicit Descriptor(int number) : number(number) {}
    Descriptor(const Descriptor&) = delete;
    Descriptor& operator=(const Descriptor&) = delete;
    ~Descriptor() {
        if (number >= 0) close(number);
    }
    int number;
};

void Fill(const std::filesystem::path& file, std::string_view bytes) {
    const Descriptor descriptor(open(file.c_str(), O_WRONLY | O_CREAT | O_TRUNC | O_CLOEXEC, 0644));
    if (descriptor.number < 0) Fail("cannot write", file);
    for (std::string_view rest = bytes; !rest.empty();) {
        const ssize_t written = write(descriptor.number, rest.data(), rest.size());
        if (written < 0 && errno == EINTR) continue;
        if (written <= 0) Fail("cannot write", file);
        rest.remove_prefix(std::size_t(written));
    }
    if (fsync(descriptor.number) != 0) Fail("cannot flush", file);
}

void FlushFolder(const std::filesystem::path& folder) {
    const Descriptor descriptor(open(folder.c_str(), O_RDONLY | O_DIRECTORY));
    if (descriptor.number >= 0) fsync(descriptor.number);
}
}

const std::filesystem::path& Files::DataFolder() { return *dataFolder; }

void Files::SetDataFolder(std::filesystem::path folder) {
    std::filesystem::create_directories(folder);
    *dataFolder = std::move(folder);
}

std::optional<std::string> Files::Read(const std::filesystem::path& file) {
    std::ifstream stream(file, std::ios::binary | std::ios::ate);
    if (!stream) {
        if (std::filesystem::exists(file)) Fail("cannot read", file);
        return {};
    }
    const std::streamoff size = stream.tellg();
    if (size < 0) Fail("cannot read", file);
    std::string bytes(std::size_t(size), '\0');
    stream.seekg(0);
    if (!stream.read(bytes.data(), size)) Fail("cannot read", file);
    return bytes;
}

void Files::Write(const std::filesystem::path& file, std::string_view bytes, bool keepOld) {
    std::filesystem::create_directories(file.parent_path());
    const std::filesystem::path fresh = file.string() + ".new";
    unlink(fresh.c_str());  // a save from somebody else may contain a link here, and its target would be overwritten
    try {
        Fill(fresh, bytes);
        Replace(fresh, file, keepOld);
    } catch (...) {
        unlink(fresh.c_str());  // half a file would only take up room on a full disk
        throw;
    }
}

bool Files::HasRoomForSaves(const std::filesystem::path& folder, std::uintmax_t besides) {
    constexpr std::uintmax_t aLongGame = 10'000'000;  // bytes, most of them for the local service: purchases, accounts and reports
    std::error_code unknown;                          // if the size is unknown, the answer is true
    const std::filesystem::space_info disk = std::filesystem::space(folder, unknown);
    return disk.capacity == 0 || disk.available >= besides + aLongGame;
}

bool Files::WriteIfSpaceIsLeft(const std::filesystem::path& file, std::string_view bytes) {
    std::filesystem::create_directories(file.parent_path());
    if (!HasRoomForSaves(file.parent_path(), bytes.size())) return false;
    Write(file, bytes);
    return true;
}

void Files::Replace(const std::filesystem::path& fresh, const std::filesystem::path& file, bool keepOld) {
    if (keepOld && std::filesystem::exists(file)) {
        // A hard link keeps the old file, so that the original name always refers to a complete file.
        const std::filesystem::path old = OldGeneration(file);
        std::error_code error;
        std::filesystem::remove(old, error);
        std::filesystem::create_hard_link(file, old, error);
        if (error) Write(old, Read(file).value_or(""));  // not every file system has hard links
    }
    std::filesystem::rename(fresh, file);
    FlushFolder(file.parent_path());
}

std::filesystem::path Files::OldGeneration(const std::filesystem::path& file) { return file.string() + ".old"; }

std::filesystem::path Files::RenameDamaged(const std::filesystem::path& file) {
    for (int number = 1;; ++number) {
        const std::filesystem::path target = file.string() + ".damaged" + std::to_string(number);
        if (std::filesystem::exists(target)) continue;
        std::filesystem::rename(file, target);
        return target;
    }
}
