// One milestone of the side quests, with its free reward above and the reward of the pass below.
#pragma once

#include "game/quests/side/RewardButtonGroup.h"
#include "game/quests/side/SideQuestRun.h"
#include "runtime/sound/Sound.h"

class SideQuestRewardButton : public Component {
public:
    using ShowInfo = std::function<void(SideQuestRewardButton&, bool isPremium)>;

    void InitData(const SideQuestRun& itsRun, int milestone, ShowInfo showInfo);
    // Updates the milestone and its rewards.
    void Init();
    void SetLock(bool isLocked);
    // Claims the reward, or shows what it takes to get it.
    void OnClick(bool isPremium);
    void OnClickComplete(bool isPremium);

    int Index() const { return index; }
    SceneObject& Card(bool isPremium) const { return (isPremium ? premiumGroup : normalGroup)->Object(); }

private:
    static constexpr std::string_view SIDE_QUEST = "side_quest_";

    bool CanClaim(bool isPremium) const;
    void LogPass() const;

    Handle<SceneObject> iconLock, iconReachMilestone;
    Handle<Text> textMilestone;
    Handle<RewardButtonGroup> normalGroup, premiumGroup;
    Sound normalClip, rewardClip;
    SideQuestRun run;
    int index = 0;
    ShowInfo onShowInfo;
    DESCRIBE(SideQuestRewardButton, Component, iconLock, iconReachMilestone, textMilestone, normalGroup, premiumGroup, normalClip,
             rewardClip, OnClick)
};
