// The popup of one island's side quests: the quests on one tab, the milestones for their points on the other, and a
// pass that adds a second reward to each milestone. Every icon has its own panel.
#pragma once

#include "game/quests/side/SideQuestElement.h"
#include "game/quests/side/SideQuestRewardButton.h"
#include "game/save/PlayerPrefController.h"
#include "game/shell/hints/PassiveTutorialObject.h"
#include "game/shell/kit/InfoBubble.h"
#include "game/shell/kit/TimeLeft.h"
#include "game/shell/popups/Popup.h"
#include "game/store/CustomPack.h"
#include "runtime/scene/StateMachine.h"
#include "runtime/ui/ScrollView.h"

class SideQuestPanel : public Popup, public IMessageHandle {
public:
    static constexpr int questTab = 0, rewardTab = 1;
    static constexpr FlagPreference hasClaimedOnce{"side_quest_passive_tut_1", false};

    static Handle<SideQuestPanel> Spawn();
    void SelfInstantiate() override {}  // created by its icon
    using Popup::Initialize;
    void Initialize(int islandId);
    // Does nothing if `onlyIsland` is the number of another island.
    void Show(const std::string& onlyIsland = "");

    void OnClickTab(int index) { tabs->ChangeToIndex(index); }
    void OnClickGo();
    void OnClickTutorial();
    void OnCloseTutorial();
    void OnClickClose() override;
    void OnCompleteQuest(SideQuestElement& row);
    void OnShowInfo(SideQuestRewardButton& button, bool isPremium);

    void HandleMessage(const Message& message) override;
    void OnEnabled() override;

private:
    bool IsOnItsIsland() const;
    std::string IslandName() const;
    void Find(const std::string& id);
    void ShowPass();
    void ShowMilestone();
    void CheckNotiTaskActive() { notiTask->SetActive(run.HasQuestToClaim()); }
    void CheckNotiRewardActive() { notiReward->SetActive(run.HasRewardToClaim()); }
    void CheckShowPassiveTut();
    void OnTabChanged();
    Routine ScrollToNewest();
    Routine UpdateProgressSlider();

    Handle<SceneObject> bg, panelActivated, popupTutorial, notiTask, notiReward;
    Handle<InfoBubble> popupInfo;
    Handle<ScrollView> itemsQuest, itemsReward;
    Handle<CustomPack> btnBuyPack;
    Handle<Button> btnGo;
    Handle<StateMachine> tabs;
    Handle<Text> textName, textInfo, textMilestone, textPackDes;
    Handle<TimeLeft> textCountDown;
    Handle<Image> iconPack, iconProgressReward, iconTutorial;
    Handle<ProgressBar> sliderProgress;
    Template elementTemplate, rewardButtonTemplate, hintTemplate;
    Sound appearClip, disappearClip, claimClip, milestoneClip;

    int mapId = 0;
    SideQuestRun run;
    std::vector<Handle<SideQuestElement>> elements;
    std::vector<Handle<SideQuestRewardButton>> rewardElements;
    Handle<PassiveTutorialObject> passiveTutObject;
    DESCRIBE(SideQuestPanel, Popup, bg, panelActivated, popupInfo, popupTutorial, notiTask, notiReward, itemsQuest, itemsReward, btnBuyPack,
             btnGo, tabs, textName, textCountDown, textInfo, textMilestone, textPackDes, iconPack, iconProgressReward, iconTutorial,
             sliderProgress, elementTemplate, rewardButtonTemplate, hintTemplate, appearClip, disappearClip, claimClip, milestoneClip,
             OnClickTab, OnClickGo, OnClickTutorial, OnCloseTutorial)
};
