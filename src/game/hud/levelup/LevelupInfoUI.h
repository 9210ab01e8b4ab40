// Opened with the star in the HUD: shows how far it is to the next level, and that level's rewards.
#pragma once

#include "game/shell/kit/ProgressBar.h"
#include "game/shell/popups/Popup.h"
#include "runtime/scene/Template.h"

class LevelupInfoUI : public BasePopup<LevelupInfoUI> {
public:
    void Show();

private:
    Handle<Text> textLevel, textNext;
    Handle<ProgressBar> sliderExp;
    Handle<SceneObject> rewardElements;
    Template elementTemplate;
    DESCRIBE(LevelupInfoUI, Popup, textLevel, textNext, sliderExp, rewardElements, elementTemplate)
};
