#include "game/mail/HudMailbox.h"

#include "backend/player/VyrMailBox.h"
#include "game/mail/MailBoxPanel.h"

REGISTER(HudMailbox)

void HudMailbox::Show(std::function<void()> onClose) { MailBoxPanel::Instance()->Show(std::move(onClose)); }

void HudMailbox::GetMailNumber(std::function<void(MailNumbers)> then) {
    VyrMailBox::GetMailNumber([then = std::move(then)](const std::optional<MailNumnberInfo>& numbers) {
        if (numbers) then({numbers->Total, numbers->Reward});
    });
}

void HudMailbox::ActivatedTriggerPoint(const std::string& triggerPoint, std::function<void()> then) {
    VyrMailBox::ActivatedTriggerPoint(triggerPoint, std::move(then));
}
