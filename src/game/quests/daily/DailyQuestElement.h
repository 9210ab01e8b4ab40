// A row in the panel of the daily quests: the task, the progress, and a button that leads there or claims the reward.
#pragma once

#include "game/shell/kit/ProgressBar.h"
#include "runtime/ui/Image.h"

class DailyQuestElement : public Component {
public:
    void InitData(const std::string& questId);
    // Updates the row. A quest that can be claimed moves to the top of the list, a claimed one to its end.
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
