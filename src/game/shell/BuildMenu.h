// The menu of all that can be built and bought, for features that lead the player to one of its tabs. A component of the
// island's interface takes the role; where none has, nothing happens.
#pragma once

#include "runtime/scene/Scene.h"

class BuildMenu {
public:
    // In the order of the sheet.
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
