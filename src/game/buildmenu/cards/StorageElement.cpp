#include "game/buildmenu/cards/StorageElement.h"

#include "game/farm/decorations/Decoration.h"
#include "game/objects/moving/BuildingManager.h"
#include "game/objects/moving/MoveObjectUI.h"
#include "game/save/player/DataWrapperStorage.h"
#include "game/shell/BuildMenu.h"

REGISTER(StorageElement)

void StorageElement::InitData(const CountObject& stored) {
    count = stored.count;
    Offer(stored.id, stored.id.starts_with('b') ? stored.id + "x1" : stored.id);
    Init();
}

void StorageElement::OnClick() {
    CloseBuildMenu();
    MoveableObject::StartPlacing(id, BuildingManager::GetGridObjectParent<Decoration>());
    MoveObjectUI::Instance()->SubscribeYesCallBack([placed = id] { DataWrapperStorage::RemoveObjectFromStorage(placed, 1); });
}
