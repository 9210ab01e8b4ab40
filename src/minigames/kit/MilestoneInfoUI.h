// The ladder of milestones: which are done, which one is next, and what each of them gives.
#pragma once

#include "game/shell/popups/Popup.h"
#include "minigames/kit/Edition.h"
#include "runtime/scene/Template.h"
#include "runtime/ui/ScrollView.h"
#include "runtime/ui/Text.h"

class MilestoneInfoUI : public BasePopup<MilestoneInfoUI> {
public:
    // `current` counts from 0. Done ones may be shown without what they gave.
    void Show(const Edition& edition, const std::vector<std::vector<RewardAny>>& milestones, std::size_t current, bool hidesDone = false);

private:
    Template rowTemplate;
    Handle<SceneObject> rows;
    Handle<ScrollView> scrollView;
    DESCRIBE(MilestoneInfoUI, Popup, rowTemplate, rows, scrollView)
};

class MilestoneInfoElementView : public Component {
public:
    enum class State { Completed, Current, Locked };
    void SetupData(std::size_t index, const std::vector<CountObject>& rewards, State state, bool hidesRewards);

private:
    Handle<Text> textIndex;
    Handle<SceneObject> objCompleted, objHighlight, objLock, panelInfo;
    Template rewardTemplate;
    DESCRIBE(MilestoneInfoElementView, Component, textIndex, objCompleted, objHighlight, objLock, panelInfo, rewardTemplate)
};
