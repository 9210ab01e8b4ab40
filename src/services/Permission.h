// Interface to the device's permission to show notifications.
#pragma once

#include "runtime/base/Standard.h"

class Permission {
public:
    // Asks the player, in place of the platform's own dialog.
    using Dialog = std::function<void(std::function<void(bool allows)> answer)>;
    // Platforms below this SDK level always allow notifications.
    static constexpr int minimumSdkLevel = 33;

    virtual ~Permission() = default;
    // Throws if the platform does not report it.
    virtual int SdkLevel() const = 0;
    virtual bool IsGranted() const = 0;
    virtual void Request(const Dialog& dialog) = 0;
};
