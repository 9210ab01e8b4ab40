// The page with what the player has put away or received as a gift. Its cards are filled again whenever it is opened.
#pragma once

#include "game/buildmenu/tabs/CardTab.h"

class TabStorage : public CardTab {
public:
    void OnEnabled() override;

private:
    DESCRIBE(TabStorage, CardTab)
};
