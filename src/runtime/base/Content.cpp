#include "runtime/base/Content.h"

#include "runtime/base/Files.h"
#include "runtime/base/Run.h"

namespace {
PerRun<std::vector<std::filesystem::path>> folders;
}

void Content::SetFolders(std::vector<std::filesystem::path> list) { *::folders = std::move(list); }
const std::vector<std::filesystem::path>& Content::Folders() { return *::folders; }

std::optional<std::filesystem::path> Content::Find(std::string_view path) {
    for (const auto& folder : *::folders) {
        auto file = folder / path;
        if (std::filesystem::is_regular_file(file)) return file;
    }
    return {};
}

std::vector<std::filesystem::path> Content::FindAll(std::string_view path) {
    std::vector<std::filesystem::path> found;
    for (const auto& folder : *::folders)
        if (std::filesystem::is_regular_file(folder / path)) found.push_back(folder / path);
    return found;
}

std::optional<std::string> Content::Read(std::string_view path) {
    const auto file = Find(path);
    return file ? Files::Read(*file) : std::nullopt;
}

std::vector<std::string> Content::List(std::string_view folder, std::string_view ending) {
    std::set<std::string> found;
    for (const auto& root : *::folders) {
        if (!std::filesystem::is_directory(root / folder)) continue;
        for (const auto& entry : std::filesystem::recursive_directory_iterator(root / folder))
            if (entry.is_regular_file() && entry.path().string().ends_with(ending))
                found.insert(entry.path().lexically_relative(root).generic_string());
    }
    return {found.begin(), found.end()};
}
