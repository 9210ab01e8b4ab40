#include "game/crafting/dining/FoodElement.h"

#include "game/core/MessageManager.h"
#include "game/save/player/DataWrapperItem.h"

REGISTER(FoodElement)

void FoodElement::Init(std::string foodId) {
    Show(std::move(foodId));
    SetPlaced(0);
}

void FoodElement::SetPlaced(int onPlates) {
    placed = onPlates;
    ShowCount(Left());
    icon->SetGrey(Left() == 0);
}

int FoodElement::Left() const { return std::max(DataWrapperItem::GetItem(ID()) - placed, 0); }

void FoodElement::OnEnabled() { MessageManager::SubscribeWhileEnabled(QenMessageType::OnDataChange, this); }
