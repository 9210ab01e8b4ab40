// The "You won" popup. Shows rewards that the player already owns, and lets their icons fly to the counters. For a milestone, a chest
// drops in and opens; the final decoration has its own picture.
#pragma once

#include "game/rewards/RewardPopup.h"
#include "minigames/kit/Edition.h"
#include "runtime/animation/Puppet.h"
#include "runtime/scene/Template.h"
#include "runtime/sound/Sound.h"

// One reward in the popup. Template: minigames/RewardCard.
class RewardCard : public Component {
public:
    void OnClick();
    DESCRIBE(RewardCard, Component, OnClick)
};

class RewardUI : public RewardPopup<RewardUI> {
public:
    enum class Layout { List, Milestone, FinalReward };
    // The returned wait ends when the player has closed the popup:  co_await RewardUI::Show(edition, won);
    static Wait Show(const Edition& edition, const std::vector<RewardAny>& rewards, Layout layout = Layout::List);

    // Seconds until the last flying icon has landed.
    static float FlyTime(const std::vector<CountObject>& items);

    // Invoked when the player has closed the popup. Lessons wait for it.
    static inline PerRun<Event<Layout>> onClosed;

    void OnClickClose() override;
    // Shows details of the reward if the board has any, otherwise closes the popup.
    void OnClickReward(int index);

private:
    void Fill(const Edition& edition, Layout newLayout);
    Routine Appear();
    Routine OpenChest();
    void SetContinue(bool on);
    const SceneObject& CellOf(std::size_t index) const override { return elementHolder->Child(index); }

    Template elementTemplate;
    Handle<SceneObject> elementHolder, title, finalReward, chest, burst, continueText, continueButton;
    Handle<Puppet> chestPuppet;
    Sound chestSound, appearClip;
    Layout layout = Layout::List;
    DESCRIBE(RewardUI, Popup, elementTemplate, elementHolder, title, finalReward, chest, burst, continueText, continueButton, chestPuppet,
             chestSound, appearClip)
};
