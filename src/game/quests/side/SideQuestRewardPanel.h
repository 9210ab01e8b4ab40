// What an island's side quests gave when their time ran out. Only a show: the rewards are the player's already.
#pragma once

#include "game/quests/side/SideQuestRun.h"
#include "game/shell/popups/Popup.h"
#include "runtime/scene/Template.h"
#include "runtime/sound/Sound.h"
#include "runtime/ui/ScrollView.h"
#include "runtime/ui/Text.h"

class SideQuestRewardPanel : public BasePopup<SideQuestRewardPanel> {
public:
    // Has the herald tell of them.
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
