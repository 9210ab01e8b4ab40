#include "game/crafting/dining/EatingUI.h"

#include "game/catalog/items/ConfigWrapperItem.h"
#include "game/core/Constants.h"
#include "game/core/MessageManager.h"
#include "game/crafting/dining/EatingBuilding.h"
#include "game/island/MapManager.h"
#include "game/rewards/ItemProp.h"
#include "game/save/DataController.h"
#include "game/save/GameUtils.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/save/player/DataWrapperItem.h"
#include "game/shell/SceneRoles.h"
#include "game/shell/sounds/AudioManager.h"
#include "runtime/scene/Tweens.h"

REGISTER(EatingUI)

namespace {
constexpr std::string_view eatHint = "CheckSpawnPassiveTutorial";
constexpr std::size_t mostCards = 7;

int EnergyOf(std::string_view foodId) { return ConfigWrapperItem::GetToolData(foodId)->reward.count; }
}

void EatingUI::Initialize() {
    slots = slotFoodHolder->GetAllInChildren<SlotEating>(true);
    for (const auto& slot : slots) slot->onClickCancel = [this] { UpdateTotalEnergy(); };
    foodDrag->onHover = [this](bool isAbove) {
        for (const auto& slot : slots) slot->SetHighlightActive(isAbove && slot == FreeSlot());
    };
    foodDrag->onDrop = [this] {
        if (FreeSlot()) detailPanel->SetActive(false);
        FillFoodToSlot();
    };
}

void EatingUI::Init(std::string buildingId) {
    idBuilding = std::move(buildingId);
    activeDetailId.clear();
    Open();
    StopAllRoutines();
    detailPanel->SetActive(false);
    foodDrag->Hide();
    foodDrag->onHover(false);
    FillCards();
    for (const auto& slot : slots) slot->OnEating();
    UpdateTotalEnergy();
    btnUpgrade->Init(idBuilding, [this] { RunTweenClosePopup(); });
    slotFoodHolder->SetAnchoredPosition({0, -300});
    MoveAnchoredTo(*slotFoodHolder, Axis::Y, 0, 0.25f);
}

void EatingUI::FillCards() {
    auto foods = ConfigWrapperItem::GetAllToolData();
    // Dishes above the player's level are shown if the player has won some: they take up space on the table until they are eaten.
    std::erase_if(foods, [](const auto& tool) {
        return !tool->IsFood() || (DataWrapperInfo::Level() < tool->unlockLevel && DataWrapperItem::GetItem(tool->id) == 0);
    });
    // Too many cards are hard to tell apart. Above the limit, leaves out dishes that the player does not have, the simplest first.
    for (auto food = foods.begin(); food != foods.end() && foods.size() > mostCards;)
        food = DataWrapperItem::GetItem((*food)->id) > 0 ? food + 1 : foods.erase(food);
    howTo->SetActive(!foods.empty());
    nothingYet->SetActive(foods.empty());
    foodElements = cards->GetCards<FoodElement>(foods.size());
    for (std::size_t i = 0; i < foods.size(); ++i) {
        const Handle<FoodElement> card = foodElements[i];
        card->Init(foods[i]->id);
        card->onClick = [this, card] { OnClickElement(*card); };
        card->onDrag = [this, card] { OnDragFood(*card); };
    }
    cards->PopIn();
}

void EatingUI::Close() {
    if (std::abs(popup->LocalScale().x - 1) <= 0.02f) RunTweenClosePopup();
}

// --- Filling the plates ---

void EatingUI::OnClickElement(const FoodElement& card) {
    if (activeDetailId == card.ID() && card.Left() > 0) {
        currentFoodDrag = card.ID();
        FillFoodToSlot();
    }
    OpenDetailPanel(card);
}

void EatingUI::OnDragFood(const FoodElement& card) {
    if (card.Left() == 0) return;
    currentFoodDrag = card.ID();
    foodDrag->PickUp(card);
}

void EatingUI::OpenDetailPanel(const FoodElement& card) {
    activeDetailId = card.ID();
    textFoodDetailName->SetKey("name_" + card.ID());
    textEnergyDetail->SetText(std::to_string(EnergyOf(card.ID())));
    btnCook->SetActive(DataWrapperInfo::Level() >= ConfigWrapperItem::GetToolData(card.ID())->unlockLevel);
    detailPanel->SetActive(true);
    cards->Select(card);
}

Handle<SlotEating> EatingUI::FreeSlot() const {
    const auto found = std::ranges::find_if(slots, [](const auto& slot) { return !slot->HasFood(); });
    return found == slots.end() ? Handle<SlotEating>() : *found;
}

void EatingUI::FillFoodToSlot() {
    if (!FreeSlot()) return;
    FreeSlot()->Init(currentFoodDrag);
    AudioManager::PlaySfx(dragSound);
    UpdateTotalEnergy();
    MessageManager::SendMessage({QenMessageType::OnDropFood});
    InvokeUnique(eatHint, 3, [this] { CheckSpawnPassiveTutorial(); });
}

int EatingUI::TotalEnergy() const {
    int total = 0;
    for (const auto& slot : slots)
        if (slot->HasFood()) total += EnergyOf(slot->Id());
    return total;
}

void EatingUI::UpdateTotalEnergy() {
    textEnergyTotal->SetText(std::to_string(TotalEnergy()));
    btnEat->SetSprite(TotalEnergy() > 0 ? "UI/button_big_green" : "UI/button_big_grey");
    for (const auto& card : foodElements)
        card->SetPlaced(int(std::ranges::count_if(slots, [&](const auto& slot) { return slot->Id() == card->ID(); })));
}

void EatingUI::CheckSpawnPassiveTutorial() {
    if (DataWrapperInfo::Level() <= 4 && !passiveTutObject && TotalEnergy() > 0)
        passiveTutObject = PassiveTutorialObject::Spawn(Hint::dragFood, btnEat->Object());
}

// --- Eating ---

void EatingUI::OnClickEat() {
    using Constants::ID::ENERGY_ID;
    const int total = TotalEnergy();
    if (total < 1) return;
    std::vector<std::string> meal;
    for (const auto& slot : slots) {
        if (slot->HasFood()) meal.push_back(slot->Id());
        slot->OnEating();
    }
    UpdateTotalEnergy();
    CancelInvoke(eatHint);
    GameUtils::LogCurrencyEarn(ENERGY_ID, "eat", total, Constants::GroupVyr::INGAME);
    DataWrapperItem::SetEnergy(DataWrapperItem::Energy() + total);
    for (const std::string& food : meal) DataWrapperItem::RemoveItem(food, 1);
    DataController::SaveData(true);

    AudioManager::PlaySfx(eatingClip);
    DelayInvoke([this] { RunTweenClosePopup(); }, 0.1);
    const auto table = MapManager::Instance()->Registry().GetById<BuildingObject, EatingBuilding>(idBuilding);
    if (!table) return;
    table->Eat();
    table->DelayInvoke(
        [table, total] { ItemProp::Spawn({{std::string(ENERGY_ID), total}}, ItemProp::OnScreen(table->GetRenderPosition()), true); }, 0.5);
}

void EatingUI::OnClickFind() {
    FindSource(ConfigWrapperItem::GetCraftSource(activeDetailId));
    DelayInvoke([this] { Close(); }, 0.1);
}
