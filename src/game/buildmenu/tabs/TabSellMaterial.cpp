#include "game/buildmenu/tabs/TabSellMaterial.h"

#include "game/buildmenu/cards/MaterialElement.h"
#include "game/core/RemoteSettings.h"

REGISTER(TabSellMaterial)

void TabSellMaterial::OnCreated() {
    for (const auto& row : RemoteSettings::GetConfigArray<ConfigSellMaterial>("ConfigSellMaterial"))
        AddCard<MaterialElement>().InitData(row);
}
