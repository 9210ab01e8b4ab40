#include "game/trade/boat/PopupInfo.h"

#include "game/shell/SceneRoles.h"
#include "game/shell/touch/TouchInputHelper.h"
#include "game/trade/boat/TradeBoatUI.h"
#include "runtime/ui/Pointer.h"

REGISTER(PopupInfo)

void PopupInfo::Init(const std::string& id, SceneObject& request) {
    if (IsActive() && element.Peek() == &request) return Find();
    idItem = id;
    element = &request;
    Object().SetPosition({request.Position().x, Object().Position().y, Object().Position().z});
    nameText->SetKey("name_" + id);
    description->SetKey("des_" + id);
    Object().SetActive(true);
}

void PopupInfo::Find() {
    Object().SetActive(false);
    TradeBoatUI::Instance()->Close();
    FindSource(idItem);
}

void PopupInfo::OnFrame() {
    if (!Pointer::WasPressed()) return;
    const auto keepsItOpen = [this](const auto& hit) { return hit->IsBelow(*element) || hit->IsBelow(*iconFind); };
    if (std::ranges::none_of(TouchInputHelper::GetRaycastUIHit(), keepsItOpen)) Object().SetActive(false);
}
