#include "game/farm/GrowthPanel.h"

#include "game/core/Contains.h"
#include "game/shell/touch/TouchInputHelper.h"
#include "runtime/ui/Pointer.h"

REGISTER(GrowthPanel)

void GrowthPanel::Fill(const std::string& id, std::int64_t secondsLeft) {
    textName->SetKey("name_" + id);
    countdown->Show(secondsLeft);
}

void GrowthPanel::OnFrame() {
    if (hidesByItself && Pointer::WasPressed() && !Contains(TouchInputHelper::GetRaycastUIHit(), btnComplete)) Object().SetActive(false);
}
