#include "game/shell/bundles/OldBundles.h"

#include "game/core/JsonHelper.h"
#include "game/core/TextAssetHolder.h"
#include "runtime/base/Log.h"
#include "runtime/base/Preferences.h"

namespace {
constexpr std::string_view versionKey = "build_version";

struct RemoteCatalog {
    std::vector<std::string> m_InternalIds;  // of the versions in use
    FIELDS(RemoteCatalog, m_InternalIds)
};

template<class Each> void ForEachFolder(const std::filesystem::path& parent, Each&& each) {
    for (const auto& entry : std::filesystem::directory_iterator(parent))
        if (entry.is_directory() && !entry.is_symlink()) each(entry.path());
}

void DeleteAllBut(const std::set<std::string>& used, const std::filesystem::path& cache) {
    std::vector<std::filesystem::path> old;
    ForEachFolder(cache, [&](const auto& bundle) {
        ForEachFolder(bundle, [&](const auto& version) {
            if (!used.contains(version.filename())) old.push_back(version);
        });
    });
    for (const auto& version : old) {
        LogInfo("Delete Old Bundle " + version.string());
        std::filesystem::remove_all(version);
    }
}
}

void OldBundles::DeleteAfterUpdate(const std::filesystem::path& cache) {
    const std::string version = Json::Parse(TextAssetHolder::GetTextAssetContent("build_version"))["version"].AsText();
    if (Preferences::GetText(versionKey) == version) return;
    try {
        const auto catalog = JsonHelper::RecordFromJson<RemoteCatalog>(TextAssetHolder::GetTextAssetContent("bundle_active"));
        // An empty list is a mistake of the build: better too much on the disk than everything to fetch again.
        if (!catalog.m_InternalIds.empty() && std::filesystem::is_directory(cache))
            DeleteAllBut({catalog.m_InternalIds.begin(), catalog.m_InternalIds.end()}, cache);
        Preferences::SetText(versionKey, version);
    } catch (const std::exception& error) {
        LogError(std::string("[Bundles] old ones stay until the next start: ") + error.what());
    }
}
