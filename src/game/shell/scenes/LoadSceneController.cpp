/*
 * Shows a fraction from 0 to 1 as bar and truncated percentage: 0.459 reads 45%.
 */
#include "game/shell/scenes/LoadSceneController.h"

REGISTER(LoadSceneController)

void LoadSceneController::OnFirstFrame() {
    UpdateLoadingBar(0);
    Fade(1);
}

void LoadSceneController::UpdateLoadingBar(float fraction) {
    loadingText->SetText(std::to_string(int(fraction * 100)) + "%");
    bar->SetValue(fraction);
}
