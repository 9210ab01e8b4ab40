// Interface to the player's mailbox, for the HUD. A component of the scene implements it.
#pragma once

#include "runtime/base/Standard.h"

class Mailbox {
public:
    struct MailNumbers {
        int total = 0;
        int reward = 0;  // mails that contain a reward
    };

    virtual ~Mailbox() = default;
    virtual void Show(std::function<void()> onClose) = 0;
    // Both requests below are asynchronous. `then` is not called when they fail.
    virtual void GetMailNumber(std::function<void(MailNumbers)> then) = 0;
    // Reports an event such as "level7" to the backend, which may send a mail for it.
    virtual void ActivatedTriggerPoint(const std::string& triggerPoint, std::function<void()> then) = 0;
};
