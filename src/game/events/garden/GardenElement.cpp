#include "game/events/garden/GardenElement.h"

#include "game/core/Constants.h"
#include "game/events/garden/GardenRun.h"
#include "game/shell/sprites/SpriteController.h"

REGISTER(GardenElement)

void GardenElement::Setup(const GardenObjectConfig& object, int event, std::function<void()> newOnClick) {
    data = object;
    version = event;
    onClick = std::move(newOnClick);
    const std::string look = data.id + "_" + std::to_string(version);
    SpriteController::ShowIcon(iconObject, look);
    SpriteController::ShowIcon(iconPoint, std::string(Constants::ID::GARDEN_EVENT_ICON_PREFIX) + std::to_string(version));
    textName->SetKey("name_" + look);
    textPrice->SetText(std::to_string(data.price));
}

void GardenElement::Init(int points) {
    const bool isBought = GardenRun::IsBought(data.id, version), canBuy = points >= data.price;
    tick->SetActive(isBought);
    panelPrice->SetActive(!isBought);
    highlight->SetActive(isBought || canBuy);
    bgText->SetSprite(canBuy ? bgTextCanBuy : bgTextNormal);
    Get<Button>()->SetInteractable(!isBought);
}
