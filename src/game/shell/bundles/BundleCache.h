// Downloads bundles from the `BundleHost` and stores them in the data folder, in one folder per version. A stored bundle is used
// only if its SHA-256 digest matches the one in the game's catalogue; otherwise it counts as missing and is downloaded again.
// Paths are built only from that catalogue, never from names sent by a server.
#pragma once

#include "game/shell/bundles/RemoteAssets.h"
#include "game/shell/bundles/RemoteCatalog.h"

class BundleCache : public RemoteAssets, public Referable {
public:
    void GetDownloadSize(const std::string& tag, std::function<void(std::optional<std::int64_t>)> then) override;
    // If the bundle is already being downloaded, joins that download.
    std::shared_ptr<const BundleDownload> Download(const std::string& tag, std::function<void(bool)> then) override;
    bool HasRoomFor(const std::string& tag) const override;
    bool Open(const std::string& tag) override;
    std::filesystem::path Cache() const override;

private:
    using Bundle = RemoteCatalog::Bundle;
    // A download in progress, with the callbacks that wait for it.
    struct PendingDownload {
        std::shared_ptr<BundleDownload> progress;
        std::vector<std::function<void(bool)>> waiting;
    };

    std::filesystem::path FolderOf(const Bundle& bundle) const { return Cache() / bundle.tag / bundle.version; }
    std::filesystem::path FileOf(const Bundle& bundle) const { return PageIn(FolderOf(bundle), bundle.tag); }
    // True if the file was verified during this run and has not been modified since.
    bool IsChecked(const Bundle& bundle) const;
    // Runs `job` on the worker thread; it returns whether the bundle's file is valid. Stores the result and passes it to `then`.
    void Check(const Bundle& bundle, std::function<bool()> job, std::function<void(bool isValid)> then);
    void Fetch(const Bundle& bundle, std::shared_ptr<BundleDownload> progress);
    void Keep(const Bundle& bundle, std::string bytes);
    void Finish(const std::string& tag, bool succeeded);

    RemoteCatalog catalog = RemoteCatalog::Read();
    std::map<std::string, std::filesystem::file_time_type> checked;  // tag -> modification time of the verified file
    std::map<std::string, PendingDownload> pendingDownloads;
};
