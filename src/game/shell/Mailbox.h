// The player's mail, as the HUD sees it. A component of the scene takes the role by deriving from it.
#pragma once

#include "runtime/base/Standard.h"

class Mailbox {
public:
    struct MailNumbers {
        int total = 0;
        int reward = 0;
    };

    virtual ~Mailbox() = default;
    virtual void Show(std::function<void()> onClose) = 0;
    // Both answer later, and not at all when they fail.
    virtual void GetMailNumber(std::function<void(MailNumbers)> then) = 0;
    virtual void ActivatedTriggerPoint(const std::string& triggerPoint, std::function<void()> then) = 0;
};
