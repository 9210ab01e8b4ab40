// One step of the daily ladder: taken, next, or still to come.
#pragma once

#include "game/core/CountObject.h"
#include "runtime/ui/Button.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"

class AdsRelaxElement : public Component {
public:
    void InitData(const CountObject& reward, int number, std::function<void()> onClick);
    void Init(bool watched);
    // It is next, and a video is ready: it shines and can be tapped.
    void Offer() { SetOffered(true); }

private:
    void SetOffered(bool offered);

    Handle<SceneObject> effect, highlight, tickIcon, mask;
    Handle<Button> btn;
    Handle<Image> icon;
    Handle<Text> volume, checkPointText;
    DESCRIBE(AdsRelaxElement, Component, effect, highlight, tickIcon, mask, btn, icon, volume, checkPointText)
};
