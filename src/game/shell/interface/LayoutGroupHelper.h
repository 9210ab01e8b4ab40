// Saves CPU time in long lists: the layout group runs for one frame when a row appears or disappears, or after SetDirty, and is
// disabled otherwise.
#pragma once

#include "runtime/ui/LayoutGroup.h"
#include "runtime/ui/SizeFitter.h"

class LayoutGroupHelper : public Component {
public:
    void SetDirty() { isDirty = true; }

    void OnFirstFrame() override;
    void OnFrame() override;

private:
    void Switch(bool on);

    Handle<LayoutGroup> layoutGroup;
    Handle<SizeFitter> fitter;
    bool isDirty = true;
    bool shouldDeactivate = false;  // the layout was enabled in the last frame
    DESCRIBE(LayoutGroupHelper, Component, SetDirty)
};

// Added to each row; marks the list as dirty when the row appears or disappears.
class LayoutGroupElementHelper : public Component {
public:
    void OnEnabled() override { MarkGroupDirty(); }
    void OnDisabled() override { MarkGroupDirty(); }

private:
    void MarkGroupDirty();
    DESCRIBE(LayoutGroupElementHelper, Component)
};
