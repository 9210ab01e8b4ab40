#include "game/crafting/lighthouse/LighthouseToolUI.h"

REGISTER(LighthouseToolUI)

void LighthouseToolUI::ShowAs(int index, int itemUnlock) {
    isLocked = index > itemUnlock;
    UpdateIconMat(!isLocked && IsLevelPlayerEnough());
    Object().SetActive(index <= itemUnlock + 1);
}

void LighthouseToolUI::OnDrag() {
    if (!isLocked) ToolUI::OnDrag();
}
