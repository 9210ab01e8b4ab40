/*
 * Holds what both kinds of bundle source share, the page path and the registration of a content
 * folder, and the variant that works without downloads. That variant reports every bundle as
 * complete and opens it from the local build folder.
 */
#include "game/shell/bundles/RemoteAssets.h"

#include "game/core/Contains.h"
#include "runtime/base/Content.h"
#include "runtime/base/Paths.h"
#include "runtime/drawing/Atlas.h"

std::filesystem::path RemoteAssets::PageIn(const std::filesystem::path& folder, const std::string& tag) {
    return folder / "art" / (tag + ".page");
}

void RemoteAssets::AddToContent(const std::filesystem::path& folder) {
    std::vector<std::filesystem::path> folders = Content::Folders();
    // Opening a bundle twice must not list its folder twice or load its page again.
    if (Contains(folders, folder)) return;
    folders.push_back(folder);
    // SetFolders comes before AddNewPages, so that the new folder is already listed when the atlas
    // looks for pages.
    Content::SetFolders(std::move(folders));
    Atlas::Instance().AddNewPages();
}

void RemoteAssets::Absent::GetDownloadSize(const std::string&, std::function<void(std::optional<std::int64_t>)> then) {
    Routines::DelayInvoke([then = std::move(then)] { then(0); });
}

std::shared_ptr<const BundleDownload> RemoteAssets::Absent::Download(const std::string&, std::function<void(bool)> then) {
    Routines::DelayInvoke([then = std::move(then)] { then(true); });
    return std::make_shared<BundleDownload>();
}

bool RemoteAssets::Absent::Open(const std::string& tag) {
    const std::filesystem::path folder = Paths::LocalService().parent_path() / "bundles" / tag;
    // A bundle without a page is skipped, yet Open still reports success.
    if (std::filesystem::exists(PageIn(folder, tag))) AddToContent(folder);
    return true;
}
