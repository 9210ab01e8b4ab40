#include "game/shell/missing/ResourceMissingElement.h"

#include "game/core/Constants.h"
#include "game/shell/CraftingView.h"
#include "game/shell/SceneRoles.h"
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

// Close the crafting popup first: the search may open another one, which must stay open.
void ResourceMissingElement::OnClickFind() {
    CloseCrafting();
    FindSource(id);
    if (onClickFind) onClickFind();
}
