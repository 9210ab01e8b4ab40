/*
 * Joins the seed tray to the sweep in SweepPopup. A drag on a seed stores its id, puts its sprite
 * on the prop and starts the sweep, during which Touch asks the plots under the finger to plant.
 * CurrentPlantId returns the stored id only while that sweep lasts.
 */
#include "game/farm/plots/PlantingUI.h"

#include "game/crafting/cards/DragHand.h"

REGISTER(PlantingUI)

void PlantingUI::Show(Handle<Farm> farm) {
    popupDetail->Object().SetActive(false);
    OpenAt(farm);
    DelayInvoke([this, farm] { CheckSpawnPassiveTutorial(farm); }, 0.5);
}

void PlantingUI::CheckSpawnPassiveTutorial(Handle<Farm> plot) {
    if (passiveTutObject || !plot) return;
    SceneObject& seed = seeds->Child(0);
    passiveTutObject = PassiveTutorialObject::Spawn(Hint::dragSeed, seed, passiveTutTemplate);
    if (passiveTutObject) passiveTutObject->Get<DragHand>()->Show(seed, plot->Middle());
}

void PlantingUI::OnDragPlantElement(const std::string& plantId, Sprite seed) {
    // Calls during a sweep are dropped, so neither the seed nor the start point changes halfway.
    if (!IsOpen() || IsSweeping()) return;
    draggedPlantId = plantId;
    prop->SetSprite(seed);
    BeginSweep();
}

void PlantingUI::OnClickPlantElement(const std::string& plantId, const SceneObject& card) {
    popupDetail->Show(plantId);
    popupDetail->Object().SetPosition({card.Position().x, popupDetail->Object().Position().y});
}

void PlantingUI::Touch(Farm& plot) { plot.TryPlanting(); }

void PlantingUI::OnFrame() {
    if (Pointer::WasPressed()) popupDetail->Object().SetActive(false);
    SweepPopup::OnFrame();
}
