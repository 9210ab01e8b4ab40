/*
 * Keeps downloaded bundles on disk and lets one be opened only after its bytes have matched the
 * catalogue. Hashing and file writing run as jobs on the worker, while `checked` remembers which
 * file passed and when it was written. A missing or damaged file goes from Download through Fetch
 * and Keep to Finish, which answers the callers waiting in `pendingDownloads`. Tags that the
 * catalogue does not list count as present, with nothing to download.
 */
#include "game/shell/bundles/BundleCache.h"

#include "runtime/base/Clock.h"
#include "runtime/base/Digest.h"
#include "runtime/base/Files.h"
#include "runtime/base/Log.h"
#include "runtime/base/MainThread.h"
#include "runtime/base/Worker.h"
#include "services/BundleHost.h"
#include "services/Service.h"

namespace {
// The length is compared first, so a truncated file is rejected without computing its digest.
bool IsGenuine(const RemoteCatalog::Bundle& bundle, std::string_view bytes) {
    return std::ssize(bytes) == bundle.bytes && Sha256Hex(bytes) == bundle.version;
}

// Uses the overload that reports errors instead of throwing. A file that cannot be found gives an
// empty optional, which never equals a stored time in IsChecked.
std::optional<std::filesystem::file_time_type> WrittenAt(const std::filesystem::path& file) {
    std::error_code missing;
    const auto time = std::filesystem::last_write_time(file, missing);
    return missing ? std::nullopt : std::optional(time);
}
}

std::filesystem::path BundleCache::Cache() const { return Files::DataFolder() / "bundles/Shared"; }

void BundleCache::GetDownloadSize(const std::string& tag, std::function<void(std::optional<std::int64_t>)> then) {
    const Bundle* bundle = catalog.Find(tag);
    if (!bundle || IsChecked(*bundle)) return MainThread::Post([then = std::move(then)] { then(0); });
    // The job gets copies of the bundle and path, not `this`, because the cache may be gone before
    // it ends. A file that fails counts as wholly missing: the full size is reported, not a
    // remainder.
    Check(
        *bundle, [bundle = *bundle, file = FileOf(*bundle)] { return IsGenuine(bundle, Files::Read(file).value_or("")); },
        [bytes = bundle->bytes, then = std::move(then)](bool isValid) { then(isValid ? 0 : bytes); });
}

bool BundleCache::IsChecked(const Bundle& bundle) const {
    const auto found = checked.find(bundle.tag);
    return found != checked.end() && found->second == WrittenAt(FileOf(bundle));
}

void BundleCache::Check(const Bundle& bundle, std::function<bool()> job, std::function<void(bool)> then) {
    // Carries the result from the job to the callback. It stays empty if the job fails or the
    // file's time cannot be read afterwards, and both count as invalid.
    const auto validFileTime = std::make_shared<std::optional<std::filesystem::file_time_type>>();
    Worker::Do(
        [validFileTime, file = FileOf(bundle), job = std::move(job)] {
            if (job()) *validFileTime = WrittenAt(file);
        },
        IfAlive(this, [this, tag = bundle.tag, validFileTime, then = std::move(then)](bool) {
            if (*validFileTime) checked[tag] = **validFileTime;
            then(validFileTime->has_value());
        }));
    if (Clock::IsStepped()) Worker::Finish();  // with simulated time, minutes of play would pass during the check
}

std::shared_ptr<const BundleDownload> BundleCache::Download(const std::string& tag, std::function<void(bool)> then) {
    const Bundle* bundle = catalog.Find(tag);
    if (!bundle || IsChecked(*bundle)) {
        MainThread::Post([then = std::move(then)] { then(true); });
        return std::make_shared<BundleDownload>();
    }
    // A second request for the same tag only adds its callback and shares the progress object; the
    // first one alone starts the fetch.
    PendingDownload& pending = pendingDownloads[tag];
    pending.waiting.push_back(std::move(then));
    if (!pending.progress) {
        pending.progress = std::make_shared<BundleDownload>(bundle->bytes);
        Fetch(*bundle, pending.progress);
    }
    return pending.progress;
}

void BundleCache::Fetch(const Bundle& bundle, std::shared_ptr<BundleDownload> progress) {
    const auto onProgress = [progress](std::size_t received) { progress->downloadedBytes = std::int64_t(received); };
    Service<BundleHost>::Find()->Fetch({bundle.tag, bundle.version, std::size_t(bundle.bytes), onProgress},
                                       IfAlive(this, [this, bundle](const std::string& bytes, const std::string& fault) {
                                           if (fault.empty()) return Keep(bundle, bytes);
                                           LogWarning("[Bundles] " + bundle.tag + " could not be downloaded: " + fault);
                                           Finish(bundle.tag, false);
                                       }));
}

void BundleCache::Keep(const Bundle& bundle, std::string bytes) {
    Check(
        bundle,
        [bundle, folder = FolderOf(bundle), file = FileOf(bundle), bytes = std::move(bytes)] {
            // Checked before the folder is touched, so a bad download deletes nothing.
            if (!IsGenuine(bundle, bytes)) return false;
            std::filesystem::remove_all(folder);  // frees the space of a damaged or incomplete file
            return Files::WriteIfSpaceIsLeft(file, bytes);
        },
        [this, tag = bundle.tag](bool isValid) {
            if (!isValid) LogWarning("[Bundles] the download of " + tag + " is damaged, or there is no room for it");
            Finish(tag, isValid);
        });
}

void BundleCache::Finish(const std::string& tag, bool succeeded) {
    // The entry is taken out before the callbacks run, so a callback may call Download for the
    // same tag again and start a new attempt.
    const auto pending = pendingDownloads.extract(tag);
    for (const auto& then : pending.mapped().waiting) TryOrLog("after the download of " + tag, [&] { then(succeeded); });
}

bool BundleCache::HasRoomFor(const std::string& tag) const {
    const Bundle* bundle = catalog.Find(tag);
    return !bundle || Files::HasRoomForSaves(Files::DataFolder(), std::uintmax_t(bundle->bytes));
}

bool BundleCache::Open(const std::string& tag) {
    const Bundle* bundle = catalog.Find(tag);
    if (!bundle) return true;
    // Only looks up an earlier check, since hashing here would block the caller.
    if (!IsChecked(*bundle)) return false;
    AddToContent(FolderOf(*bundle));
    return true;
}
