#include "game/crafting/lighthouse/PopupToolInfo.h"

#include "runtime/ui/Pointer.h"

REGISTER(PopupToolInfo)

void PopupToolInfo::Init(const std::string& toolId, int index) {
    nameText->SetKey("name_" + toolId);
    desText->SetKey("des_lock_light", {std::to_string(index)});
    Object().SetActive(true);
}

void PopupToolInfo::OnFrame() {
    if (Pointer::WasPressed()) Object().SetActive(false);
}
