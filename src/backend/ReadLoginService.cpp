/*
 * Lists the stored logins of earlier days and reads them one at a time. A file with broken JSON
 * gives a warning and no login.
 */
#include "backend/ReadLoginService.h"

#include "backend/ReadFileService.h"
#include "backend/SaveLoginService.h"
#include "runtime/base/Files.h"
#include "runtime/base/Log.h"

std::vector<std::filesystem::path> ReadLoginService::Files() {
    std::vector<std::filesystem::path> files = ReadFileService::In(SaveLoginService::Folder());
    // `erase` returns the number of entries it removed, so the deletion runs only if today's file
    // was in the list.
    if (std::erase(files, SaveLoginService::TodaysFile())) ReadFileService::Delete(SaveLoginService::TodaysFile());
    return files;
}

std::optional<LoginInfo> ReadLoginService::Read(const std::filesystem::path& file) {
    try {
        return FromJson<std::optional<LoginInfo>>(::Files::Read(file).value_or(""));
    } catch (const std::exception& error) {
        LogWarning("Deserialize line failed in file " + file.string() + ": " + error.what());
        return {};
    }
}
