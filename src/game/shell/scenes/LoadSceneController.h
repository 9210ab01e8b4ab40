// The loading screen: a picture, a bar that fills, a tip. It fades in when it opens.
#pragma once

#include "runtime/scene/Component.h"
#include "runtime/ui/Slider.h"
#include "runtime/ui/Text.h"

class LoadSceneController : public Component {
public:
    void UpdateLoadingBar(float fraction);
    void FadeOut() { Fade(1, 0); }

    void OnFirstFrame() override;

private:
    void Fade(float startAlpha, float endAlpha);

    std::vector<Handle<Image>> images;  // fade with the texts
    Handle<Slider> bar;
    Handle<Text> loadingText;
    Handle<Text> toolTipText;
    DESCRIBE(LoadSceneController, Component, images, bar, loadingText, toolTipText)
};
