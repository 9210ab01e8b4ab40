#include "game/crafting/popup/CraftingPopup.h"

#include "game/catalog/island/ConfigWrapperBuilding.h"
#include "game/catalog/items/ConfigWrapperItem.h"
#include "game/core/Contains.h"
#include "game/core/MessageManager.h"
#include "game/crafting/buildings/CraftingBuilding.h"
#include "game/crafting/cards/DragHand.h"
#include "game/island/MapManager.h"
#include "game/online/VyrController.h"
#include "game/save/DataController.h"
#include "game/save/island/DataWrapperBuilding.h"
#include "game/save/island/DataWrapperTool.h"
#include "game/save/player/DataWrapperItem.h"
#include "game/save/player/DataWrapperTutorialDialog.h"
#include "game/shell/missing/ResourceMissingMultiple.h"
#include "game/shell/sounds/AudioManager.h"
#include "runtime/scene/Tweens.h"

REGISTER(CraftingPopup)

namespace {
constexpr QenMessageType popupMessages[] = {QenMessageType::OnAlterCrafting, QenMessageType::OnDataChange, QenMessageType::OnLevelUp};
}

// --- Opening and closing ---

void CraftingPopup::Initialize() {
    constexpr int slots = 3;
    for (int i = 0; i < slots; ++i) slot.push_back(AddSlot());
    toolDrag->onHover = [this](bool isAbove) {
        for (const auto& each : slot) each->SetHighlightActive(isAbove && each == FreeSlot());
    };
    toolDrag->onDrop = [this] { ConfirmCrafting(); };
}

Handle<SlotCrafting> CraftingPopup::AddSlot() { return Instantiate(slotTemplate, slotCraftingHolder.Peek())->Get<SlotCrafting>(); }

void CraftingPopup::OpenOn(std::string buildingId) {
    idBuilding = std::move(buildingId);
    for (const auto& other : Scenes::FindAll<CraftingPopup>())
        if (other.Peek() != this) other->Object().SetActive(false);
    Open();
    StopAllRoutines();
    if (passiveTutObject) passiveTutObject->Remove();
    title->SetKey("name_" + idBuilding);
    toolDetail->Object().SetActive(false);
    toolDetail->Refresh();
    toolDrag->Hide();
    toolDrag->onHover(false);
    shortcuts->Init(idBuilding);
    FillCards();
    SortSlot();
    if (btnUpgrade) ShowUpgradeButton();
    Tween::StopAll(slotCraftingHolder.Peek());
    slotCraftingHolder->SetAnchoredPosition({0, -300});
    MoveAnchoredTo(*slotCraftingHolder, Axis::Y, 0, 0.5f).Ease(EaseKind::OutBack);
}

std::vector<std::string> CraftingPopup::RecipesOf(std::string_view buildingId) {
    std::vector<std::string> recipes = ConfigWrapperBuilding::GetMaxBuildingData(buildingId)->canCraft;
    const auto current = DataWrapperBuilding::GetCurrentBuildingData(buildingId);
    std::erase_if(recipes, [&](const std::string& id) { return id.empty() || !current || !Contains(current->canCraft, id); });
    std::ranges::stable_sort(recipes, {}, [](const std::string& id) { return ConfigWrapperItem::GetCraftableItem(id)->unlockLevel; });
    return recipes;
}

void CraftingPopup::FillCards() {
    const std::vector<std::string> recipes = RecipesOf(idBuilding);
    toolElements = cards->GetCards<ToolUI>(recipes.size());
    for (std::size_t i = 0; i < recipes.size(); ++i) {
        const Handle<ToolUI> card = toolElements[i];
        card->Init(recipes[i]);
        card->onClick = [this, card] { OnClickElement(*card); };
        card->onDrag = [this, card] { OnDragElement(*card); };
    }
    cards->PopIn();
}

void CraftingPopup::SortSlot() {
    const std::vector<QueuedCraft> queue = Crafts::SortedQueue(idBuilding);
    for (std::size_t i = 0; i < slot.size(); ++i)
        if (i < queue.size()) slot[i]->Init(queue[i]);
        else slot[i]->Hide();
    shortcuts->CheckBtnReduceTimeActive();
}

void CraftingPopup::ShowUpgradeButton() {
    btnUpgrade->Init(idBuilding, [this] { RunTweenClosePopup(); });
}

void CraftingPopup::Close() {
    if (std::abs(popup->LocalScale().x - 1) <= 0.02f) RunTweenClosePopup();
}

void CraftingPopup::GoToHouse(int step) {
    auto houses = MapManager::Instance()->Registry().GetAll<BuildingObject, CraftingBuilding>();
    std::erase_if(houses, [](const auto& house) { return !house->IsBuilt(); });
    if (houses.empty()) return;
    if (step < 0) std::ranges::reverse(houses);
    const auto here = std::ranges::find_if(houses, [this](const auto& house) { return house->ID() == idBuilding; });
    (houses.end() - here > 1 ? here[1] : houses.front())->OpenFunctionPanel();
}

