// A new level: fanfare, a star with its number, then one by one what it opens and what it gives. Each level has its own
// showing; its rewards are owed since it was reached, and paid when the popup has closed.
#pragma once

#include "game/core/IMessageHandle.h"
#include "game/hud/levelup/LevelUnlocks.h"
#include "game/rewards/RewardPopup.h"
#include "runtime/animation/Puppet.h"
#include "runtime/scene/Template.h"
#include "runtime/sound/Sound.h"
#include "runtime/ui/Text.h"

class LevelupUI : public RewardPopup<LevelupUI>, public IMessageHandle {
public:
    // It listens from here on, so the HUD makes it ahead.
    void Initialize() override;
    void HandleMessage(const Message& message) override;

    void OnClickClose() override { RunTweenClosePopup(); }
    void AutoClose() override { RunTweenClosePopup(); }

    std::function<void()> onClose;  // runs once, after the next showing

private:
    struct NewLevel {
        int level;
        RewardBatch rewards;
    };
    void ShowEffect();
    void OnPaid();
    bool IsUIInactive() const { return !hasTurn; }
    void Celebrate(int level);
    Routine Reveal();
    Routine RevealRow(Handle<SceneObject> row, double secondsBetween);
    const SceneObject& CellOf(std::size_t index) const override { return rewardPanel->Child(index); }

    Handle<Text> textLevel;
    Handle<SceneObject> textAvailable, textTap, lineObject, closing;
    Sound appearClip, revealClip;
    Handle<Puppet> bannerSkeleton;
    Template unlockElementTemplate, unlockItemTemplate, rewardTemplate;
    Handle<SceneObject> unlockPanel, itemPanel, rewardPanel;
    std::deque<NewLevel> newLevels;  // the oldest first
    bool hasTurn = false;            // in the popup queue
    DESCRIBE(LevelupUI, Popup, textLevel, textAvailable, textTap, lineObject, closing, appearClip, revealClip, bannerSkeleton,
             unlockElementTemplate, unlockItemTemplate, rewardTemplate, unlockPanel, itemPanel, rewardPanel)
};
