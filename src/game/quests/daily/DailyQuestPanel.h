// The panel of the daily quests: today's quests, the box for completing five of them, and the time until the next set.
#pragma once

#include "game/core/IMessageHandle.h"
#include "game/quests/daily/DailyQuestElement.h"
#include "game/rewards/PopupGiftInfo.h"
#include "game/save/PlayerPrefController.h"
#include "game/shell/kit/TimeLeft.h"
#include "game/shell/popups/Popup.h"
#include "runtime/sound/Sound.h"
#include "runtime/ui/ScrollView.h"

class DailyQuestPanel : public BasePopup<DailyQuestPanel>, public IMessageHandle {
public:
    static constexpr FlagPreference hasBeenShown{"daily_quest_open", false};

    void Initialize() override;
    void Show();
    void OnClickReward();  // shows what the box contains
    // For testers: shows all daily quests.
    void Test();

    void HandleMessage(const Message&) override;

private:
    void OnTweenComplete() override;
    void OnSetChanged();
    void ResetElements();
    void InitPanel();
    void HandleBoxReward(bool isOpen);

    Handle<SceneObject> boxOpened, boxClose;
    Handle<ProgressBar> progressBar;
    Handle<ScrollView> list;
    std::vector<Handle<DailyQuestElement>> elements;  // further ones are copies of the first
    Handle<PopupGiftInfo> popupGiftInfo;
    Handle<TimeLeft> textCountDown;
    Sound rewardClip;
    bool hasClaimed = false;  // true if a quest was claimed since the panel was opened
    DESCRIBE(DailyQuestPanel, Popup, boxOpened, boxClose, progressBar, list, elements, popupGiftInfo, textCountDown, rewardClip,
             OnClickReward, Test)
};
