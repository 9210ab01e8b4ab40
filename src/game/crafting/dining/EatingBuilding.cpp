#include "game/crafting/dining/EatingBuilding.h"

#include "game/catalog/items/ConfigWrapperItem.h"
#include "game/characters/CharacterController.h"
#include "game/core/MessageManager.h"
#include "game/crafting/dining/EatingUI.h"
#include "game/save/island/DataWrapperBuilding.h"
#include "game/save/player/DataWrapperCharacter.h"
#include "game/save/player/DataWrapperItem.h"
#include "game/shell/sprites/SpriteController.h"
#include "runtime/drawing/SpriteRenderer.h"

REGISTER(EatingBuilding)

namespace {
constexpr QenMessageType tableMessages[] = {QenMessageType::OnReceiveItem, QenMessageType::OnConsumeItem};
}

void EatingBuilding::Init(Vector2Int cell) {
    BuildingObject::Init(cell);
    ActivateCurrentFoodPlacement();
}

void EatingBuilding::LevelUp() {
    BuildingObject::LevelUp();
    DataWrapperBuilding::CalculateMaxFood();
    ActivateCurrentFoodPlacement();
}

void EatingBuilding::OpenFunctionPanel() {
    Focus();
    if (IsBuilt()) EatingUI::Instance()->Init(id);
    else OfferUpgrade();
}

void EatingBuilding::Eat() {
    const auto& roster = CharacterController::Instance()->GetCharacters();
    for (std::size_t seat = 0; seat < std::min(roster.size(), eatingPos->Children().size()); ++seat) {
        Character& helper = *roster[seat];
        if (!DataWrapperCharacter::IsCharacterUnlocked(helper.Name()) || !helper.CanEat() || !helper.CanMove()) continue;
        helper.PlaceAt(eatingPos->Child(seat).Position());
        helper.PlayAnimation(PlayerAnimation::Eat, 0, {});
        helper.ChangePose((GetRenderPosition() - helper.Position()).XY());
    }
}

void EatingBuilding::ActivateCurrentFoodPlacement() {
    const std::vector<SceneObject*>& layouts = foodPlacementHolder->Children();
    activeFoodPlacement = layouts[std::size_t(std::clamp(Level(), 1, int(layouts.size())) - 1)];
    for (SceneObject* layout : layouts) layout->SetActive(layout == activeFoodPlacement.Peek());
    SpawnFoodOnTable();
}

void EatingBuilding::SpawnFoodOnTable() {
    if (!activeFoodPlacement) return;
    const std::vector<std::string>& foods = DataWrapperItem::GetAllFoodInInventory();
    for (std::size_t i = 0; i < activeFoodPlacement->Children().size(); ++i) {
        SceneObject& place = activeFoodPlacement->Child(i);
        place.SetActive(i < foods.size());
        if (i >= foods.size()) continue;
        SpriteController::GetGameplaySprite(foods[i], [dish = place.Get<SpriteRenderer>()](Sprite sprite) {
            if (dish) dish->SetSprite(sprite);
        });
    }
}

void EatingBuilding::OnEnabled() {
    BuildingObject::OnEnabled();
    for (const QenMessageType type : tableMessages) MessageManager::SubscribeWhileEnabled(type, this);
    SpawnFoodOnTable();
}

void EatingBuilding::HandleMessage(const Message& message) {
    BuildingObject::HandleMessage(message);
    if (std::ranges::count(tableMessages, message.type) && ConfigWrapperItem::IsFood(message.Get<std::string>(0))) SpawnFoodOnTable();
}
