// One day of the calendar, with its gift. It is highlighted while the gift can be claimed, and ticked off afterwards.
#pragma once

#include "game/core/CountObject.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"

class DailyRewardElement : public Component {
public:
    void InitData(const CountObject& data);
    void Init();  // updates the element to the calendar's state
    void OnClickReward();
    // Shows that the gift has just been claimed.
    void ShowClaim();

private:
    int Index() const { return Object().ChildIndex(); }

    Handle<SceneObject> highlight, bgDefault, mask;
    Handle<Image> icon;
    Handle<Text> quantity, dayText;
    CountObject gift;  // empty on the day of the dog
    DESCRIBE(DailyRewardElement, Component, highlight, bgDefault, mask, icon, quantity, dayText, OnClickReward)
};
