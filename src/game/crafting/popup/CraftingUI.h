// The popup of the workshop, the kiln, the griller and their like, where materials become tools, food and boosters.
#pragma once

#include "game/crafting/popup/CraftingPopup.h"

class CraftingUI : public BasePopup<CraftingUI, CraftingPopup> {
public:
    void Init(std::string buildingId);
    // Grayson's bench grows with his quests, not by being paid for.
    void ActivateSpecialHouse() { btnUpgrade->Object().SetActive(false); }
    void OnClickFourthSlot();  // while it is locked

    void Initialize() override;

private:
    void ShowFourthSlot(std::string_view buildingId);
    void Hurry(CraftState& started) const override;
    void CheckHints() override;
    void CheckSpawnPassiveTutorial();
    void CheckSpawnTutUseBooster1();

    Handle<SlotCrafting> firstIapSlot;  // the workshop's fourth comes with the purchase bonus
    Handle<SceneObject> firstIapSlotLock;
    DESCRIBE(CraftingUI, CraftingPopup, firstIapSlotLock, Init, ActivateSpecialHouse, OnClickFourthSlot)
};
