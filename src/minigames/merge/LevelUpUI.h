// Shown when the player first makes a new piece of the main chain: its picture, and a line of the story.
#pragma once

#include "game/shell/popups/Popup.h"
#include "minigames/merge/MergeEdition.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"

class LevelUpUI : public BasePopup<LevelUpUI> {
public:
    void Show(const MergeEdition& edition, int level);
    void AutoClose() override { OnClickClose(); }

private:
    Handle<Image> iconEntity;
    Handle<Text> textName, textDes;
    DESCRIBE(LevelUpUI, Popup, iconEntity, textName, textDes)
};
