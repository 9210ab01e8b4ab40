/*
 * Opens a popup with the story text of a level, and raises `onClose` when its tween completes.
 */
#include "minigames/brickbreak/LevelUpUIView.h"

#include "game/save/GameUtils.h"

REGISTER(LevelUpUIView)

void LevelUpUIView::UpdateView(int level) {
    textDes->SetText(GameUtils::GetTranslateText("des_story_Main_" + std::to_string(level)));
    Open();
}

void LevelUpUIView::OnTweenComplete() {
    BasePopup::OnTweenComplete();
    onClose();
}
