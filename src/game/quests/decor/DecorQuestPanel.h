// The popup of the decor quests, with the level of the building that they upgrade. Claimed experience moves into
// the progress bar; every full bar is a new level and a gift box.
#pragma once

#include "game/core/IMessageHandle.h"
#include "game/quests/decor/DecorQuestElement.h"
#include "game/rewards/PopupGiftInfo.h"
#include "game/save/PlayerPrefController.h"
#include "game/shell/hints/PassiveTutorialObject.h"
#include "game/shell/popups/Popup.h"
#include "runtime/scene/SceneEvent.h"
#include "runtime/sound/Sound.h"
#include "runtime/ui/ScrollView.h"

class DecorQuestPanel : public BasePopup<DecorQuestPanel>, public IMessageHandle {
public:
    static constexpr FlagPreference hasClaimedOnce{"decor_quest_passive_tut_claim", false};

    void Initialize() override { SpawnNewQuestElement(); }
    void Show(const std::string& id);
    // Adds rows for the quests that have none.
    void SpawnNewQuestElement();
    void OnCompleteQuest(DecorQuestElement& row);

    void OnClickActive();  // closes the panel and opens Grayson's crafting
    void OnClickReward();  // shows what the next level gives
    // For event bindings: announces the level again if it has risen; plays the final dialog after the last level.
    void CheckLevelUp();
    void CheckCompleteCaveZone();

    void HandleMessage(const Message& message) override;
    void OnEnabled() override;

private:
    void OnTweenComplete() override;
    void ShowLevel();
    void CheckShowPassiveTut();
    Routine SortQuestElement();
    Routine AdvanceWaitingSteps();

    // --- Experience and levels (DecorQuestLevels.cpp) ---
    int Level() const;
    bool IsMaxLevel() const;
    int RequirementOf(int level) const;
    static std::vector<CountObject> RewardsOf(int level);
    static int& SavedExp();  // experience towards the next level
    // Recalculates `expQueue`, which is not saved, from the claimed steps, the reached levels and the bar.
    void RevalidateExp();
    Routine FillLevelBar();
    void LevelUp();

    Handle<SceneObject> elementHolder, btnActivate, panelProgress, panelDone;
    Handle<Text> textName, textDescription, textLevel;
    Handle<Image> iconBuilding;
    Handle<ProgressBar> sliderProgress;
    Handle<ScrollView> listQuest;
    Handle<PopupGiftInfo> popupGiftInfo;
    Template elementTemplate, hintTemplate;
    Sound claimClip;
    SceneEvent onClosed;

    std::map<std::string, Handle<DecorQuestElement>> elements;
    std::string buildingId;
    int expQueue = 0;      // claimed experience that is not in the bar yet
    bool levelUp = false;  // true if the level has risen since CheckLevelUp was last called
    Handle<PassiveTutorialObject> passiveTutObject;
    RoutineHandle levelBar;
    DESCRIBE(DecorQuestPanel, Popup, elementHolder, btnActivate, panelProgress, panelDone, textName, textDescription, textLevel,
             iconBuilding, sliderProgress, listQuest, popupGiftInfo, elementTemplate, hintTemplate, claimClip, onClosed, OnClickActive,
             OnClickReward, CheckLevelUp, CheckCompleteCaveZone)
};
