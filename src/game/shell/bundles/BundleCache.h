// The bundles on this device: fetched from the `BundleHost`, kept by version in the data folder, and used only while they
// have the digest that came with the game. So what is here needs no service, and what is damaged counts as missing.
// Paths are made of the game's own catalogue alone, never of a name from outside.
#pragma once

#include "game/shell/bundles/RemoteAssets.h"
#include "game/shell/bundles/RemoteCatalog.h"

class BundleCache : public RemoteAssets, public Referable {
public:
    void GetDownloadSize(const std::string& tag, std::function<void(std::optional<std::int64_t>)> then) override;
    // Who asks for one that is on its way waits for the same download.
    std::shared_ptr<const BundleDownload> Download(const std::string& tag, std::function<void(bool)> then) override;
    bool HasRoomFor(const std::string& tag) const override;
    bool Open(const std::string& tag) override;
    std::filesystem::path Cache() const override;

private:
    using Bundle = RemoteCatalog::Bundle;
    struct Arrival {
        std::shared_ptr<BundleDownload> progress;
        std::vector<std::function<void(bool)>> waiting;
    };

    std::filesystem::path FolderOf(const Bundle& bundle) const { return Cache() / bundle.tag / bundle.version; }
    std::filesystem::path FileOf(const Bundle& bundle) const { return PageIn(FolderOf(bundle), bundle.tag); }
    // Found sound in this run, and not touched since.
    bool IsChecked(const Bundle& bundle) const;
    // The worker says whether the file is sound after its job; `then` hears it.
    void Check(const Bundle& bundle, std::function<bool()> job, std::function<void(bool isSound)> then);
    void Fetch(const Bundle& bundle, std::shared_ptr<BundleDownload> progress);
    void Keep(const Bundle& bundle, std::string bytes);
    void Finish(const std::string& tag, bool succeeded);

    RemoteCatalog catalog = RemoteCatalog::Read();
    std::map<std::string, std::filesystem::file_time_type> checked;  // by tag: when its file was written
    std::map<std::string, Arrival> arrivals;
};
