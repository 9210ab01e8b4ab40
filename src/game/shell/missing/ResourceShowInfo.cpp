/*
 * Fills the popup with the icon, title and description that belong to an item id, and keeps the id
 * so that the find button can look up its source later.
 */
#include "game/shell/missing/ResourceShowInfo.h"

#include "game/core/Constants.h"
#include "game/shell/SceneRoles.h"
#include "game/shell/sprites/SpriteController.h"

REGISTER(ResourceShowInfo)

void ResourceShowInfo::Show(const std::string& itemId) {
    id = itemId;
    SpriteController::ShowIcon(icon, id);
    textTitle->SetKey("name_" + id);
    textDescription->SetKey("des_" + id);
    buttonFind->SetActive(id != Constants::ID::GEM_ID);
    Open();
}

void ResourceShowInfo::OnClickFind() {
    FindSource(id);
    RunTweenClosePopup();
}
