// One of today's errands on the panel: what to do, how far it is, and a button to go there or to claim its reward.
#pragma once

#include "game/shell/kit/ProgressBar.h"
#include "runtime/ui/Image.h"

class DailyQuestElement : public Component {
public:
    void InitData(const std::string& questId);
    // Shows how things stand. What can be claimed moves to the top of the list, what is claimed to its end.
    void Init();
    void OnClickGo();
    void OnClickClaim();

private:
    Handle<Image> icon;
    Handle<Text> textDescription;
    Handle<ProgressBar> progressBar;
    Handle<Image> iconReward;
    Handle<Text> textReward;
    Handle<SceneObject> btnGo, btnClaim, btnClaimed;
    std::string id;
    DESCRIBE(DailyQuestElement, Component, icon, textDescription, progressBar, iconReward, textReward, btnGo, btnClaim, btnClaimed,
             OnClickGo, OnClickClaim)
};
