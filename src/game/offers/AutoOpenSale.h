// When the player arrives on the home island and nothing else is going on, one offer that is due shows itself: a sale,
// else the full piggy bank, else the growth fund.
#pragma once

#include "runtime/scene/Component.h"

class AutoOpenSale : public Component {
public:
    void OnFirstFrame() override { StartRoutine(OpenWhenQuiet()); }

private:
    Routine OpenWhenQuiet();

    DESCRIBE(AutoOpenSale, Component)
};
