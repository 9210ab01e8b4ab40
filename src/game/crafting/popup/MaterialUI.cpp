#include "game/crafting/popup/MaterialUI.h"

#include "game/core/Constants.h"
#include "game/save/player/DataWrapperItem.h"
#include "game/shell/CraftingView.h"
#include "game/shell/SceneRoles.h"
#include "game/shell/sprites/SpriteController.h"
#include "game/store/shop/ShopPanel.h"

REGISTER(MaterialUI)

void MaterialUI::Init(const CountObject& needed) {
    id = needed.id;
    const int owned = DataWrapperItem::GetItem(id);
    const std::string colour = owned < needed.count ? "<color=#DA281D>" : "<color=#2E9C00>";
    countText->SetText(colour + std::to_string(owned) + "</color>/" + std::to_string(needed.count));
    SpriteController::ShowIcon(icon, id);
}

void MaterialUI::Find() {
    if (id == Constants::ID::ENERGY_ID || id == Constants::ID::GEM_ID) return ShopPanel::StaticShow();
    CloseCrafting();
    FindSource(id);
}
