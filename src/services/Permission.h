// Whether the device lets the game show notifications.
#pragma once

#include "runtime/base/Standard.h"

class Permission {
public:
    // The platform's own question, which the game draws for it.
    using Dialog = std::function<void(std::function<void(bool allows)> answer)>;
    // Older platforms allow notifications without asking.
    static constexpr int firstLevelThatAsks = 33;

    virtual ~Permission() = default;
    // Throws when the platform does not tell.
    virtual int SdkLevel() const = 0;
    virtual bool IsGranted() const = 0;
    virtual void Request(const Dialog& dialog) = 0;
};
