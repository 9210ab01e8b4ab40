// "You won": shows what a minigame has given already, and lets it fly to where it is kept. A finished milestone brings a
// chest that drops in and opens; the final decoration has a picture of its own.
#pragma once

#include "game/rewards/RewardPopup.h"
#include "minigames/kit/Edition.h"
#include "runtime/animation/Puppet.h"
#include "runtime/scene/Template.h"
#include "runtime/sound/Sound.h"

// A card in it. Template: minigames/RewardCard.
class RewardCard : public Component {
public:
    void OnClick();
    DESCRIBE(RewardCard, Component, OnClick)
};

class RewardUI : public RewardPopup<RewardUI> {
public:
    enum class Layout { List, Milestone, FinalReward };
    // Whoever awaits it goes on when the player does:  co_await RewardUI::Show(edition, won);
    static Wait Show(const Edition& edition, const std::vector<RewardAny>& rewards, Layout layout = Layout::List);

    // Until the last picture of all has landed.
    static float FlyTime(const std::vector<CountObject>& items);

    // The player has gone on from what a milestone gave, or from anything else. Lessons wait for it.
    static inline PerRun<Event<Layout>> onClosed;

    void OnClickClose() override;
    // The board tells more about it, or the player goes on.
    void OnClickReward(int index);

private:
    void Fill(const Edition& edition, Layout newLayout);
    Routine Appear();
    Routine OpenChest();
    void SetContinue(bool on);
    const SceneObject& CellOf(std::size_t index) const override { return elementHolder->Child(index); }

    Template elementTemplate;
    Handle<SceneObject> elementHolder, finalReward, chest, burst, continueText, continueButton;
    Handle<Puppet> chestPuppet;
    Sound chestSound, appearClip;
    Layout layout = Layout::List;
    DESCRIBE(RewardUI, Popup, elementTemplate, elementHolder, finalReward, chest, burst, continueText, continueButton, chestPuppet,
             chestSound, appearClip)
};
