// The page with the animals.
#pragma once

#include "game/buildmenu/tabs/CardTab.h"

class TabAnimal : public CardTab {
public:
    void OnCreated() override;

private:
    DESCRIBE(TabAnimal, CardTab)
};
