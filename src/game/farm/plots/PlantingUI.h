// The tray of seeds. One drag plants every empty plot that it passes. A tap on a seed shows how long it grows.
#pragma once

#include "game/farm/plots/Farm.h"
#include "game/farm/plots/PlantDetail.h"
#include "game/farm/plots/SweepPopup.h"
#include "game/shell/hints/PassiveTutorialObject.h"

class PlantingUI : public BasePopup<PlantingUI, SweepPopup> {
public:
    static bool IsPlanting() { return HasInstance() && Instance()->IsSweeping(); }
    std::string CurrentPlantId() const { return IsSweeping() ? draggedPlantId : ""; }

    void Show(Handle<Farm> farm);
    void OnDragPlantElement(const std::string& plantId, Sprite seed);
    void OnClickPlantElement(const std::string& plantId, const SceneObject& card);

    void OnFrame() override;

private:
    void CheckSpawnPassiveTutorial(Handle<Farm> plot);
    void Touch(Farm& plot) override;

    Handle<SceneObject> seeds;
    Handle<PlantDetail> popupDetail;
    Template passiveTutTemplate;
    Handle<PassiveTutorialObject> passiveTutObject;
    std::string draggedPlantId;
    DESCRIBE(PlantingUI, SweepPopup, seeds, popupDetail, passiveTutTemplate, Show)
};
