// The page with the decorations that are for sale.
#pragma once

#include "game/buildmenu/tabs/CardTab.h"

class TabDecoration : public CardTab {
public:
    void OnCreated() override;

private:
    DESCRIBE(TabDecoration, CardTab)
};
