// The popup of the workshop, the kiln, the griller and similar buildings, which make tools, food and boosters.
#pragma once

#include "game/crafting/popup/CraftingPopup.h"

class CraftingUI : public BasePopup<CraftingUI, CraftingPopup> {
public:
    void Init(std::string buildingId);
    // Hides the upgrade button: Grayson's workbench is upgraded by his quests, not by paying.
    void ActivateSpecialHouse() { btnUpgrade->Object().SetActive(false); }
    void OnClickFourthSlot();  // called while the slot is locked

    void Initialize() override;

private:
    void ShowFourthSlot(std::string_view buildingId);
    void ApplyDiscounts(CraftState& started) const override;
    void CheckHints() override;
    void CheckSpawnPassiveTutorial();
    void CheckSpawnTutUseBooster1();

    Handle<SlotCrafting> firstIapSlot;  // the workshop's fourth slot, part of the bonus for the first purchase
    Handle<SceneObject> firstIapSlotLock;
    DESCRIBE(CraftingUI, CraftingPopup, firstIapSlotLock, Init, ActivateSpecialHouse, OnClickFourthSlot)
};
