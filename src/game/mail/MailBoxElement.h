// One mail in the list: its kind, title and day. It is pale once nothing is left to do with it.
#pragma once

#include "backend/player/MailBoxItem.h"
#include "game/save/player/Reward.h"
#include "runtime/ui/CanvasGroup.h"
#include "runtime/ui/Text.h"

// Shared by the row, the open page and answers that are still on their way.
using Mail = std::shared_ptr<MailBoxItem>;
// Empty where it has none, or none that can be read.
Reward RewardOf(const MailBoxItem& mail);

class MailBoxElement : public Component {
public:
    void Init(Mail mail, std::function<void(Mail)> onTap);
    const Mail& Data() const { return data; }
    void OnClick();
    void TurnOffHighlight();

    // For a mail that ClaimedMails has noted. The rewards are given and saved when the backend agrees, whatever has become of the
    // row by then. Then `onGiven` comes; `onFail` when there is no answer, or when the backend refuses.
    void ClaimReward(std::function<void()> onGiven, std::function<void(bool isRefused)> onFail);

private:
    void ShowWhetherFinished();

    Handle<Text> textTitle, textDate;
    Handle<SceneObject> iconInfo, iconBox, iconLink, iconInput, highlight;
    Handle<CanvasGroup> canvasGroup;
    Mail data;
    std::function<void(Mail)> onClick;
    bool isClaiming = false;
    DESCRIBE(MailBoxElement, Component, textTitle, textDate, iconInfo, iconBox, iconLink, iconInput, highlight, canvasGroup, OnClick)
};
