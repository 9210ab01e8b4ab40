// A main quest on the list: what it asks for and how far the player is. A tap unfolds its title and rewards, the next one
// shows the way. The row also decides when the quest is done (QuestElementCompletion.cpp).
#pragma once

#include "game/quests/main/EventRewardData.h"
#include "game/quests/main/QuestElementReward.h"
#include "game/quests/main/QuestListener.h"
#include "game/shell/hints/PassiveTutorialObject.h"
#include "runtime/animation/Puppet.h"
#include "runtime/sound/Sound.h"

class QuestElement : public Component, public IMessageHandle {
public:
    // While it is set, a tap elsewhere leaves an open detail open, and the list does not scroll by itself.
    static inline PerRun<bool> lockDetailPopup;
    static inline PerRun<EventRewardData> eventRewardsData;

    // Takes over the quest's listener, then starts its dialog or tutorials. The quest may be done by the time it returns.
    void Init(const std::string& questId, std::function<void(QuestElement&)> onDone);
    const std::string& Id() const { return id; }
    const Found<QuestData>& Data() const { return data; }
    // Quests of event islands and those that are just done stay on top of the list.
    void CheckPositionQuest();

    // --- Completion ---
    bool CheckComplete();  // true when it did complete
    void CompleteQuest();
    void CompleteAsIfFulfilled();
    // Looks at the island for what the listener may have missed.
    void WorkAround();
    // For a fulfilled quest whose dialog will never come.
    bool TryForceCompleteWithoutDialog();

    // --- What the player sees and does ---
    void UpdateProgress(int done, int needed);
    // "Idle", "Appear", which leads to "IdleOn", "Disappear" and "Complete".
    void PlayAnimation(const std::string& state);
    bool PlayNewQuestAnimation();  // true when it unfolds for a while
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
    Vector2 detailWidths;          // usually, and with the tags of many events
    Handle<SceneObject> iconWait;  // its dialog waits for a tap, because another quest's came first
    Sound clickClip;
    Sound newQuestClip;
    std::vector<Handle<QuestElementReward>> elements;
    Handle<Image> bgQuest;
    Handle<Image> bgProgressQuest;
    std::vector<Handle<Image>> bgdetailQuests;
    Sprite bgSpecialQuest, detailSpecialQuest, progressSpecialQuest;  // of quests that lead to an event island
    Sprite bgNQuest, detailNQuest, progressNQuest;

    std::string id;
    Record<QuestState> progress;
    Found<QuestData> data;
    std::shared_ptr<QuestListener> questListener;  // until the quest is done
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
