// Interface to the build menu, for features that open one of its tabs. A component of the island's UI implements it.
// The functions below find that component in the loaded scenes and do nothing when there is none.
#pragma once

#include "runtime/scene/Scene.h"

class BuildMenu {
public:
    // In the order of the tabs on screen.
    enum Tab : int { Building, Animal, Energy, BuyMaterial, Ticket, BuyDecor, DecorStorage, TabCount };

    virtual ~BuildMenu() = default;
    virtual void ShowBuildMenu(int tab) = 0;
    virtual void CloseBuildMenu() = 0;
    virtual bool IsBuildMenuShowing() const = 0;
};
inline void OpenBuildMenu(int tab) {
    if (const auto menu = Scenes::FindFirst<BuildMenu>(true)) menu->ShowBuildMenu(tab);
}
inline void CloseBuildMenu() {
    if (const auto menu = Scenes::FindFirst<BuildMenu>(true)) menu->CloseBuildMenu();
}
inline void OpenEnergyTab() { OpenBuildMenu(BuildMenu::Energy); }
inline bool IsBuildMenuShowing() {
    const auto menu = Scenes::FindFirst<BuildMenu>(true);
    return menu && menu->IsBuildMenuShowing();
}
