// Rules of the piggy bank. It fills with gems as the player spends energy and gems, and can be bought when it is
// full. After a purchase, or if the player waits too long, it is emptied and disappears for a while.
#pragma once

#include "game/catalog/offers/PiggyBankData.h"

class PiggyBank {
public:
    static const PiggyBankData& Config();
    // Returns the gems for this amount of energy or gems spent: at least one, or 0 if `count` is 0.
    static int CalculateReward(std::string_view currencyId, int count);

    // Updates the state with the clock: a full bank expires, an emptied one returns. Returns whether there is a bank now.
    static bool Update();
    static void StartNewPiggyBank();
    // Adds gems. A negative number removes them, after a cancelled salvage.
    static void AddGems(int gems);
    // Empty unless the bank is full and has a lifetime.
    static std::optional<std::int64_t> EndTime();
    static int SalePercent();
};
