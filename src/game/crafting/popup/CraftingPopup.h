// What the popups of workshops, the tinker's yard and the lighthouse have in common: recipes as cards, the details of the
// chosen one, and the building's queue below. A card that is dragged onto the queue, or tapped twice, is started.
// Their templates are built on `popups/crafting/Crafting`.
#pragma once

#include "game/crafting/cards/CardRow.h"
#include "game/crafting/cards/DraggedIcon.h"
#include "game/crafting/popup/CraftShortcuts.h"
#include "game/crafting/popup/RecipeDetails.h"
#include "game/crafting/popup/SlotCrafting.h"
#include "game/crafting/popup/ToolUI.h"
#include "game/objects/upgrade/UpgradeButton.h"
#include "game/shell/CraftingView.h"
#include "game/shell/popups/Popup.h"

class CraftingPopup : public Popup, public IMessageHandle, public CraftingView {
public:
    const std::string& IdBuilding() const { return idBuilding; }
    const std::vector<Handle<SlotCrafting>>& Slots() const { return slot; }
    // Not while it grows in: the second of two quick taps would shut it again.
    void Close() override;
    void OnClickClose() override { Close(); }
    void StartRecipe(std::string id);  // as if its card were dropped on the queue
    void OnClickGoToNextHouse() { GoToHouse(1); }
    void OnClickGoToPreviousHouse() { GoToHouse(-1); }

    // What the building can make at its level, by the player's level that each asks for.
    static std::vector<std::string> RecipesOf(std::string_view buildingId);

    void Initialize() override;
    void HandleMessage(const Message& message) override;
    void OnEnabled() override;

protected:
    void OpenOn(std::string buildingId);
    Handle<SlotCrafting> AddSlot();
    Handle<SlotCrafting> FreeSlot() const;
    // True when a slot is free, if need be after collecting the last ready craft.
    bool MakeRoom();

    // --- Starting `currentToolDrag` ---
    virtual void ConfirmCrafting();
    virtual std::vector<CountObject> Missing() const;
    void OfferToBuy(std::vector<CountObject> missing);
    void CraftNewTool();
    virtual void Hurry([[maybe_unused]] CraftState& started) const {}

    // --- The hand that shows how to drag ---
    virtual void CheckHints() {}
    virtual void EndHints();
    void ShowDragHint(int hint);
    void HintAtBoosters();  // for who comes back to try one
    bool IsQueueEmpty() const { return !slot.front()->Craft(); }

    std::vector<Handle<ToolUI>> toolElements;
    std::vector<Handle<SlotCrafting>> slot;
    Handle<UpgradeButton> btnUpgrade;  // optional
    Handle<CraftShortcuts> shortcuts;
    std::string currentToolDrag;

private:
    void DealCards();
    void SortSlot();
    void ShowUpgradeButton();
    void OnClickElement(const ToolUI& card);
    void OnDragElement(const ToolUI& card);
    void GoToHouse(int step);

    std::string idBuilding;
    Handle<Text> title;
    Handle<CardRow> cards;
    Handle<DraggedIcon> toolDrag;
    Handle<RecipeDetails> toolDetail;
    Handle<SceneObject> slotCraftingHolder;
    Template slotTemplate, passiveTutTemplate;
    Sound finishGemClip;  // after buying what was missing
    Handle<PassiveTutorialObject> passiveTutObject;
    DESCRIBE(CraftingPopup, Popup, title, cards, toolDrag, toolDetail, slotCraftingHolder, slotTemplate, passiveTutTemplate, btnUpgrade,
             shortcuts, finishGemClip, Close, StartRecipe, OnClickGoToNextHouse, OnClickGoToPreviousHouse)
};
