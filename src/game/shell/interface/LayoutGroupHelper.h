// Lets a layout group rest: long lists are laid out only when a row comes or goes, or when somebody asks for it.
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
    bool shouldDeactivate = false;  // it has had its frame
    DESCRIBE(LayoutGroupHelper, Component, SetDirty)
};

// On the rows.
class LayoutGroupElementHelper : public Component {
public:
    void OnEnabled() override { TellGroup(); }
    void OnDisabled() override { TellGroup(); }

private:
    void TellGroup();
    DESCRIBE(LayoutGroupElementHelper, Component)
};
