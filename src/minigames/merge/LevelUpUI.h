// A piece of the main chain for the first time: its picture, and a line of the story that the chain tells.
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
