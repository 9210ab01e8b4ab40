/*
 * Removes bundle versions that the current catalogue no longer lists, once per build version. The
 * build version is saved in the preferences only after the deletion has gone through, so an
 * exception leaves the old value and the next start tries again.
 */
#include "game/shell/bundles/OldBundles.h"

#include "game/core/BuildVersion.h"
#include "game/shell/bundles/RemoteCatalog.h"
#include "runtime/base/Log.h"
#include "runtime/base/Preferences.h"

namespace {
constexpr std::string_view versionKey = "build_version";

// is_directory follows symbolic links, so links are excluded separately; otherwise folders outside
// the cache could be visited.
template<class Each> void ForEachFolder(const std::filesystem::path& parent, Each&& each) {
    for (const auto& entry : std::filesystem::directory_iterator(parent))
        if (entry.is_directory() && !entry.is_symlink()) each(entry.path());
}

void DeleteAllBut(const std::set<std::string>& used, const std::filesystem::path& cache) {
    // Collected first and deleted afterwards, because removing folders while a directory_iterator
    // walks their parent makes the iteration unpredictable.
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
    const std::string version = BuildVersion();
    if (Preferences::GetText(versionKey) == version) return;
    try {
        const RemoteCatalog catalog = RemoteCatalog::Read();
        // An empty catalogue is a build error. Keep the bundles then: downloading all of them again would be worse.
        if (!catalog.m_InternalIds.empty() && std::filesystem::is_directory(cache))
            DeleteAllBut({catalog.m_InternalIds.begin(), catalog.m_InternalIds.end()}, cache);
        // Also reached when there was no cache folder to clean.
        Preferences::SetText(versionKey, version);
    } catch (const std::exception& error) {
        LogError(std::string("[Bundles] old bundles could not be deleted, next try at the next start: ") + error.what());
    }
}
