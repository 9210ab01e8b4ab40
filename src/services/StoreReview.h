// Interface to the store's own dialog for rating the game. Where there is none, as on a desktop, the game opens the store's page.
#pragma once

#include "runtime/base/Standard.h"

class StoreReview {
public:
    // `error` is empty on success.
    using Done = std::function<void(const std::string& error)>;

    virtual ~StoreReview() = default;
    virtual void Request(Done done) = 0;
    // Calls `done` when the dialog has closed. The store does not report whether it was shown at all.
    virtual void Launch(Done done) = 0;
};