void CraftingPopup::OnEnabled() {
    Popup::OnEnabled();
    for (const QenMessageType type : popupMessages) MessageManager::SubscribeWhileEnabled(type, this);
}

void CraftingPopup::HandleMessage(const Message& message) {
    if (message.type == QenMessageType::OnLevelUp) return RunTweenClosePopup();
    if (message.type == QenMessageType::OnAlterCrafting) return SortSlot();
    if (btnUpgrade && btnUpgrade->Object().IsActiveSelf()) ShowUpgradeButton();
    shortcuts->UpdateQuantities();
}

// --- Starting a craft ---

void CraftingPopup::StartRecipe(std::string id) {
    currentToolDrag = std::move(id);
    ConfirmCrafting();
}

void CraftingPopup::OnClickElement(const ToolUI& card) {
    cards->Select(card);
    const bool isSecondTap = toolDetail->ToolId() == card.ID();
    if (isSecondTap && card.IsLevelPlayerEnough()) StartRecipe(card.ID());
    else if (isSecondTap) card.ShowRequiredLevel();
    toolDetail->Init(card.ID());
}

void CraftingPopup::OnDragElement(const ToolUI& card) {
    if (!toolDrag->IsCarried() && card.IsLevelPlayerEnough()) {
        currentToolDrag = card.ID();
        toolDrag->PickUp(card);
    }
    cards->Select(card);
    DelayInvoke([this, id = card.ID()] { toolDetail->Init(id); }, 0.3);
}

Handle<SlotCrafting> CraftingPopup::FreeSlot() const {
    const auto found = std::ranges::find_if(slot, [](const auto& each) { return !each->Craft(); });
    return found == slot.end() ? Handle<SlotCrafting>() : *found;
}

bool CraftingPopup::EnsureFreeSlot() {
    if (FreeSlot()) return true;
    const auto ready = std::find_if(slot.rbegin(), slot.rend(), [](const auto& each) { return each->IsComplete(); });
    if (ready != slot.rend()) (*ready)->Harvest();
    return bool(FreeSlot());
}

void CraftingPopup::ConfirmCrafting() {
    if (!EnsureFreeSlot()) return;
    if (std::vector<CountObject> missing = Missing(); missing.empty()) CraftNewTool();
    else OfferToBuy(std::move(missing));
}

std::vector<CountObject> CraftingPopup::Missing() const {
    std::vector<CountObject> missing;
    for (const CountObject& needed : ConfigWrapperItem::GetCraftableItem(currentToolDrag)->requirements)
        if (const int lack = needed.count - DataWrapperItem::GetItem(needed.id); lack > 0) missing.push_back({needed.id, lack});
    return missing;
}

void CraftingPopup::OfferToBuy(std::vector<CountObject> missing) {
    const auto onBought = [this] {
        if (!Missing().empty()) return;
        CraftNewTool();
        AudioManager::PlaySfx(finishGemClip);
    };
    toolDetail->Init(currentToolDrag);  // if the player cannot buy items yet, the red numbers show what is missing
    ResourceMissingMultiple::Instance()->Init(
        std::move(missing), onBought, [this] { EndHints(); }, [this] { CheckHints(); }, "craft_" + currentToolDrag);
}

void CraftingPopup::CraftNewTool() {
    const Record<CraftState> started = DataWrapperTool::CraftTool(currentToolDrag);
    if (!started) return;
    ApplyDiscounts(*started);
    DataController::SaveData(true);
    if (const auto building = MapManager::Instance()->Registry().GetById<BuildingObject, ProductionBuilding>(idBuilding))
        AudioManager::PlaySfx(building->CraftingClip());
    if (started->id.starts_with("bs_"))
        for (const CountObject& used : ConfigWrapperItem::GetCraftableItem(started->id)->requirements)
            if (used.id.starts_with("bs_")) VyrController::Instance()->LogSpendBoosterTime(used.id);
    toolDrag->Hide();
    toolDetail->Object().SetActive(false);
    Crafts::AnnounceChange();
    EndHints();
}

// --- Hints ---

// Shows no hint while the popup closes: a hint hides the find arrow, for which the popup may be closing.
void CraftingPopup::ShowDragHint(int hint) {
    if (!IsOpen() || passiveTutObject || toolElements.empty() || !FreeSlot()) return;
    passiveTutObject = PassiveTutorialObject::Spawn(hint, Object(), passiveTutTemplate);
    if (passiveTutObject) passiveTutObject->Get<DragHand>()->Show(toolElements.front()->Object(), FreeSlot()->Object());
}

void CraftingPopup::EndHints() {
    if (passiveTutObject) passiveTutObject->Remove();
    CancelInvoke("CheckSpawnPassiveTutorial");
    CancelInvoke("CheckSpawnTutUseBooster1");
    if (!DataWrapperTutorialDialog::IsPassiveTutorialCompleted(Hint::boosterSlot)) shortcuts->CheckSpawnTutUseBooster2();
}

void CraftingPopup::HintAtBoosters() {
    if (DataWrapperTutorialDialog::IsPassiveTutorialCompleted(Hint::boosterSlot)) shortcuts->CheckSpawnTutUseBooster2();
}
