// One reward in the AdsRelaxPanel: taken, next, or locked.
#pragma once

#include "game/core/CountObject.h"
#include "runtime/ui/Button.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"

class AdsRelaxElement : public Component {
public:
    void InitData(const CountObject& reward, int number, std::function<void()> onClick);
    void Init(bool watched);
    // Highlights the reward and makes it tappable. Called for the next one when a video is ready.
    void Offer() { SetOffered(true); }

private:
    void SetOffered(bool offered);

    Handle<SceneObject> effect, highlight, tickIcon, mask;
    Handle<Button> btn;
    Handle<Image> icon;
    Handle<Text> volume, checkPointText;
    DESCRIBE(AdsRelaxElement, Component, effect, highlight, tickIcon, mask, btn, icon, volume, checkPointText)
};
