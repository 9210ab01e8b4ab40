// The card of a lighthouse recipe. They open one after the other: the next one is seen locked, later ones not at all.
#pragma once

#include "game/crafting/popup/ToolUI.h"

class LighthouseToolUI : public ToolUI {
public:
    void ShowAs(int index, int itemUnlock);
    void OnClick() override { isLocked ? onShowInfo() : ToolUI::OnClick(); }
    void OnDrag() override;

    std::function<void()> onShowInfo;  // a tap while it is locked

private:
    bool isLocked = false;
    DESCRIBE(LighthouseToolUI, ToolUI)
};
