// The page with the island's buildings that do not exist yet, and the farm plot. A hand points at the kiln until it is placed.
#pragma once

#include "game/buildmenu/tabs/CardTab.h"

class TabBuilding : public CardTab {
public:
    void OnCreated() override;
    void OnEnabled() override;

private:
    DESCRIBE(TabBuilding, CardTab)
};
