#include "game/farm/plots/HarvestCropUI.h"

#include "game/farm/plots/Farm.h"

REGISTER(HarvestCropUI)

void HarvestCropUI::Show(Handle<Farm> farm) {
    isCutterHeld = false;
    ShowGuide(false);
    OpenAt(farm);
}

void HarvestCropUI::ShowGuide(bool on) {
    select->SetActive(on);
    guidePanel->SetActive(on);
}

void HarvestCropUI::OnPointerExitCutter() {
    if (isCutterHeld && IsOpen()) BeginSweep();
}

void HarvestCropUI::Touch(Farm& plot) { plot.TryHarvest(false); }

void HarvestCropUI::OnFrame() {
    if (!IsSweeping()) WatchCutter();
    SweepPopup::OnFrame();
}

void HarvestCropUI::WatchCutter() {
    if (Pointer::WasPressed()) {
        isCutterHeld = IsPointerOver(*popup);
        if (!isCutterHeld) OnClickClose();
    } else if (isCutterHeld && !IsPointerOver(*popup)) OnPointerExitCutter();
    else if (Pointer::WasReleased()) ShowGuide(std::exchange(isCutterHeld, false));
}
