// The piggy bank fills with gems while the player plays, until it is bought. Its tier decides its size. The tier rises after purchases, and
// falls if too many piggy banks are shown before that.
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

    static void OnShow();  // called when a new piggy bank is shown
    static void OnBuyPiggyBank();
};
