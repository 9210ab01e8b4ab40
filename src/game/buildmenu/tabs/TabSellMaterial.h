// The page where the player buys materials with gems. The remote configuration lists them.
#pragma once

#include "game/buildmenu/tabs/CardTab.h"

class TabSellMaterial : public CardTab {
public:
    void OnCreated() override;

private:
    DESCRIBE(TabSellMaterial, CardTab)
};
