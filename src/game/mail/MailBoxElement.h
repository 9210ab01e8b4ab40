// A mail in the list, with its kind, title and date. It is pale when there is nothing left to do with it.
#pragma once

#include "backend/player/MailBoxItem.h"
#include "game/save/player/Reward.h"
#include "runtime/ui/CanvasGroup.h"
#include "runtime/ui/Text.h"

// Shared by the row, the open page, and the callbacks of running requests.
using Mail = std::shared_ptr<MailBoxItem>;
// Empty if the mail has no reward, or if the reward's JSON text is invalid.
Reward RewardOf(const MailBoxItem& mail);

class MailBoxElement : public Component {
public:
    void Init(Mail mail, std::function<void(Mail)> onTap);
    const Mail& Data() const { return data; }
    void OnClick();
    void TurnOffHighlight();

    // Requests the reward from the backend. The mail must have a note in MailClaimNotes. When the backend agrees, the reward is given and
    // saved, even if the row no longer exists, and `onGiven` is called. `onFail` is called if there is no answer, or the backend refuses.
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
