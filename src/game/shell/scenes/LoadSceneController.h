// Loading screen with a picture, a progress bar and a tip. It fades in when it opens.
#pragma once

#include "runtime/ui/CanvasGroup.h"
#include "runtime/ui/Slider.h"
#include "runtime/ui/Text.h"

class LoadSceneController : public Component {
public:
    void UpdateLoadingBar(float fraction);
    void FadeOut() { Fade(0); }

    void OnFirstFrame() override;

private:
    void Fade(float alpha) { screen->FadeTo(alpha, 0.5f).Ease(EaseKind::InQuad).RealTime(); }

    Handle<CanvasGroup> screen;
    Handle<Slider> bar;
    Handle<Text> loadingText;
    DESCRIBE(LoadSceneController, Component, screen, bar, loadingText)
};
