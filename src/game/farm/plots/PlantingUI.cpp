#include "game/farm/plots/PlantingUI.h"

REGISTER(PlantingUI)

void PlantingUI::Show(Handle<Farm> farm) {
    popupDetail->Object().SetActive(false);
    OpenAt(farm);
    DelayInvoke([this] { CheckSpawnPassiveTutorial(); }, 0.5);
}

void PlantingUI::CheckSpawnPassiveTutorial() {
    if (!passiveTutObject) passiveTutObject = PassiveTutorialObject::Spawn(Hint::dragSeed, seeds->Child(0), passiveTutTemplate);
}

void PlantingUI::OnDragPlantElement(const std::string& plantId, Sprite seed) {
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
