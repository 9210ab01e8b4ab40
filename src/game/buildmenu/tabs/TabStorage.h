// The page with what was put away or given as a gift. Its cards are filled anew at each showing.
#pragma once

#include "game/buildmenu/tabs/CardTab.h"

class TabStorage : public CardTab {
public:
    void OnEnabled() override;

private:
    DESCRIBE(TabStorage, CardTab)
};
