// Interface to the bundles: parts of the game that are downloaded after installation. Each has a tag such as "Map_3".
#pragma once

#include "runtime/base/Routine.h"
#include "services/Service.h"

// Progress of a download.
struct BundleDownload {
    std::int64_t totalBytes = 0;
    std::int64_t downloadedBytes = 0;
    float Part() const { return totalBytes > 0 ? float(double(downloadedBytes) / double(totalBytes)) : 0; }
};

class RemoteAssets {
public:
    class Absent;
    virtual ~RemoteAssets() = default;
    // Passes the number of bytes still to download, or nothing if it cannot be determined. `then` runs on a later frame.
    virtual void GetDownloadSize(const std::string& tag, std::function<void(std::optional<std::int64_t>)> then) = 0;
    // `then` runs on a later frame. Call GetDownloadSize first: it finds a copy that is already stored, which this would download again.
    virtual std::shared_ptr<const BundleDownload> Download(const std::string& tag, std::function<void(bool succeeded)> then) = 0;
    // Whether the disk has enough free space to store the bundle.
    virtual bool HasRoomFor(const std::string& tag) const = 0;
    // Adds the bundle's images to the texture atlas. Returns false if neither GetDownloadSize nor Download has reported it as complete.
    virtual bool Open(const std::string& tag) = 0;
    // The cache folder: one subfolder per bundle, and in it one per version. Empty path when there is no cache.
    virtual std::filesystem::path Cache() const = 0;

protected:
    // A bundle is a content folder that holds one page of the texture atlas.
    static std::filesystem::path PageIn(const std::filesystem::path& folder, const std::string& tag);
    static void AddToContent(const std::filesystem::path& folder);
};

// Used when the game runs without online services, as in most tests. Reads the bundles from the build folder.
class RemoteAssets::Absent : public RemoteAssets {
public:
    void GetDownloadSize(const std::string& tag, std::function<void(std::optional<std::int64_t>)> then) override;
    std::shared_ptr<const BundleDownload> Download(const std::string& tag, std::function<void(bool)> then) override;
    bool HasRoomFor(const std::string&) const override { return true; }
    bool Open(const std::string& tag) override;
    std::filesystem::path Cache() const override { return {}; }
};
