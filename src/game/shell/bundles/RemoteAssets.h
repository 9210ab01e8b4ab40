// Where parts of the game come from that are not installed with it: bundles, known by a tag such as "Map_3".
#pragma once

#include "game/core/Provided.h"
#include "runtime/base/Routine.h"

// A download on its way.
struct BundleDownload {
    std::int64_t totalBytes = 0;
    std::int64_t downloadedBytes = 0;
    float Part() const { return totalBytes > 0 ? float(double(downloadedBytes) / double(totalBytes)) : 0; }
};

class RemoteAssets {
public:
    class Absent;
    virtual ~RemoteAssets() = default;
    // Both answer on a later frame. Bytes left to fetch; nothing when that cannot be found out.
    virtual void GetDownloadSize(const std::string& tag, std::function<void(std::optional<std::int64_t>)> then) = 0;
    virtual std::shared_ptr<const BundleDownload> Download(const std::string& tag, std::function<void(bool succeeded)> then) = 0;
    // Else it cannot be kept, however often it comes.
    virtual bool HasRoomFor(const std::string& tag) const = 0;
    // Makes its pictures known. For a bundle of which nothing is left to fetch; false when it is not there after all.
    virtual bool Open(const std::string& tag) = 0;
    // Holds a folder for each bundle, and in it one for each version; empty where nothing is kept.
    virtual std::filesystem::path Cache() const = 0;

protected:
    // A bundle is a content folder with one page in it.
    static std::filesystem::path PageIn(const std::filesystem::path& folder, const std::string& tag);
    static void AddToContent(const std::filesystem::path& folder);
};

// A run without any outside services, as in most tests, reads the bundles where the build has made them.
class RemoteAssets::Absent : public RemoteAssets {
public:
    void GetDownloadSize(const std::string& tag, std::function<void(std::optional<std::int64_t>)> then) override;
    std::shared_ptr<const BundleDownload> Download(const std::string& tag, std::function<void(bool)> then) override;
    bool HasRoomFor(const std::string&) const override { return true; }
    bool Open(const std::string& tag) override;
    std::filesystem::path Cache() const override { return {}; }
};
