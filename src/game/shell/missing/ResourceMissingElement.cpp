#include "game/shell/missing/ResourceMissingElement.h"

#include "game/core/Constants.h"
#include "game/shell/SceneRoles.h"
#include "game/shell/popups/UIHolder.h"
#include "game/shell/sprites/SpriteController.h"

REGISTER(ResourceMissingElement)

void ResourceMissingElement::Setup(const std::string& itemId, int amount, std::function<void()> onFound) {
    id = itemId;
    onClickFind = std::move(onFound);
    SpriteController::ShowIcon(icon, id);
    textAmount->SetText("x" + std::to_string(amount));
    textName->SetKey("name_" + id);
    btnFind->SetActive(id != Constants::ID::GEM_ID);
}

// The popup behind, in which the item was missing, closes too.
void ResourceMissingElement::OnClickFind() {
    FindSource(id);
    if (onClickFind) onClickFind();
    UIHolder::Instance()->CloseAllPopups();
}
