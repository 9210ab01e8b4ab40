// Base of the popups of crafting buildings, the tinker's yard and the lighthouse: recipes as cards, the details of
// the selected one, and the building's queue below. Dragging a card onto the queue, or tapping it twice, starts a
// craft. The templates are built on `popups/crafting/Crafting`.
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
    // Does nothing during the opening animation: the second of two quick taps would close the popup again.
    void Close() override;
    void OnClickClose() override { Close(); }
    void StartRecipe(std::string id);  // same as dropping its card on the queue
    void OnClickGoToNextHouse() { GoToHouse(1); }
    void OnClickGoToPreviousHouse() { GoToHouse(-1); }

    // Returns what the building can make at its level, sorted by the required player level.
    static std::vector<std::string> RecipesOf(std::string_view buildingId);

    void Initialize() override;
    void HandleMessage(const Message& message) override;
    void OnEnabled() override;

protected:
    void OpenOn(std::string buildingId);
    Handle<SlotCrafting> AddSlot();
    Handle<SlotCrafting> FreeSlot() const;
    // Returns whether a slot is free, if necessary after collecting the last finished craft.
    bool EnsureFreeSlot();

    // --- Starting `currentToolDrag` ---
    virtual void ConfirmCrafting();
    virtual std::vector<CountObject> Missing() const;
    void OfferToBuy(std::vector<CountObject> missing);
    void CraftNewTool();
    virtual void ApplyDiscounts([[maybe_unused]] CraftState& started) const {}  // shortens a craft that has just been started

    // --- Hints that show how to drag ---
    virtual void CheckHints() {}
    virtual void EndHints();
    void ShowDragHint(int hint);
    void HintAtBoosters();  // shows the hint at the booster button, once the one for the slot was followed
    bool IsQueueEmpty() const { return !slot.front()->Craft(); }

    std::vector<Handle<ToolUI>> toolElements;
    std::vector<Handle<SlotCrafting>> slot;
    Handle<UpgradeButton> btnUpgrade;  // optional
    Handle<CraftShortcuts> shortcuts;
    std::string currentToolDrag;

private:
    void FillCards();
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
    Sound finishGemClip;  // played after missing items were bought
    Handle<PassiveTutorialObject> passiveTutObject;
    DESCRIBE(CraftingPopup, Popup, title, cards, toolDrag, toolDetail, slotCraftingHolder, slotTemplate, passiveTutTemplate, btnUpgrade,
             shortcuts, finishGemClip, Close, StartRecipe, OnClickGoToNextHouse, OnClickGoToPreviousHouse)
};
