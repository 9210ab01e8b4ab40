// The page on which gems buy materials. The remote configuration says which.
#pragma once

#include "game/buildmenu/tabs/CardTab.h"

class TabSellMaterial : public CardTab {
public:
    void OnCreated() override;

private:
    DESCRIBE(TabSellMaterial, CardTab)
};
