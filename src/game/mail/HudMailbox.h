// Gives the HUD access to the player's mails: their number, and the popup that lists them.
#pragma once

#include "game/shell/Mailbox.h"
#include "runtime/scene/Component.h"

class HudMailbox : public Component, public Mailbox {
public:
    void Show(std::function<void()> onClose) override;
    void GetMailNumber(std::function<void(MailNumbers)> then) override;
    void ActivatedTriggerPoint(const std::string& triggerPoint, std::function<void()> then) override;

private:
    DESCRIBE(HudMailbox, Component)
};
