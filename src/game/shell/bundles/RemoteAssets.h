// Where parts of the game come from that are not installed with it: bundles, known by a tag such as "Map_2". What is
// installed has nothing left to fetch, and that is what this answers until another source takes the role.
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
    virtual ~RemoteAssets() = default;
    // Both answer on a later frame. Bytes left to fetch; nothing when that cannot be found out.
    virtual void GetDownloadSize([[maybe_unused]] const std::string& tag, std::function<void(std::optional<std::int64_t>)> then) {
        DelayInvoke([then = std::move(then)] { then(0); });
    }
    virtual std::shared_ptr<const BundleDownload> Download([[maybe_unused]] const std::string& tag,
                                                           std::function<void(bool succeeded)> then) {
        DelayInvoke([then = std::move(then)] { then(true); });
        return std::make_shared<BundleDownload>();
    }
    // Holds a folder for each bundle, and in it one for each version; empty where nothing is kept.
    virtual std::filesystem::path Cache() const { return {}; }
};
