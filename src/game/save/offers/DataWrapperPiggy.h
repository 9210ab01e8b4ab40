// The piggy bank fills with gems while the player plays, until it is bought. Its tier, and with it its size, follows
// what the player buys.
#pragma once

#include "runtime/base/Standard.h"

class DataWrapperPiggy {
public:
    static int& PiggyProgress();
    static bool& HasShowTut();
    static std::int64_t& PiggyFullTimeStamp();
    static std::int64_t& PiggyHideTimeStamp();

    static std::string GetPiggyPackName();
    static void InitPiggyBank();
    static int GetPiggyTarget();
    static bool HasPiggyMax();

    static void OnShow();  // a new one is shown
    static void OnBuyPiggyBank();
};
