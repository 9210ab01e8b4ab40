#include "game/shell/scenes/LoadSceneController.h"

REGISTER(LoadSceneController)

void LoadSceneController::OnFirstFrame() {
    UpdateLoadingBar(0);
    Fade(0, 1);
}

void LoadSceneController::UpdateLoadingBar(float fraction) {
    loadingText->SetText(std::to_string(int(fraction * 100)) + "%");
    bar->SetValue(fraction);
}

void LoadSceneController::Fade(float startAlpha, float endAlpha) {
    Tween::StopAll(this);
    const auto show = [this](float alpha) {
        const auto fade = [alpha](Graphic& graphic) {
            Color color = graphic.GetTint();
            color.a = alpha;
            graphic.SetTint(color);
        };
        for (const Handle<Image>& image : images) fade(*image);
        fade(*loadingText);
        fade(*toolTipText);
    };
    show(startAlpha);
    Tween::Value(this, startAlpha, endAlpha, 0.5f, show).Ease(EaseKind::InQuad).RealTime();
}
