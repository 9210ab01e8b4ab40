// One recipe in the lighthouse's collection: locked, with a gift to claim, or claimed and shown with its name.
#pragma once

#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"

class LighthouseUnlockElement : public Component {
public:
    void Init(const std::string& toolId, std::function<void()> onReward);
    void UpdateStatus(bool isUnlocked, bool isTaken);
    void OnClickReward() { onClickReward(); }

private:
    std::function<void()> onClickReward;
    Handle<SceneObject> bgLock, hightlight;
    Handle<Image> itemIcon;
    Handle<Text> itemName;
    DESCRIBE(LighthouseUnlockElement, Component, bgLock, hightlight, itemIcon, itemName, OnClickReward)
};
