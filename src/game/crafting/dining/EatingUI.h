// The popup of the dining table. Dishes are dragged onto plates, or tapped twice, and eaten for energy, even beyond
// its maximum. Nothing is consumed before the meal.
#pragma once

#include "game/crafting/cards/CardRow.h"
#include "game/crafting/cards/DraggedIcon.h"
#include "game/crafting/dining/FoodElement.h"
#include "game/crafting/dining/SlotEating.h"
#include "game/objects/upgrade/UpgradeButton.h"
#include "game/shell/hints/PassiveTutorialObject.h"
#include "game/shell/popups/Popup.h"

class EatingUI : public BasePopup<EatingUI> {
public:
    void Init(std::string buildingId);
    void OnClickEat();
    void OnClickFind();  // finds the building that cooks the selected dish
    void Close();
    void OnClickClose() override { Close(); }

    void Initialize() override;

private:
    void FillCards();
    void OnClickElement(const FoodElement& card);
    void OnDragFood(const FoodElement& card);
    void OpenDetailPanel(const FoodElement& card);
    Handle<SlotEating> FreeSlot() const;
    void FillFoodToSlot();
    int TotalEnergy() const;
    void UpdateTotalEnergy();
    void CheckSpawnPassiveTutorial();

    Handle<CardRow> cards;
    Handle<DraggedIcon> foodDrag;
    Handle<SceneObject> slotFoodHolder, howTo, nothingYet, detailPanel, btnCook;
    Handle<Text> textEnergyTotal, textFoodDetailName, textEnergyDetail;
    Handle<Image> btnEat;
    Handle<UpgradeButton> btnUpgrade;
    Sound eatingClip, dragSound;
    std::vector<Handle<FoodElement>> foodElements;
    std::vector<Handle<SlotEating>> slots;
    Handle<PassiveTutorialObject> passiveTutObject;
    std::string idBuilding, currentFoodDrag, activeDetailId;
    DESCRIBE(EatingUI, Popup, cards, foodDrag, slotFoodHolder, howTo, nothingYet, detailPanel, btnCook, textEnergyTotal, textFoodDetailName,
             textEnergyDetail, btnEat, btnUpgrade, eatingClip, dragSound, Init, OnClickEat, OnClickFind, Close)
};
