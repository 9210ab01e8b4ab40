#include "game/buildmenu/BuildMenuOpener.h"

#include "game/buildmenu/BuildingUI.h"

REGISTER(BuildMenuOpener)

void BuildMenuOpener::ShowBuildMenu(int tab) { BuildingUI::Instance()->Show(tab); }
void BuildMenuOpener::CloseBuildMenu() { BuildingUI::CloseStatic(); }
bool BuildMenuOpener::IsBuildMenuShowing() const { return BuildingUI::IsShowing(); }
