// A speech bubble that tells what a box or a milestone holds; any press hides it. Put the template rewards/PopupGiftInfo
// into your popup, with its tip where it should point.
#pragma once

#include "game/core/RangeCountObject.h"
#include "runtime/scene/Component.h"

class PopupGiftInfo : public Component {
public:
    // It shows itself once all pictures are there; without `activateWhenDone` it is filled and stays hidden.
    void Init(const std::vector<CountObject>& rewards, bool activateWhenDone = true);
    void Init(const std::vector<RangeCountObject>& rewards, bool activateWhenDone = true);

    void OnFrame() override;

private:
    Handle<SceneObject> slot;  // the first one; the others are its copies
    std::string beforeCount;   // such as "x"
    int filling = 0;           // counts the calls, so that late pictures of an earlier one are known
    std::size_t iconsMissing = 0;
    DESCRIBE(PopupGiftInfo, Component, slot, beforeCount)
};
