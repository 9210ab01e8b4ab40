/*
 * Lists, reads and deletes the files of stored events, in which each line holds one event as JSON.
 * `Files` takes the list from `In` and drops the expired files; `Read` turns one file into a page
 * of events. `In` also serves ReadLoginService.
 */
#include "backend/ReadFileService.h"

#include "backend/FileTime.h"
#include "backend/WriteFileService.h"
#include "runtime/base/Files.h"
#include "runtime/base/Log.h"
#include "runtime/base/Text.h"

static constexpr std::chrono::days fileLimit{15};

// A file whose name is not a time does not expire, because its age is unknown.
static bool IsExpired(const std::filesystem::path& file) {
    const auto time = FileTime::Parse(file.stem().string());
    return time && Clock::UtcNow() - *time > fileLimit;
}

std::vector<std::filesystem::path> ReadFileService::In(const std::filesystem::path& folder) {
    std::vector<std::filesystem::path> files;
    // With an error code, a folder that cannot be opened gives an empty loop instead of an
    // exception.
    std::error_code missing;
    for (const auto& entry : std::filesystem::directory_iterator(folder, missing))
        if (entry.path().extension() == ".jsonl") files.push_back(entry.path());
    std::ranges::sort(files);
    return files;
}

std::vector<std::filesystem::path> ReadFileService::Files() {
    std::vector<std::filesystem::path> files = In(WriteFileService::Folder());
    // The partition is stable, so the files that stay keep their order. It returns the expired
    // ones as the range at the end, which is deleted on disk before it is cut from the list.
    const auto expired = std::ranges::stable_partition(files, [](const auto& file) { return !IsExpired(file); });
    std::ranges::for_each(expired, Delete);
    files.erase(expired.begin(), expired.end());
    return files;
}

EventQueue::Page ReadFileService::Read(const std::filesystem::path& file) {
    EventQueue::Page events;
    for (const std::string& line : Split(::Files::Read(file).value_or(""), '\n')) {
        if (Trim(line).empty()) continue;
        // Each line has its own try block, so a broken line does not cost the events after it.
        try {
            if (auto event = FromJson<std::optional<EventItem>>(line)) events.push_back(std::move(*event));
            else LogWarning("Not DeserializeObject");
        } catch (const std::exception& error) {
            LogWarning("Deserialize line failed in file " + file.string() + ": " + error.what());
        }
    }
    return events;
}

void ReadFileService::Delete(const std::filesystem::path& file) {
    std::error_code error;
    if (!std::filesystem::remove(file, error)) LogError("Failed to delete file " + file.string() + ": " + error.message());
}
