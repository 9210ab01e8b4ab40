// The cutter, offered at a ripe plot. One drag harvests every ripe plot that it passes. A tap on the cutter only explains this.
#pragma once

#include "game/farm/plots/SweepPopup.h"

class HarvestCropUI : public BasePopup<HarvestCropUI, SweepPopup> {
public:
    static bool IsHarvesting() { return HasInstance() && Instance()->IsSweeping(); }

    void Show(Handle<Farm> farm);
    void OnPointerExitCutter();
    void OnFrame() override;

private:
    void Touch(Farm& plot) override;
    void ShowGuide(bool on);
    void WatchCutter();  // begins the harvest when the cutter is dragged away

    Handle<SceneObject> select, guidePanel;
    bool isCutterHeld = false;
    DESCRIBE(HarvestCropUI, SweepPopup, select, guidePanel)
};
