/*
 * Keeps the first failed login of a UTC day in a file named after that day, such as
 * "2026-01-05.jsonl".
 */
#include "backend/SaveLoginService.h"

#include "backend/Constants.h"
#include "backend/FileTime.h"
#include "runtime/base/Files.h"
#include "runtime/base/Log.h"

std::filesystem::path SaveLoginService::Folder() { return Files::DataFolder() / vyr::Constants::loginFolder; }
std::filesystem::path SaveLoginService::TodaysFile() { return Folder() / (FileTime::Day(Clock::UtcNow()) + ".jsonl"); }

bool SaveLoginService::WriteFileSync(const LoginInfo& login) {
    if (!login.IsValid()) return false;
    try {
        // An existing file is left as it is, and the result is still true, because a login is
        // already stored for today.
        if (!std::filesystem::exists(TodaysFile())) Files::Write(TodaysFile(), ToJson(login));
        return true;
    } catch (const std::exception& error) {
        LogError(std::string("Write file Login error: ") + error.what());
        return false;
    }
}
