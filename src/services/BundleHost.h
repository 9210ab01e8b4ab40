// Interface to the server of bundles: content that is downloaded, not installed. Callers must check the bytes.
#pragma once

#include "runtime/base/Standard.h"

class BundleHost {
public:
    struct Request {
        std::string tag, version;
        std::size_t bytes = 0;  // size limit; a larger download fails
        std::function<void(std::size_t receivedBytes)> onProgress;
    };

    virtual ~BundleHost() = default;
    // Calls `then` once, later: with the bytes, or with the reason why there are none.
    virtual void Fetch(Request request, std::function<void(const std::string& bytes, const std::string& fault)> then) = 0;
};
