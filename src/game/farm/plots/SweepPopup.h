// A tray at the bottom of the screen from which the player drags something across the plots: a seed, the cutter. The tray
// makes way for the sweep, and the popup ends with it.
#pragma once

#include "game/shell/popups/Popup.h"
#include "runtime/ui/Image.h"

class Farm;

class SweepPopup : public Popup {
public:
    void OnClickClose() override;
    void AutoClose() override { OnClickClose(); }
    void OnFrame() override;
    void OnDisabled() override;

protected:
    void OpenAt(Handle<Farm> plot);
    void BeginSweep();
    bool IsSweeping() const { return prop->IsActive(); }
    bool IsPointerOver(const SceneObject& element) const;
    // For each plot under the finger, again and again.
    virtual void Touch(Farm& plot) = 0;

    Handle<Image> prop;  // follows the finger
    DESCRIBE(SweepPopup, Popup, prop)

private:
    void SweepTo(Vector2 point);

    Vector2 sweptTo;
};
