// Who hands out the parts of the game that are not installed with it. What comes from there is not trusted.
#pragma once

#include "runtime/base/Standard.h"

class BundleHost {
public:
    struct Wish {
        std::string tag, version;
        std::size_t bytes = 0;  // more is not taken
        std::function<void(std::size_t receivedBytes)> onProgress;
    };

    virtual ~BundleHost() = default;
    // Answers once, on a later frame: with the bytes, or with why there are none.
    virtual void Fetch(Wish wish, std::function<void(const std::string& bytes, const std::string& fault)> then) = 0;
};
