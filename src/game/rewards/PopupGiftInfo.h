// Speech bubble that shows the contents of a box or a milestone. Any press hides it. Put the template rewards/PopupGiftInfo
// into your popup, with its tip where it should point. If it is used for several boxes, its position does not matter:
//
//     popupGiftInfo->ShowAt(boxes[index]->Object(), milestones[index].rewards);
#pragma once

#include "game/core/RangeCountObject.h"
#include "game/shell/kit/InfoBubble.h"

class PopupGiftInfo : public InfoBubble {
public:
    template<class Rewards> void ShowAt(SceneObject& newTapped, const Rewards& rewards) {
        PointTo(newTapped);
        Init(rewards);
    }
    // Appears when all icons are loaded. Without `activateWhenDone`, it is filled but stays hidden.
    void Init(const std::vector<CountObject>& rewards, bool activateWhenDone = true);
    void Init(const std::vector<RangeCountObject>& rewards, bool activateWhenDone = true);

    void Arrange() override;

private:
    Handle<SceneObject> slot;  // the first one; the others are copies of it
    Handle<SceneObject> title;
    std::string beforeCount;  // such as "x"
    int filling = 0;          // number of Init calls, to ignore icons that an earlier call has requested
    std::size_t iconsMissing = 0;
    DESCRIBE(PopupGiftInfo, InfoBubble, slot, title, beforeCount)
};
