#include "game/inventory/EleInventoryUI.h"

#include "game/catalog/items/ConfigWrapperItem.h"
#include "game/core/MessageManager.h"
#include "game/inventory/InfoInventory.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/save/player/DataWrapperItem.h"
#include "game/shell/sprites/SpriteController.h"

REGISTER(EleInventoryUI)

void EleInventoryUI::Init(const std::string& itemId) {
    Object().name = id = itemId;
    if (!icon->GetSprite()) SpriteController::ShowIcon(icon, id);
    UpdateQuantity();
    CheckUnlock();
}

void EleInventoryUI::CheckUnlock() {
    const bool isLocked = !id.starts_with("pb_") && DataWrapperInfo::Level() < ConfigWrapperItem::GetItemUnlockLevel(id);
    const auto tool = ConfigWrapperItem::GetToolData(id);
    const bool isSecret = id.starts_with("s_") || (tool && tool->hideIfLock);
    Object().SetActive(!isLocked || !isSecret);
    icon->SetGrey(isLocked);
}

void EleInventoryUI::UpdateQuantity() { text->SetText(std::to_string(DataWrapperItem::GetItem(id))); }

void EleInventoryUI::ShowInfo() {
    InfoInventory::Instance()->Init(*this);
    icon->SetGrey(false);
}

// The quantity can change while the inventory is open: helpers work, and the player opens boxes.
void EleInventoryUI::OnEnabled() { MessageManager::SubscribeWhileEnabled(QenMessageType::OnDataChange, this); }
