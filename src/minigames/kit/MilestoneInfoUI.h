// The list of all milestones with their state and rewards.
#pragma once

#include "game/shell/popups/Popup.h"
#include "minigames/kit/Edition.h"
#include "runtime/scene/Template.h"
#include "runtime/ui/ScrollView.h"
#include "runtime/ui/Text.h"

class MilestoneInfoUI : public BasePopup<MilestoneInfoUI> {
public:
    // `current` is an index from 0. `hidesDone` hides the rewards of completed milestones. `pictures` replace the milestones' numbers.
    void Show(const Edition& edition, const std::vector<std::vector<RewardAny>>& milestones, std::size_t current, bool hidesDone = false,
              const std::vector<std::string>& pictures = {});

private:
    Template rowTemplate;
    Handle<SceneObject> rows;
    Handle<ScrollView> scrollView;
    DESCRIBE(MilestoneInfoUI, Popup, rowTemplate, rows, scrollView)
};

// One milestone in the list.
class MilestoneInfoElementView : public Component {
public:
    enum class State { Completed, Current, Locked };
    void SetupData(std::size_t index, const std::vector<CountObject>& rewards, State state, bool hidesRewards);
    void SetPicture(const std::string& sprite, bool isReached);

private:
    Handle<Text> textIndex;
    Handle<Image> iconEntity;
    Handle<SceneObject> objCompleted, objHighlight, objLock, panelInfo;
    Template rewardTemplate;
    DESCRIBE(MilestoneInfoElementView, Component, textIndex, iconEntity, objCompleted, objHighlight, objLock, panelInfo, rewardTemplate)
};
