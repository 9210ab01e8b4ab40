// The shop's own window for rating the game. Where there is none, as on a desktop, the game opens the shop's page.
#pragma once

#include "runtime/base/Standard.h"

class StoreReview {
public:
    // The error is empty when all went well.
    using Done = std::function<void(const std::string& error)>;

    virtual ~StoreReview() = default;
    virtual void Request(Done done) = 0;
    // Ends when the window has closed; the shop does not tell whether it was shown at all.
    virtual void Launch(Done done) = 0;
};
