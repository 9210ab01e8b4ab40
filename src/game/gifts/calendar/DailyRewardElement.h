// One day of the calendar: its gift, which shines while it can be taken and is ticked off afterwards.
#pragma once

#include "game/core/CountObject.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"

class DailyRewardElement : public Component {
public:
    void InitData(const CountObject& data);
    void Init();  // as the calendar stands now
    void OnClickReward();
    // It has just been claimed.
    void ShowClaim();

private:
    int Index() const { return Object().ChildIndex(); }

    Handle<SceneObject> highlight, bgDefault, mask;
    Handle<Image> icon;
    Handle<Text> quantity, dayText;
    CountObject gift;  // none on the day of the dog
    DESCRIBE(DailyRewardElement, Component, highlight, bgDefault, mask, icon, quantity, dayText, OnClickReward)
};
