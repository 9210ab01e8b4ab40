// Shows what an island's side quests gave when their time was up. The player already has these rewards.
#pragma once

#include "game/quests/side/SideQuestRun.h"
#include "game/shell/popups/Popup.h"
#include "runtime/scene/Template.h"
#include "runtime/sound/Sound.h"
#include "runtime/ui/ScrollView.h"
#include "runtime/ui/Text.h"

class SideQuestRewardPanel : public BasePopup<SideQuestRewardPanel> {
public:
    // Reports the rewards to NewsQueue, which shows this popup in its turn.
    static void Announce(const std::vector<SideQuestPrize>& prizes, int mapId);
    void Show(const std::vector<SideQuestPrize>& prizes, int mapId);
    void OnClickClose() override;
    void OnFrame() override;

private:
    void OnTweenComplete() override;

    Template normalElement, premiumElement;
    Handle<ScrollView> list;
    Handle<SceneObject> rewardHolder;
    Handle<Text> titleText;
    Sound appearClip, disappearClip;
    std::vector<std::pair<Handle<SceneObject>, CountObject>> elements;
    DESCRIBE(SideQuestRewardPanel, Popup, normalElement, premiumElement, list, rewardHolder, titleText, appearClip, disappearClip)
};
