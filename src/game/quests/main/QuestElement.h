// A main quest's row: what it asks for, and the progress. A tap opens its title and rewards, a second one shows the
// way. The row also decides when the quest is completed (QuestElementCompletion.cpp).
#pragma once

#include "game/quests/main/EventRewardData.h"
#include "game/quests/main/QuestElementReward.h"
#include "game/quests/main/QuestListener.h"
#include "game/shell/hints/PassiveTutorialObject.h"
#include "runtime/animation/Puppet.h"
#include "runtime/sound/Sound.h"

class QuestElement : public Component, public IMessageHandle {
public:
    // While true, a tap elsewhere does not close an open row, and the list does not scroll automatically.
    static inline PerRun<bool> lockDetailPopup;
    static inline PerRun<EventRewardData> eventRewardsData;

    // Connects to the quest's listener, then starts the dialog or tutorials. The quest may be completed before this returns.
    void Init(const std::string& questId, std::function<void(QuestElement&)> onDone);
    const std::string& Id() const { return id; }
    const Found<QuestData>& Data() const { return data; }
    // Keeps quests of event islands, and those just completed, at the top of the list.
    void CheckPositionQuest();

    // --- Completion ---
    bool CheckComplete();  // returns true if it has completed the quest
    void CompleteQuest();
    void CompleteAsIfFulfilled();
    // Updates the progress from the state of the island, in case the listener has missed something.
    void WorkAround();
    // Completes a fulfilled quest whose dialog will never be shown.
    bool TryForceCompleteWithoutDialog();

    // --- Presentation and taps ---
    void UpdateProgress(int done, int needed);
    // The states are "Idle", "Appear", which continues with "IdleOn", "Disappear" and "Complete".
    void PlayAnimation(const std::string& state);
    bool PlayNewQuestAnimation();  // returns true if the row opens for a moment
    void ShowDialog(bool click);
    void OnClick();
    void OnClickFind();
    void LockPopupDetail(bool isLock) { *lockDetailPopup = isLock; }

    void HandleMessage(const Message&) override { UpdateDescription(); }
    void OnEnabled() override;
    void OnDisabled() override;
    void OnFrame() override;

private:
    AchievementType QuestType() const { return AchievementType(data->type); }
    bool CountsWhatWasDoneBefore() const { return data->useAchievement || QuestType() == AchievementType::BuildHouse; }
    bool IsFulfilled() const { return !progress->isCompleted && progress->progress >= data->requirement.count; }
    bool HasDialogToShow() const;

    bool Bind();
    void ReleaseListener();
    void DropUnknownQuest();
    void ShowTutorials() const;
    void ReportStart();
    void ReportCompletion() const;
    void CheckHiddenQuest();
    void CheckAutoCompleteQuest() const;
    void CatchUpWithCounter();
    void CatchUpWithBuilding();

    void Present();
    void ShowProgress() { UpdateProgress(progress->progress, data->requirement.count); }
    void UpdateDescription();
    void UpdateRewardInfo();
    void GetIcon(const std::string& itemId, int count);
    void LoadIcon();
    void FetchMissingIcon();
    void QueueFocus();
    void CheckPassiveTut();
    Routine FoldLater();

    Handle<Puppet> animator;
    Handle<Text> textName;  // the id, for testers
    Handle<Text> textProgress;
    Handle<Text> textDescription;
    Handle<Image> icon;
    Sprite defaultIcon;
    Handle<SceneObject> detailPanel;
    Vector2 detailWidths;          // normal width, and width with the rewards of many events
    Handle<SceneObject> iconWait;  // the dialog waits for a tap, because another quest's came first
    Sound clickClip;
    Sound newQuestClip;
    std::vector<Handle<QuestElementReward>> elements;
    Handle<Image> bgQuest;
    Handle<Image> bgProgressQuest;
    std::vector<Handle<Image>> bgdetailQuests;
    Sprite bgSpecialQuest, detailSpecialQuest, progressSpecialQuest;  // for quests that lead to an event island
    Sprite bgNQuest, detailNQuest, progressNQuest;

    std::string id;
    Record<QuestState> progress;
    Found<QuestData> data;
    std::shared_ptr<QuestListener> questListener;  // empty once the quest is completed
    std::function<void(QuestElement&)> onComplete;
    std::string iconToLoad;
    bool isIconMissing = false;
    bool hasPlayedAppear = false;
    RoutineHandle folding;
    static inline PerRun<Handle<PassiveTutorialObject>> passiveTutObject;
    DESCRIBE(QuestElement, Component, animator, textName, textProgress, textDescription, icon, defaultIcon, detailPanel, detailWidths,
             iconWait, clickClip, newQuestClip, elements, bgQuest, bgProgressQuest, bgdetailQuests, bgSpecialQuest, detailSpecialQuest,
             progressSpecialQuest, bgNQuest, detailNQuest, progressNQuest, OnClick, OnClickFind, LockPopupDetail)
};
