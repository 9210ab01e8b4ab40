// A tray at the bottom of the screen, from which the player drags a seed or the cutter across the plots. The tray
// is hidden during the drag, and the popup closes at its end.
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
    // Called again and again for every plot under the finger.
    virtual void Touch(Farm& plot) = 0;

    Handle<Image> prop;  // the icon that follows the finger
    DESCRIBE(SweepPopup, Popup, prop)

private:
    void SweepTo(Vector2 point);

    Vector2 sweptTo;
};
