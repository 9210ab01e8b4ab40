// The card of a lighthouse recipe. Recipes are unlocked one after the other: the next one is shown locked, later ones are hidden.
#pragma once

#include "game/crafting/popup/ToolUI.h"

class LighthouseToolUI : public ToolUI {
public:
    void ShowAs(int index, int itemUnlock);
    void OnClick() override { isLocked ? onShowInfo() : ToolUI::OnClick(); }
    void OnDrag() override;

    std::function<void()> onShowInfo;  // called for a tap on a locked card

private:
    bool isLocked = false;
    DESCRIBE(LighthouseToolUI, ToolUI)
};
