#include "game/farm/plots/PlantElement.h"

#include "game/catalog/island/BuildingData.h"
#include "game/catalog/island/ConfigWrapperPlant.h"
#include "game/farm/plots/PlantingUI.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/save/player/DataWrapperItem.h"
#include "game/shell/sprites/SpriteController.h"

REGISTER(PlantElement)

bool PlantElement::IsUnlocked() const { return DataWrapperInfo::Level() >= ConfigWrapperPlant::GetPlantData(id)->unlockLevel; }

void PlantElement::OnEnabled() {
    const auto plant = ConfigWrapperPlant::GetPlantData(id);
    SpriteController::ShowIcon(icon, id);
    icon->SetGrey(!IsUnlocked());
    textAmount->SetText(std::to_string(DataWrapperItem::GetItem(plant->reward.id)));
    textLock->SetKey("unlock_at_level", {std::to_string(plant->unlockLevel)});
    stock->SetActive(IsUnlocked());
    textLock->Object().SetActive(!IsUnlocked());
    selection->SetActive(false);
}

void PlantElement::OnFrame() {
    if (Pointer::WasPressed()) selection->SetActive(false);
}

void PlantElement::OnClick() {
    selection->SetActive(IsUnlocked());
    PlantingUI::Instance()->OnClickPlantElement(id, Object());
}

void PlantElement::OnDrag(Vector2) {
    if (IsUnlocked()) PlantingUI::Instance()->OnDragPlantElement(id, icon->GetSprite());
}
