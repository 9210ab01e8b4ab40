// Popup for a new level: a fanfare, a star with the level, then one by one what it unlocks and its rewards. Every
// level is shown separately. Its rewards are pending until the popup has closed.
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
    // Subscribes to level-ups, so the HUD creates the popup in advance.
    void Initialize() override;
    void HandleMessage(const Message& message) override;

    void OnClickClose() override { RunTweenClosePopup(); }
    void AutoClose() override { RunTweenClosePopup(); }

    std::function<void()> onClose;  // called once, when the popup closes the next time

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
    bool hasTurn = false;            // true during its turn in the popup queue
    DESCRIBE(LevelupUI, Popup, textLevel, textAvailable, textTap, lineObject, closing, appearClip, revealClip, bannerSkeleton,
             unlockElementTemplate, unlockItemTemplate, rewardTemplate, unlockPanel, itemPanel, rewardPanel)
};
