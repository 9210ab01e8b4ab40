#include "backend/ReadLoginService.h"

#include "backend/ReadFileService.h"
#include "backend/SaveLoginService.h"
#include "runtime/base/Files.h"
#include "runtime/base/Log.h"

std::vector<std::filesystem::path> ReadLoginService::Files() {
    std::vector<std::filesystem::path> files = ReadFileService::In(SaveLoginService::Folder());
    if (std::erase(files, SaveLoginService::TodaysFile())) ReadFileService::Delete(SaveLoginService::TodaysFile());
    return files;
}

std::optional<LoginInfo> ReadLoginService::Read(const std::filesystem::path& file) {
    const auto text = ::Files::Read(file);
    const auto json = text ? Json::TryParse(*text) : std::nullopt;
    if (!json || !json->IsObject()) {
        LogWarning("Deserialize line failed in file " + file.string());
        return {};
    }
    LoginInfo login;
    ReadJson(*json, login);
    return login;
}
