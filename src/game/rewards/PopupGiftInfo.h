// A speech bubble that tells what a box or a milestone holds; any press hides it. Put the template rewards/PopupGiftInfo
// into your popup: with its tip where it should point, or anywhere if it says what several boxes hold:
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
    // It shows itself once all pictures are there; without `activateWhenDone` it is filled and stays hidden.
    void Init(const std::vector<CountObject>& rewards, bool activateWhenDone = true);
    void Init(const std::vector<RangeCountObject>& rewards, bool activateWhenDone = true);

    void Arrange() override;

private:
    Handle<SceneObject> slot;  // the first one; the others are its copies
    Handle<SceneObject> title;
    std::string beforeCount;  // such as "x"
    int filling = 0;          // counts the calls, so that late pictures of an earlier one are known
    std::size_t iconsMissing = 0;
    DESCRIBE(PopupGiftInfo, InfoBubble, slot, title, beforeCount)
};
