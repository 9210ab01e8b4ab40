// Implements the interface BuildMenu. The build menu itself is created when it is first needed.
#pragma once

#include "game/shell/BuildMenu.h"
#include "runtime/scene/Component.h"

class BuildMenuOpener : public Component, public BuildMenu {
public:
    void ShowBuildMenu(int tab) override;
    void CloseBuildMenu() override;
    bool IsBuildMenuShowing() const override;

private:
    DESCRIBE(BuildMenuOpener, Component)
};
